import { computed } from 'mobx';
import type { PointerEvent, SyntheticEvent } from 'react';
import { useGraphQlQuery } from '#connection/hooks/use-graphql-query.ts';
import { preloadAllSmileys } from '#connection/operations/smileybox.ts';
import { AnalyticsCategory } from '#core/analytics/analytics-category.ts';
import { createAnalyticsEvent } from '#core/analytics/create-analytics-event.ts';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { Disposable } from '#core/foundation/disposable.ts';
import type { I18n } from '#core/i18n/i18n.ts';
import { $I18n } from '#core/service-ids.ts';
import { keepFocus } from '#ui/input/keep-focus.ts';
import { $SmileyboxService } from '#ui/service-ids.ts';
import { allUsableHeader, recentlyUsedHeader } from './smiley-box-texts.ts';
import type { SmileyHandler } from './smiley-cell-content.tsx';
import { SmileyList } from './smiley-list.tsx';
import type { SmileySection } from './smiley-list-items.ts';
import type { SmileyboxService } from './smileybox-service.ts';

const smileyTabEvent = createAnalyticsEvent(AnalyticsCategory.Smileybox, 'Smileybox_Smileytab');

class SmileyboxModel {
  static readonly inject = [$I18n, $SmileyboxService] as const;

  readonly dispose = Disposable.fn();

  constructor(
    private readonly i18n: I18n,
    readonly smileys: SmileyboxService,
  ) {
    smileyTabEvent.track('Opened');
    this.dispose.track(() => smileyTabEvent.track('Closed'));
  }

  @computed get sections(): readonly SmileySection[] {
    const { recentSmileyIds, allSmileyIds } = this.smileys;
    return [
      { header: this.i18n.format(recentlyUsedHeader), smileyIds: recentSmileyIds },
      { header: this.i18n.format(allUsableHeader), smileyIds: allSmileyIds },
    ];
  }
}

const stop = (event: SyntheticEvent) => event.stopPropagation();

/** Nothing around the box hears of them, and the box itself only of the main button. */
const ownPresses = {
  onPointerDown: stop,
  onClick: stop,
  onPointerDownCapture: (event: PointerEvent) => {
    if (event.button !== 0) event.stopPropagation();
  },
};

/** All smileys that the member may use, the latest first. */
export const Smileybox = createInjectedComponent(
  { name: 'Smileybox', model: SmileyboxModel, props: declareProps<{ onSmileyClick: SmileyHandler }>() },
  function Smileybox({ model, onSmileyClick }) {
    // One answer brings all of them. Until it is there, no cell may ask for itself.
    const { loading } = useGraphQlQuery(preloadAllSmileys, {});
    return (
      <div className="Mur-FlexCol flex-1 minHeight-0" {...keepFocus} {...ownPresses}>
        <SmileyList
          sections={model.sections}
          isLoading={model.smileys.isLoading}
          onSmileyClick={onSmileyClick}
          smileyCellFetchPolicy={loading ? 'cache-only' : 'cache-first'}
        />
      </div>
    );
  },
);
