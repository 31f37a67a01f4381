/*
 * Shows the questions about the mentor system as an accordion, followed by a link to the help
 * article. The entries are assembled once when the module loads, and rendering only places them.
 */
import { FormattedMessage } from '#core/i18n/formatted-message.tsx';
import { FlexCol } from '#ui/layout/box.tsx';
import { AccordionList } from '#ui/lists/accordion-list.tsx';
import { Link } from '#ui/text/link.tsx';
import { useReportShown } from '../use-report-shown.ts';
import { answerLinkTexts, answerTexts, questionTexts } from './about-texts.ts';
import { memberStatusHelpUrl, mentorPointsWikiUrl } from './help-addresses.ts';
import { MentorSystemLink } from './mentor-system-link.tsx';

/**
 * Every answer is offered both links and uses those its text has a placeholder for: conditions
 * takes familyMember, benefits takes mentorPoints, and the other two take none.
 */
const links = {
  familyMember: (
    <Link key="family" to={memberStatusHelpUrl} type="body1">
      <FormattedMessage id={answerLinkTexts.familyMember} />
    </Link>
  ),
  mentorPoints: (
    <Link key="points" to={mentorPointsWikiUrl} type="body1">
      <FormattedMessage id={answerLinkTexts.mentorPoints} />
    </Link>
  ),
};

/**
 * The order of the keys is the order on screen. Without pre-line, the browser would collapse the
 * blank line in the benefits answer into a space.
 */
const questions = (['meaning', 'conditions', 'benefits', 'how'] as const).map(key => ({
  header: <FormattedMessage id={questionTexts[key]} />,
  content: (
    <span style={{ whiteSpace: 'pre-line' }}>
      <FormattedMessage id={answerTexts[key]} values={links} />
    </span>
  ),
}));

export function MentorSystemInfo() {
  useReportShown('Infos');
  return (
    <FlexCol width="full" maxWidth={640} alignSelf="center" px="base" py="xlarge" gap="xlarge" flexShrink={0}>
      <AccordionList items={questions} />
      <MentorSystemLink />
    </FlexCol>
  );
}
