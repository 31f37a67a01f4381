/*
 * Congratulates the member on becoming the partner's mentor, using the shared confetti card
 * without its confetti. The theme picks the colours of the circle, and the event is logged through
 * the same hook as for the other system messages.
 */
import { defineTexts } from '#core/i18n/define-texts.ts';
import { FormattedMessage } from '#core/i18n/formatted-message.tsx';
import mentorPicture from '#ui/pictures/mentor/mentor.svg';
import { Text } from '#ui/text/text.tsx';
import { useTheme } from '#ui/theme/theme-scope.tsx';
import { useLogOnce } from '../../content/photo-comment/use-log-once.ts';
import { ConfettiHeaderCard } from './confetti-header-card.tsx';

const texts = defineTexts({
  title: {
    id: 'conversation.message.mentorachieved.title',
    de: 'Herzlichen Glückwunsch!',
    en: 'Congratulations!',
  },
  text: {
    id: 'conversation.message.mentorachieved.text',
    de: 'Du bist jetzt Mentor von {nick}.',
    en: "You're now the mentor of {nick}.",
  },
});

/**
 * Nearly centred in the 72 px circle: 20 + 31 leaves 21 px on the right, and 22 + 27 leaves 23 px
 * below.
 */
const headerIcon = { src: mentorPicture, width: 31, height: 27, left: 20, top: 22 };

/** Tells the member that they are now a newcomer's mentor. */
export function MentorAchievedCard({ nick }: { nick: string }) {
  useLogOnce('SystemMessages_BecameMentorShown');
  // The gradient is passed on as plain CSS colours, not theme tokens, so it doesn't follow the
  // theme by itself and both variants are given here.
  const isDark = useTheme().id === 'dark';
  return (
    <ConfettiHeaderCard
      radialInnerColor={isDark ? '#ffe8d2' : '#fff7f0'}
      radialOuterColor={isDark ? '#ffad5f' : '#ffe5cc'}
      headerIcon={headerIcon}
    >
      <Text bold textAlign="center">
        <FormattedMessage id={texts.title} />
      </Text>
      <Text textAlign="center">
        <FormattedMessage id={texts.text} values={{ nick }} />
      </Text>
    </ConfettiHeaderCard>
  );
}
