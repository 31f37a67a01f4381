/*
 * Renders a centred link to the help article, with an icon showing that it leads outside. A caller
 * can pass onPress to learn of the press; MentorSystemInfo does without it.
 */
import { defineTexts } from '#core/i18n/define-texts.ts';
import { FormattedMessage } from '#core/i18n/formatted-message.tsx';
import { IconExternalLink } from '#ui/icons/icons.ts';
import { Flex } from '#ui/layout/box.tsx';
import { Link } from '#ui/text/link.tsx';
import { mentorProgramHelpUrl } from './help-addresses.ts';

const texts = defineTexts({
  readMore: {
    id: 'mentorsystem.about.info.link-text',
    de: 'Mehr über das Mentorsystem lesen',
    en: 'Read more about the mentor system',
  },
});

/** Links to the help article about the mentor programme. */
export function MentorSystemLink({ onPress }: { onPress?: () => void }) {
  // The explicit space is needed because JSX drops the line break between the text and the icon.
  return (
    <Flex justifyContent="center" textAlign="center">
      <Link to={mentorProgramHelpUrl} type="body1" onPress={onPress}>
        <FormattedMessage id={texts.readMore} />{' '}
        <span style={{ display: 'inline-block', verticalAlign: 'text-bottom' }}>
          <IconExternalLink type="highlighted" />
        </span>
      </Link>
    </Flex>
  );
}
