import { defineTexts } from '#core/i18n/define-texts.ts';
import { FormattedMessage } from '#core/i18n/formatted-message.tsx';
import { Text } from '#ui/text/text.tsx';

const texts = defineTexts({
  own: {
    id: 'messenger.photoComment.self.header',
    de: 'Du hast das Bild von {nick} kommentiert:',
    en: 'You commented on the photo of {nick}:',
  },
  other: {
    id: 'messenger.photoComment.other.header',
    de: '{nick} hat dein Bild kommentiert:',
    en: '{nick} commented on your photo:',
  },
});

/** Names the owner of the photo, or the author of a comment on the member's photo. */
export function PhotoCommentHeader({ isOwn, partnerNick }: { isOwn: boolean; partnerNick: string }) {
  const nick = (
    <Text state="secondary" bold>
      {partnerNick}
    </Text>
  );
  return (
    <Text state="secondary">
      <FormattedMessage id={isOwn ? texts.own : texts.other} values={{ nick }} />
    </Text>
  );
}
