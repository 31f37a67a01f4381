import { FormattedText } from '#core/formatted-text/formatted-text.ts';
import { FormattedTextList, FormattedTextSpan } from '#core/formatted-text/nodes.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import type { I18n } from '#core/i18n/i18n.ts';
import { FormattedTextView } from '#ui/formatted-text/formatted-text-view.tsx';
import { FlexCol } from '#ui/layout/box.tsx';
import { getPressableProps } from '#ui/layout/press.ts';
import { Spacer } from '#ui/layout/spacer.tsx';
import { Image } from '#ui/media/image.tsx';
import type { MirroredMessage } from '../session/channel-message.ts';
import { useMessageRenderConfig } from './message-render-config.ts';
import type { MessengerRoles } from './messenger-message.tsx';

type PhotoCommentContent = Extract<
  MirroredMessage['message']['content'],
  { __typename: 'ConversationVisiblePhotoCommentMessageContent' }
>;

const texts = defineTexts({
  sent: {
    id: 'channel.message.photocomment.sent',
    de: 'Du hast ein Bild von {nick} kommentiert: ',
    en: 'You commented on a photo of {nick}: ',
  },
  received: {
    id: 'channel.message.photocomment.received',
    de: '{nick} hat ein Bild von dir kommentiert: ',
    en: '{nick} commented on a photo of yours: ',
  },
});

const PHOTO_SIZE = 276;

/** Returns the text for a photo comment, which says who has commented on whose photo and quotes the comment. */
export function photoCommentText(content: PhotoCommentContent, roles: MessengerRoles, i18n: I18n): FormattedText {
  const { isOwn, named } = roles;
  const quote = new FormattedTextSpan('"');
  const sentence = new FormattedTextSpan(i18n.format(isOwn ? texts.sent : texts.received, { nick: named.nick }));
  return new FormattedTextList([sentence, quote, FormattedText.read(content.formattedText), quote]);
}

interface PhotoCommentProps {
  content: PhotoCommentContent;
  roles: MessengerRoles;
}

export function PhotoComment({ content, roles }: PhotoCommentProps) {
  const { i18n, presses } = useMessageRenderConfig();
  const { albumPhotoId, photoUrl } = content;
  const openPhoto = () => presses.openPhoto(roles.receiver.id, albumPhotoId);
  return (
    <FlexCol maxWidth={PHOTO_SIZE}>
      <FlexCol {...getPressableProps({ pointerCallback: openPhoto })} style={{ aspectRatio: 1 }}>
        <Image src={photoUrl} size="full" resizeMode="cover" borderRadius="minor" />
      </FlexCol>
      <Spacer size="tiny" />
      <FormattedTextView text={photoCommentText(content, roles, i18n)} />
    </FlexCol>
  );
}
