/*
 * Combines two sources for the smiley box: the service knows which ids belong in each section, and
 * one query here loads the smileys themselves. They meet in the rows of the list, which look up
 * each id in the map. The model builds the sections, reports opening and closing to analytics, and
 * asks the service to repeat a load that brought nothing.
 */
import { useMemo } from 'react';
import { useGraphQlQuery } from '#connection/hooks/use-graphql-query.ts';
import { preloadAllSmileys } from '#connection/operations/smileybox.ts';
import { AnalyticsCategory } from '#core/analytics/analytics-category.ts';
import { createAnalyticsEvent } from '#core/analytics/create-analytics-event.ts';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { Disposable } from '#core/foundation/disposable.ts';
import { onlyRecords } from '#core/foundation/lists.ts';
import type { I18n } from '#core/i18n/i18n.ts';
import { $I18n } from '#core/service-ids.ts';
import { $SmileyboxService } from '#ui/service-ids.ts';
import { smileyBoxTexts } from './smiley-box-texts.ts';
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
    // The model is created and disposed with the box, so each `Opened` is paired with a `Closed`
    // on disposal.
    smileyTabEvent.track('Opened');
    this.dispose.track(() => smileyTabEvent.track('Closed'));
  }

  componentDidMount(): void {
    this.smileys.loadAgainIfEmpty();
  }

  /**
   * Only the second section waits for the preloading query. If the service has both lists while
   * that query still runs, the recent section is already shown with its ids and the other one
   * still counts as loading.
   */
  getSections(isPreloading: boolean): readonly SmileySection[] {
    const { recentSmileyIds, allSmileyIds, isLoading } = this.smileys;
    return [
      { header: this.i18n.format(smileyBoxTexts.recentlyUsed), smileyIds: recentSmileyIds, isLoading },
      {
        header: this.i18n.format(smileyBoxTexts.allUsable),
        smileyIds: allSmileyIds,
        isLoading: isLoading || isPreloading,
      },
    ];
  }
}

/** Shows all smileys that the member may use, with those used last at the top. */
export const Smileybox = createInjectedComponent(
  { name: 'Smileybox', model: SmileyboxModel, props: declareProps<{ onSmileyClick: SmileyHandler }>() },
  function Smileybox({ model, onSmileyClick }) {
    // A single query loads all smileys. Until it is answered, the cells must not start queries of their own.
    const { data, loading } = useGraphQlQuery(preloadAllSmileys, {});
    // Empty until there is data, so each id then falls back to a cell of its own. The map is kept
    // between renders because the list's `renderItem` depends on its identity.
    const smileys = useMemo(() => new Map(onlyRecords(data ?? []).map(smiley => [smiley.id, smiley])), [data]);
    return (
      <SmileyList
        sections={model.getSections(loading)}
        smileys={smileys}
        smileyCellFetchPolicy={loading ? 'cache-only' : 'cache-first'}
        onSmileyClick={onSmileyClick}
      />
    );
  },
);
