import { useEffect, useRef } from 'react';
import { $UserDataComponents } from '#connection/service-ids.ts';
import { useService } from '#core/container/container-context.ts';
import { namedObserver } from '#core/container/named-observer.ts';
import { Box } from '#ui/layout/box.tsx';
import { usePartner } from '../../cache/use-partner.ts';
import { usePartnerTitle } from '../../lists/use-partner-title.tsx';
import { $ConversationStore, $MessengerConversationService } from '../../service-ids.ts';
import { OnlineAndChannelInfo } from './online-and-channel-info.tsx';
import { TypingIndicator } from './typing-indicator.tsx';

interface ConversationProps {
  conversationId: string;
}

/** With whom the member writes. */
export const ConversationTitle = namedObserver<ConversationProps>('ConversationTitle', ({ conversationId }) => {
  const partner = usePartner(useService($ConversationStore).headOf(conversationId));
  const drawTitle = usePartnerTitle(partner);
  if (!partner) return <Box width={128} height={16} borderRadius="tiny" bg="contentBgAtom" />;
  return drawTitle({ type: 'title', state: 'primary' });
});

/** What the partner is doing: writing, being somewhere, or being away. */
export const ConversationSubtitle = namedObserver<ConversationProps>('ConversationSubtitle', ({ conversationId }) => {
  const conversation = useService($ConversationStore).headOf(conversationId);
  const { isOtherParticipantTyping } =
    useService($MessengerConversationService).getOrCreateClientConversationState(conversationId);
  const partner = usePartner(conversation);
  const presence = useService($UserDataComponents).useUserOnlineStatusWithChannel(partner?.id);
  const lastOnlineTime = useLastOnlineTime(presence?.isOnline, conversation?.otherParticipants[0]?.lastOnlineTime);

  if (!partner || !presence) return <Box width={74} height={12} borderRadius="tiny" bg="contentBgAtom" />;
  // Whoever is ignored writes to nobody.
  if (isOtherParticipantTyping && partner.ignoreState === 'NONE') return <TypingIndicator />;
  return <OnlineAndChannelInfo user={{ ...presence, lastOnlineTime }} />;
});

/** The service has told it before: whoever has just gone was here until now. */
function useLastOnlineTime(isOnline: boolean | undefined, toldTime: string | null | undefined) {
  const seenAt = useRef<string | undefined>(undefined);
  useEffect(() => {
    if (!isOnline) return;
    return () => {
      seenAt.current = String(Date.now());
    };
  }, [isOnline]);
  return seenAt.current ?? toldTime;
}
