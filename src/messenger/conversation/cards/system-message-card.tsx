/*
 * Picks the card for a system message by the type of its content, and passes each card just the
 * fields it needs. The cards do their own logging and layout.
 */
import { ConditionalFeature } from '#core/feature-flags/conditional-feature.tsx';
import { nickSwitchFlag } from '#core/feature-flags/flags.ts';
import type { Message } from '../../cache/records.ts';
import { useConversationContext } from '../conversation-context.ts';
import { BirthdayCard } from './birthday-card.tsx';
import { MentorAchievedCard } from './mentor-achieved-card.tsx';
import { MurvelTransferCard } from './murvel-transfer-card.tsx';
import { NickChangeCard } from './nick-change-card.tsx';
import { PrivateSystemMessageCard } from './private-system-message-card.tsx';

interface SystemMessageCardProps {
  message: Message;
  isOwn: boolean;
}

/** A notice from the service. Only the member sees it. */
export function SystemMessageCard({ message: { id, content, sender }, isOwn }: SystemMessageCardProps) {
  // The birthday and mentor contents are shown with the partner's nick from the context, whereas a
  // nick change brings both nicks in its own content.
  const { nick } = useConversationContext().partner;
  // The type name also narrows the content for TypeScript, so murvelAmount or oldNick can be read
  // only in the matching case.
  switch (content.__typename) {
    case 'ConversationMurvelTransferMessageContent':
      return <MurvelTransferCard isOwn={isOwn} murvelAmount={content.murvelAmount} />;
    case 'ConversationPrivateSystemMessageContent':
      return <PrivateSystemMessageCard content={content} />;
    case 'ConversationMentorAchievedMessageContent':
      return <MentorAchievedCard nick={nick} />;
    case 'ConversationBirthdayMessageContent':
      return <BirthdayCard nick={nick} />;
    case 'ConversationNicknameChangeMessageContent':
      return (
        <ConditionalFeature featureFlag={nickSwitchFlag}>
          <NickChangeCard senderId={sender.id} messageId={id} oldNick={content.oldNick} newNick={content.newNick} />
        </ConditionalFeature>
      );
    // A content type without a card renders nothing, so an unknown kind of message doesn't break
    // the conversation.
    default:
      return null;
  }
}
