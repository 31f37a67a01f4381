/*
 * Shows the archived conversations of the messenger list service and opens a chosen one as the
 * `conversation` screen of the messenger's router.
 */
import { createInjectedComponent } from '#core/container/injected-component.tsx';
import { FlexCol } from '#ui/layout/box.tsx';
import { sortConversationEntries, toConversationListEntry } from '../lists/conversation-entries.ts';
import { MessengerList } from '../overview/messenger-list.tsx';
import { useOpenConversationTracked } from '../overview/use-open-conversation-tracked.ts';
import { $MessengerListService } from '../service-ids.ts';
import { messengerNavigation } from './messenger-router.ts';

/** The list of archived conversations. */
export const MessengerArchive = createInjectedComponent(
  { name: 'MessengerArchive', inject: { lists: $MessengerListService } },
  function MessengerArchive({ lists }) {
    const navigate = messengerNavigation.useNavigate();
    // The navigation is passed as a callback, so that opening goes through the tracking hook.
    const openConversation = useOpenConversationTracked(true, conversationId =>
      navigate('conversation', { params: { conversationId } }),
    );
    // The query supplies the fetch status and further pages, while the rows come from
    // `archivedConversations`. They are converted and sorted again on each render, so the list
    // follows changes in the service.
    const { messengerArchiveQuery: query, archivedConversations } = lists;
    return (
      <FlexCol flex={1} minHeight={0} bg="contentBg">
        <MessengerList
          isArchive
          conversations={sortConversationEntries(archivedConversations.map(toConversationListEntry))}
          openConversation={openConversation}
          fetchMore={() => query.fetchMoreConversations()}
          fetchStatus={query.fetchStatus}
        />
      </FlexCol>
    );
  },
);
