import { useFragment } from '@apollo/client/react';
import {
  type UserLastOnlineFragment,
  UserLastOnlineFragmentDoc,
} from '#connection/operations/fragments/messenger.generated.ts';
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

/** The partner's nick. */
export const ConversationTitle = namedObserver<ConversationProps>('ConversationTitle', ({ conversationId }) => {
  const partner = usePartner(useService($ConversationStore).conversationOf(conversationId));
  const drawTitle = usePartnerTitle(partner);
  if (!partner) return <Box width={128} height={16} borderRadius="tiny" bg="contentBgAtom" />;
  return drawTitle({ type: 'title', state: 'primary' });
});

/** Shows whether the partner is typing, or else their presence. */
export const ConversationSubtitle = namedObserver<ConversationProps>('ConversationSubtitle', ({ conversationId }) => {
  const conversation = useService($ConversationStore).conversationOf(conversationId);
  const { isOtherParticipantTyping } =
    useService($MessengerConversationService).getOrCreateClientConversationState(conversationId);
  const partner = usePartner(conversation);
  const presence = useService($UserDataComponents).useUserOnlineStatusWithChannel(partner?.id);
  const lastOnlineTime = useLastOnlineTime(partner?.id);

  if (!partner || !presence) return <Box width={74} height={12} borderRadius="tiny" bg="contentBgAtom" />;
  // Messages from an ignored member don't arrive, so their typing isn't shown either.
  if (isOtherParticipantTyping && partner.ignoreState === 'NONE') return <TypingIndicator />;
  return <OnlineAndChannelInfo user={{ ...presence, lastOnlineTime }} />;
});

/** Returns the latest value from the conversation's record or from a later event. */
function useLastOnlineTime(id: string | undefined): string | null | undefined {
  const { data } = useFragment<UserLastOnlineFragment>({
    fragment: UserLastOnlineFragmentDoc,
    from: id ? { __typename: 'User', id } : null,
  });
  return data?.lastOnlineTime;
}
