/*
 * Joins the search field and the results around one ChannelSearchModel. The bar sends typed text
 * and Enter to the model, and the results below read from that same model, so the two never talk
 * to each other directly. Touching the results blurs the active element. Closing is left to the
 * owner through onClose.
 */
import { useEffect } from 'react';
import { useLogEvent } from '#core/analytics/use-log-event.ts';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { blurActiveElement } from '#core/native/blur-active-element.ts';
import { LineDivider } from '#ui/layout/line-divider.tsx';
import { useEscape } from '#ui/overlays/escape-key.ts';
import { ChannelSearchBar } from './channel-search-bar.tsx';
import { ChannelSearchModel } from './channel-search-model.ts';
import { ChannelSearchResults } from './channel-search-results.tsx';

/** The search, which replaces the title bar and the tabs. */
export const ChannelSearch = createInjectedComponent(
  { name: 'ChannelSearch', model: ChannelSearchModel, props: declareProps<{ readonly onClose: () => void }>() },
  function ChannelSearch({ model, onClose }) {
    const logEvent = useLogEvent();
    // An effect, so that opening is logged once on mounting and not with every typed letter.
    useEffect(() => logEvent('ChannelSelection_Navigation', 'Titlebar_SearchOpened'), [logEvent]);
    // Escape does the same as the close icon in the bar.
    useEscape(onClose);
    return (
      <>
        <ChannelSearchBar
          text={model.text}
          isEntering={model.isEntering}
          onChange={text => model.setText(text)}
          onSubmit={() => model.submit()}
          onClose={onClose}
        />
        <LineDivider />
        <div className="ChannelSearchResults" onTouchStart={blurActiveElement}>
          <ChannelSearchResults search={model} />
        </div>
      </>
    );
  },
);
