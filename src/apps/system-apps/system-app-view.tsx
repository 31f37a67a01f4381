/*
 * Builds a view that shows only a picture, a title and a description. The caller's text prefix is
 * turned into message descriptors once, when the view is created, and they are formatted on
 * rendering. Closing the router goes through the view service with the same view id that the
 * router was created for.
 */
import { createInjectedComponent } from '#core/container/injected-component.tsx';
import { declareMessage } from '#core/i18n/message-descriptor.ts';
import type { ViewId } from '#core/modules/view-id.ts';
import { $I18n } from '#core/service-ids.ts';
import { $ViewService } from '#shell/service-ids.ts';
import type { RouteViewState } from '#shell/views/route-view-state.ts';
import { createViewRouter } from '#shell/views/view-router.tsx';
import { EmptyState } from '#ui/feedback/empty-state.tsx';

interface SystemAppViewOptions {
  readonly viewId: ViewId<RouteViewState>;
  /** What the texts of the view begin with. */
  readonly texts: 'global-apps' | 'engagement-system' | 'smiley-trade';
  readonly picture: string;
}

/** A view that the service will fill with an app of its own. */
export function createSystemAppView({ viewId, texts, picture }: SystemAppViewOptions) {
  // Created outside the component, because a router made during rendering would be a new component
  // type each time and React would remount its content.
  const { Router } = createViewRouter<{ overview: undefined }>(viewId);
  // With the prefix 'smiley-trade' this is 'smiley-trade.title', and the heading below is
  // 'smiley-trade.opens-soon.title'.
  const name = declareMessage({ id: `${texts}.title` });
  const title = declareMessage({ id: `${texts}.opens-soon.title` });
  const description = declareMessage({ id: `${texts}.opens-soon.description` });

  return createInjectedComponent(
    { name: 'SystemAppView', inject: { i18n: $I18n, views: $ViewService } },
    function SystemAppView({ i18n, views }) {
      return (
        <Router rootPath="overview" onClose={() => views.closeViewAndTryOpenParent(viewId)}>
          <Router.Route path="overview" title={i18n.format(name)}>
            <EmptyState
              title={i18n.format(title)}
              description={i18n.format(description)}
              image={picture}
              imageWidth={96}
              imageHeight={88}
            />
          </Router.Route>
        </Router>
      );
    },
  );
}
