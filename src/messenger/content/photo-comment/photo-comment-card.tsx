/*
 * Draws a photo with its comment in quotation marks below it. A press on the photo opens it in the
 * album of its owner. The owner also gets a bar with actions, provided that the comment's id is
 * known. Both the first showing of the card and the presses on the photo are logged.
 */
import { useMemo } from 'react';
import { useService } from '#core/container/container-context.ts';
import { FormattedText } from '#core/formatted-text/formatted-text.ts';
import { FormattedTextList, FormattedTextSpan } from '#core/formatted-text/nodes.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { $I18n } from '#core/service-ids.ts';
import { albumDetailsViewId } from '#profile/service-ids.ts';
import { FormattedTextDisplayWithCommandHandling } from '#shell/commands/formatted-text-display-with-command-handling.tsx';
import { $ViewService } from '#shell/service-ids.ts';
import { Box, FlexCol } from '#ui/layout/box.tsx';
import { getPressableProps } from '#ui/layout/press.ts';
import { Image } from '#ui/media/image.tsx';
import type { Message } from '../../cache/records.ts';
import { useConversationEventLogger } from '../../conversation-events.ts';
import { PhotoCommentButtonBar } from './photo-comment-button-bar.tsx';
import { useLogOnce } from './use-log-once.ts';

export type PhotoCommentContent = Extract<
  Message['content'],
  {
    __typename: 'ConversationVisiblePhotoCommentMessageContent' | 'ConversationHiddenPhotoCommentMessageContent';
  }
>;

const texts = defineTexts({ photo: { id: 'messenger.photoComment.photo', de: 'Foto öffnen', en: 'Open photo' } });

interface PhotoCommentCardProps {
  content: PhotoCommentContent;
  messageId: string;
  conversationId: string;
  ownerId: string;
  /**
   * The caller derives this from the sender of the message: a member who hasn't sent the comment
   * is the one who owns the photo.
   */
  isOwner: boolean;
}

const quotationMark = new FormattedTextSpan('"');
const centred = { textAlign: 'center', selectable: true } as const;

/** A photo with a comment below it. The photo's owner can say thanks or remove the comment. */
export function PhotoCommentCard({ content, messageId, conversationId, ownerId, isOwner }: PhotoCommentCardProps) {
  const i18n = useService($I18n);
  const views = useService($ViewService);
  const logEvent = useConversationEventLogger();
  useLogOnce('PhotocommentMessages_Shown');
  // The text is read again only when it changes. The quotation marks are nodes of their own, so
  // the comment's formatted text is parsed without them. A comment with the text Nice is displayed
  // as "Nice".
  const comment = useMemo(
    () => new FormattedTextList([quotationMark, FormattedText.read(content.formattedText), quotationMark]),
    [content.formattedText],
  );
  const openPhoto = () => {
    logEvent('PhotocommentMessages_ImageClicked');
    // The album is found by the photo's owner and not by the author of the comment, who may be the
    // one pressing.
    views.openView(albumDetailsViewId.with(state => state.showAlbumDetails(ownerId, content.albumPhotoId)));
  };
  // Content without a `commentId` gives undefined here. Then even the owner gets no button bar,
  // because removing a comment needs its id.
  const commentId = 'commentId' in content ? content.commentId : undefined;
  return (
    <FlexCol width={370} maxWidth="full">
      <Box height={164} ariaLabel={i18n.format(texts.photo)} {...getPressableProps({ pointerCallback: openPhoto })}>
        <Image src={content.photoUrl} size="full" loading="lazy" style={{ borderRadius: '8px 8px 0 0' }} />
      </Box>
      <FlexCol p="base" alignItems="center">
        <FormattedTextDisplayWithCommandHandling text={comment} textProps={centred} />
      </FlexCol>
      {isOwner && commentId && (
        <PhotoCommentButtonBar {...{ messageId, conversationId, commentId }} albumPhotoId={content.albumPhotoId} />
      )}
    </FlexCol>
  );
}
