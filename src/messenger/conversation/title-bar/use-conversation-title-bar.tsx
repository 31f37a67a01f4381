import type { Conversation } from '../../cache/records.ts';
import { usePartner } from '../../cache/use-partner.ts';
import { messengerNavigation } from '../../screens/messenger-navigation.ts';

/** Names the partner in the title bar. */
export function useConversationTitleBar(conversation: Conversation | undefined): void {
  const partner = usePartner(conversation);
  messengerNavigation.useConfigureNavBar({ title: partner?.nick ?? '' }, [partner?.nick]);
}
