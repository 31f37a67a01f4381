/*
 * Chooses what appears below the search field from the state of ChannelSearchModel. AwaitAnswer
 * gets the model's answer state and its retry. With a text, FoundChannels lists the model's
 * results or a notice that there are none; without one, or with spaces only, Suggestions offers
 * the recent searches. Selections go back to the model: a recent search becomes the new text, a
 * pressed result is remembered.
 */
import { useEffect } from 'react';
import { useLogEvent } from '#core/analytics/use-log-event.ts';
import { useService } from '#core/container/container-context.ts';
import { namedObserver } from '#core/container/named-observer.ts';
import type { MessageDescriptor } from '#core/i18n/message-descriptor.ts';
import { $I18n } from '#core/service-ids.ts';
import { AwaitAnswer } from '#ui/feedback/await-answer.tsx';
import { EmptyState } from '#ui/feedback/empty-state.tsx';
import { ScrollView } from '#ui/layout/scroll-view.tsx';
import emptyPicture from '#ui/pictures/empty.svg';
import { categoryHeader, channelGroupRow } from '../entries/channel-list-row.ts';
import { ChannelRows } from '../entries/channel-rows.tsx';
import { ListLoadingIndicator } from '../entries/list-loading-indicator.tsx';
import { type ChannelSearchModel, searchContentType } from './channel-search-model.ts';
import { RecentSearches } from './recent-searches.tsx';
import { searchTexts } from './search-texts.ts';

interface SearchProps {
  readonly search: ChannelSearchModel;
}

/** The search results. While the search field is empty, it shows the recent searches. */
export const ChannelSearchResults = namedObserver('ChannelSearchResults', ({ search }: SearchProps) => (
  <AwaitAnswer answer={search.answer} loading={<ListLoadingIndicator />} onRetry={() => search.retry()}>
    {search.text.trim() ? <FoundChannels search={search} /> : <Suggestions search={search} />}
  </AwaitAnswer>
));

/**
 * Needs no observer, because it reads nothing from the model. A pressed recent search goes through
 * setText, so it starts the same search as typing would.
 */
const Suggestions = ({ search }: SearchProps) => (
  <ScrollView flex={1}>
    <RecentSearches onSelect={recent => search.setText(recent)} />
    <Notice title={searchTexts.empty} description={searchTexts.emptyText} />
  </ScrollView>
);

const FoundChannels = namedObserver('FoundChannels', ({ search }: SearchProps) => {
  const i18n = useService($I18n);
  const { results } = search;
  // An empty list gets the notice instead of a header without rows. This also covers the time in
  // which an exact search is still pending, so the notice can give way to a result later.
  if (results.length === 0) return <NoResults />;
  // The header is itself a row, so the index of a result is one less than its place in rows. With
  // three results, index 2 is marked as last.
  return (
    <ChannelRows
      rows={[
        categoryHeader('search-results', i18n.format(searchTexts.results), { height: 40 }),
        ...results.map((group, index) =>
          channelGroupRow(group, { key: group.id, isLast: index === results.length - 1, size: 'default' }),
        ),
      ]}
      trackingContentType={searchContentType}
      onChannelSelected={name => search.rememberSelection(name)}
    />
  );
});

function NoResults() {
  const logEvent = useLogEvent();
  // Logs when the notice mounts, not for each further letter typed while it stays on screen.
  useEffect(() => logEvent(searchContentType, 'Searchresult_NoResultsShown'), [logEvent]);
  return <Notice title={searchTexts.noResult} description={searchTexts.noResultText} />;
}

/**
 * Shared by the empty search and the search without results, so both look the same.
 */
function Notice({ title, description }: { title: MessageDescriptor; description: MessageDescriptor }) {
  const i18n = useService($I18n);
  return (
    <EmptyState
      title={i18n.format(title)}
      description={i18n.format(description)}
      image={emptyPicture}
      imageWidth={69}
      imageHeight={63}
      fullHeight={false}
    />
  );
}
