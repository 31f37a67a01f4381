import { useEffect } from 'react';
import { createInjectedComponent } from '#core/container/injected-component.tsx';
import { declareMessage } from '#core/i18n/message-descriptor.ts';
import { $I18n } from '#core/service-ids.ts';
import { $ViewService } from '#shell/service-ids.ts';
import { createViewRouter } from '#shell/views/view-router.tsx';
import { EmptyState } from '#ui/feedback/empty-state.tsx';
import matchPicture from '#ui/pictures/picora/match.svg';
import { $PicoraRoutingService, picoraViewId } from '../service-ids.ts';

const { Router } = createViewRouter<{ voting: undefined }>(picoraViewId);

const picora = declareMessage({ id: 'NAVBAR_ITEM_PICORA' });
const title = declareMessage({ id: 'picora.opens-soon.title' });
const description = declareMessage({ id: 'picora.opens-soon.description' });

export const PicoraView = createInjectedComponent(
  { name: 'PicoraView', inject: { i18n: $I18n, routing: $PicoraRoutingService, views: $ViewService } },
  function PicoraView({ i18n, routing, views }) {
    useEffect(() => routing.firePicoraOpened(), [routing]);
    return (
      <Router rootPath="voting" onClose={() => views.closeViewAndTryOpenParent(picoraViewId)}>
        <Router.Route path="voting" title={i18n.format(picora)}>
          <EmptyState
            title={i18n.format(title)}
            description={i18n.format(description)}
            image={matchPicture}
            imageWidth={122}
            imageHeight={104}
          />
        </Router.Route>
      </Router>
    );
  },
);
