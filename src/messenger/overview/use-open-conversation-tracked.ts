import { conversationOpenedTrace } from '../conversation-events.ts';
import type { OpenConversation } from './messenger-list.tsx';
import { openArchivedConversationEvent, openConversationEvent } from './overview-events.ts';

/** Counts at which place members find what they look for. */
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
