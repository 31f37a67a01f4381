import type { Community } from '../community/community.ts';
import type { Member } from '../community/member.ts';

/** Transfers Murvels from one member to another, and adds a notice to their conversation. */
export function transferMurvels(community: Community, sender: Member, receiver: Member, murvelAmount: number): void {
  community.change(sender, { murvelAmount: (sender.murvelAmount ?? 0) - murvelAmount });
  community.change(receiver, { murvelAmount: (receiver.murvelAmount ?? 0) + murvelAmount });
  const content = { __typename: 'ConversationMurvelTransferMessageContent', murvelAmount } as const;
  community.conversations.notify(community.conversations.between(sender, receiver), { sender, content });
}
