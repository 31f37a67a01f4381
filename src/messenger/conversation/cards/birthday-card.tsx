/*
 * Fills the confetti card with two lines of text for a birthday, the nick in bold, and logs that
 * it was shown.
 */
import { FormattedMessage } from '#core/i18n/formatted-message.tsx';
import birthdayPicture from '#ui/pictures/messenger/birthday.svg';
import { Text } from '#ui/text/text.tsx';
import { useLogOnce } from '../../content/photo-comment/use-log-once.ts';
import { birthdayTexts } from './birthday-texts.ts';
import { ConfettiHeaderCard } from './confetti-header-card.tsx';

/**
 * Centres the picture in the 72 px circle to within a pixel: 17 + 37 leaves 18 px on the right,
 * and 18 + 35 leaves 19 px below.
 */
const headerIcon = { src: birthdayPicture, width: 37, height: 35, left: 17, top: 18 };

export function BirthdayCard({ nick }: { nick: string }) {
  useLogOnce('SystemMessages_BirthdayMessageShown');
  return (
    <ConfettiHeaderCard
      radialInnerColor="#F3ECFD"
      radialOuterColor="#C7A0FF"
      headerIcon={headerIcon}
      px="base"
      mb="xlarge"
      showConfetti
    >
      <Text textAlign="center">
        <FormattedMessage id={birthdayTexts.birthday} values={{ nick: <Text bold>{nick}</Text> }} />
      </Text>
      <Text textAlign="center">
        <FormattedMessage id={birthdayTexts.congratulate} />
      </Text>
    </ConfettiHeaderCard>
  );
}
