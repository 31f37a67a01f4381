/*
 * Renders the description of the age range with a link that opens a help article by command. The
 * hint goes into the message as variableName, so one message can cover the different cases.
 */
import type { ReactNode } from 'react';
import { FormattedMessage } from '#core/i18n/formatted-message.tsx';
import { useOpenApp } from '#shell/commands/use-open-app.ts';
import { Link } from '#ui/text/link.tsx';
import { helpCommands } from '../shared/help-articles.ts';
import type { AgeHint } from './age-hint.ts';
import { contactFilterTexts } from './contact-filter-texts.ts';

/** Explains who may choose a wider age range, with a link to the help article. */
export function AgeRangeDescription({ textId }: { textId: AgeHint }) {
  const openApp = useOpenApp();
  // Receives the words that form the link from the message, so they stay part of the translated
  // text.
  const link = (words: ReactNode) => (
    <Link type="tiny" bold onPress={() => openApp(helpCommands.familyMembership)}>
      {words}
    </Link>
  );
  return <FormattedMessage id={contactFilterTexts.ageDescription} values={{ variableName: textId, link }} />;
}
