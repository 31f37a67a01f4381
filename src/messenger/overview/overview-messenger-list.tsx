import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { $ClientSettingsService } from '#settings/service-ids.ts';
import { $MessengerListService } from '../service-ids.ts';
import { MessengerList, type OpenConversation } from './messenger-list.tsx';

interface OverviewMessengerListProps {
  isMinifiedOverview?: boolean;
  openConversation: OpenConversation;
}

/** The conversations selected by the member's filter: all, or only the unread ones. */
export const OverviewMessengerList = createInjectedComponent(
  {
    name: 'OverviewMessengerList',
    inject: { lists: $MessengerListService, settings: $ClientSettingsService },
    props: declareProps<OverviewMessengerListProps>(),
  },
  function OverviewMessengerList({ lists, settings, ...props }) {
    const isFiltered = settings.conversationListFilterType === 'UNREAD_MESSAGES';
    const query = isFiltered ? lists.messengerUnreadQuery : lists.messengerOverviewQuery;
    return (
      <MessengerList
        {...props}
        isArchive={false}
        isUnreadOnly={isFiltered}
        conversations={lists.overviewConversations}
        fetchMore={() => query.fetchMoreConversations()}
        fetchStatus={query.fetchStatus}
      />
    );
  },
);
