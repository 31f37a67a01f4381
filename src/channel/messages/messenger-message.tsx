import { useService } from '#core/container/container-context.ts';
import { namedObserver } from '#core/container/named-observer.ts';
import { FormattedText } from '#core/formatted-text/formatted-text.ts';
import { $MessengerComponents } from '#messenger/service-ids.ts';
import { IconAlbum } from '#ui/icons/channel-icons.ts';
import { Box } from '#ui/layout/box.tsx';
import type { PressEvent } from '#ui/layout/press.ts';
import { Spacer } from '#ui/layout/spacer.tsx';
import { type Addressee, AnswerButtonFrame, CondensedReplyLink } from './answer-button.tsx';
import { ChannelMessageRow } from './channel-message-row.tsx';
import { CondensedText } from './condensed-message.tsx';
import { GenericMessage } from './generic-message.tsx';
import { useMessageRenderConfig } from './message-render-config.ts';
import type { MessageRowOf } from './message-row.ts';
import { CondensedMessengerTitle, MessengerTitle } from './messenger-title.tsx';
import { MurvelTransfer } from './murvel-transfer.tsx';
import { PhotoComment, photoCommentText } from './photo-comment.tsx';

/** Contents that are text and therefore stand directly below the title. Others, such as pictures, have a margin. */
const writtenContents: readonly string[] = [
  'ConversationTextMessageContent',
  'ConversationMurvelTransferMessageContent',
];

/** Photo comments that are no longer visible. Their messages keep only the title. */
const removedContents: readonly string[] = [
  'ConversationHiddenPhotoCommentMessageContent',
  'ConversationDeletedPhotoCommentMessageContent',
];

/** Makes links look like the text, because the accent colour is illegible on a bubble in the channel's colour. */
const withoutColor = () => undefined;

export type MessengerRow = MessageRowOf<'CLIENT_MESSENGER_MESSAGE'>;

/** The participants of a private message from the member's point of view. */
export interface MessengerRoles {
  readonly isOwn: boolean;
  readonly isToOneself: boolean;
  readonly sender: Addressee;
  readonly receiver: Addressee;
  /** The member's partner, no matter who sent the message. In a note to oneself, it is the member. */
  readonly named: Addressee;
}

/** A private message that is also shown in the channel. */
export const MessengerMessage = namedObserver('MessengerMessage', ({ row }: { row: MessengerRow }) => {
  const { renderMode, colors, currentUser, canReply, i18n } = useMessageRenderConfig();
  if (!currentUser) return null;
  const { message, conversation } = row.message;
  const { sender, content } = message;
  if (removedContents.includes(content.__typename) && !row.isFirstOfSet) return null;
  const [partner] = conversation.otherParticipants;
  const isOwn = sender.id === currentUser.id;
  const named = partner ?? currentUser;
  const roles = { isOwn, isToOneself: !partner, sender, receiver: isOwn ? named : currentUser, named };
  const isFromPartner = conversation.otherParticipants.some(({ id }) => id === sender.id);
  const answerTo = canReply && isFromPartner && row.isLastOfSet ? [sender] : [];

  const isWritten = writtenContents.includes(content.__typename);
  const isPhotoComment = content.__typename === 'ConversationVisiblePhotoCommentMessageContent';
  if (renderMode === 'condensed' && (isPhotoComment || content.__typename === 'ConversationTextMessageContent')) {
    return (
      <>
        <CondensedText
          text={isPhotoComment ? photoCommentText(content, roles, i18n) : FormattedText.read(content.formattedText)}
          prefix={
            <>
              <CondensedMessengerTitle roles={roles} />
              {isPhotoComment && <AlbumMark />}
            </>
          }
        />
        <CondensedReplyLink answerTo={answerTo} />
      </>
    );
  }

  return (
    <ChannelMessageRow
      row={row}
      senderId={sender.id}
      bubbleColor={colors.privateBubble}
      hasLightText
      additionalMargin={row.isLastOfSet ? 16 : undefined}
    >
      <AnswerButtonFrame answerTo={answerTo}>
        <GenericMessage isOnColor title={row.isFirstOfSet && <MessengerTitle message={row.message} roles={roles} />}>
          {row.isFirstOfSet && !isWritten && <Spacer size="tiny" />}
          <MessengerContent row={row} roles={roles} />
        </GenericMessage>
      </AnswerButtonFrame>
    </ChannelMessageRow>
  );
});

const AlbumMark = () => (
  <Box mr="tiny" style={{ display: 'inline-block' }}>
    <IconAlbum size="minor" />
  </Box>
);

/**
 * The content of a private message. Murvels and photo comments look different in a channel, everything else looks the
 * same as in the messenger.
 */
function MessengerContent({ row, roles }: { row: MessengerRow; roles: MessengerRoles }) {
  const { renderMode, presses } = useMessageRenderConfig();
  const { ConversationMessageContent } = useService($MessengerComponents);
  const { message, conversation } = row.message;
  switch (message.content.__typename) {
    case 'ConversationMurvelTransferMessageContent':
      return <MurvelTransfer amount={message.content.murvelAmount} roles={roles} />;
    case 'ConversationVisiblePhotoCommentMessageContent':
      return <PhotoComment content={message.content} roles={roles} />;
  }
  if (removedContents.includes(message.content.__typename)) return null;
  const drawn = (
    <ConversationMessageContent
      message={message}
      sender={message.sender}
      conversationId={conversation.id}
      sentByActiveUser={roles.isOwn}
      receiverId={roles.receiver.id}
      renderTime={renderMode !== 'modernWithoutBubbles'}
      addPadding={false}
      forceBoldLinks
      getHighlightedLinkColor={withoutColor}
    />
  );
  if (message.content.__typename !== 'ConversationSnapMessageContent') return drawn;
  // A picture that isn't released yet has buttons, which must not open the conversation.
  const open = ({ originalEvent }: PressEvent) => {
    if (!(originalEvent.target as Element).closest('button')) presses.openConversation(roles.named.id);
  };
  return <Box onPress={open}>{drawn}</Box>;
}
