/*
 * Decides how a comment on a photo appears in the conversation: as a card, or as a short notice if
 * the photo is gone or the member has discarded the comment. The deleted photo is checked first,
 * and what passes both checks goes on to `PhotoCommentCard`. `Notice` logs its first showing under
 * a label that tells the two cases apart.
 */
import { useService } from '#core/container/container-context.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import type { MessageDescriptor } from '#core/i18n/message-descriptor.ts';
import type { MessageValues } from '#core/i18n/message-formatter.ts';
import { $I18n } from '#core/service-ids.ts';
import { Box } from '#ui/layout/box.tsx';
import { Text } from '#ui/text/text.tsx';
import type { Message } from '../../cache/records.ts';
import { PhotoCommentCard, type PhotoCommentContent } from './photo-comment-card.tsx';
import { useLogOnce } from './use-log-once.ts';

type DeletedContent = Extract<Message['content'], { __typename: 'ConversationDeletedPhotoCommentMessageContent' }>;

const texts = defineTexts({
  deleted: {
    id: 'messenger.photoComment.deleted',
    de: 'Dieses Bild existiert nicht mehr.',
    en: 'This picture does no longer exist.',
  },
  hidden: {
    id: 'messenger.photoComment.hidden',
    de: 'Du hast den Kommentar von {nick} verworfen.',
    en: "You've deleted the comment from {nick}.",
  },
});

interface PhotoCommentMessageBodyProps {
  content: PhotoCommentContent | DeletedContent;
  messageId: string;
  conversationId: string;
  /**
   * If this is undefined, the notice about a hidden comment is formatted with an empty nick.
   */
  sender: { readonly nick: string } | undefined;
  sentByActiveUser: boolean;
  ownerId: string;
}

/** A comment on a photo, shown in the conversation with the photo's owner. */
export function PhotoCommentMessageBody(props: PhotoCommentMessageBodyProps) {
  const { content, sender, sentByActiveUser, ...card } = props;
  if (content.__typename === 'ConversationDeletedPhotoCommentMessageContent') {
    return <Notice text={texts.deleted} label="SystemMessages_RemovedImageShown" />;
  }
  // The author of a comment hidden by the photo's owner can still see it.
  if (content.__typename === 'ConversationHiddenPhotoCommentMessageContent' && !sentByActiveUser) {
    return (
      <Notice text={texts.hidden} values={{ nick: sender?.nick ?? '' }} label="SystemMessages_RemovedCommentShown" />
    );
  }
  // Only visible comments and the member's own hidden ones get here, which is why `content` now
  // fits the card's narrower type. As the conversation is between the author and the photo's
  // owner, a member who hasn't sent the comment is the owner.
  return <PhotoCommentCard {...card} content={content} isOwner={!sentByActiveUser} />;
}

function Notice({ text, values, label }: { text: MessageDescriptor; values?: MessageValues; label: string }) {
  const i18n = useService($I18n);
  useLogOnce(label);
  return (
    <Box pt="small" pl="small">
      <Text state="tertiary">{i18n.format(text, values)}</Text>
    </Box>
  );
}
