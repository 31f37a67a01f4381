import type { ReactNode } from 'react';
import { useService } from '#core/container/container-context.ts';
import { FormattedMessage } from '#core/i18n/formatted-message.tsx';
import { serverOrigins } from '#shared/deployment.ts';
import { useExecuteSlashCommand } from '#shell/commands/use-execute-slash-command.ts';
import { $SnackbarService } from '#ui/service-ids.ts';
import { Link } from '#ui/text/link.tsx';
import { contactFilterTexts } from './contact-filter-texts.ts';

interface AgeRangeDescriptionProps {
  textId: 'family' | 'stammi' | 'block';
}

/** The help centre's article on family membership. */
const familyArticle: string = import.meta.env.VITE_HELP_FAMILY ?? `${serverOrigins.DE.web}/hilfe/familienmitglied`;

/** Tells who may choose a wider age range, and leads to what that takes. */
export function AgeRangeDescription({ textId }: AgeRangeDescriptionProps) {
  const execute = useExecuteSlashCommand();
  const snackbars = useService($SnackbarService);
  const openArticle = () => execute(`/helpcenter ${familyArticle}`).catch(() => snackbars.showGenericError());
  const link = (words: ReactNode) => (
    <Link type="tiny" bold onPress={openArticle}>
      {words}
    </Link>
  );
  return <FormattedMessage id={contactFilterTexts.ageDescription} values={{ variableName: textId, link }} />;
}
