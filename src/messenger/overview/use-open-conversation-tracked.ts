import { conversationOpenedTrace } from '../conversation-events.ts';
import type { OpenConversation } from './messenger-list.tsx';
import { openArchivedConversationEvent, openConversationEvent } from './overview-events.ts';

/** Returns a function that opens a conversation and reports its position in the list. */
export function useOpenConversationTracked(
  isArchive: boolean,
  open: (conversationId: string) => void,
): OpenConversation {
  return (conversationId, index) => {
    conversationOpenedTrace.start();
    if (isArchive) openArchivedConversationEvent.track(`ArchiveOverview_OpenConversation${index + 1}`);
    else openConversationEvent.track(`OpenConversation_ClickPosition${index + 1}`);
    open(conversationId);
  };
}
