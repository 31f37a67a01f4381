import { useService } from '#core/container/container-context.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { $I18n } from '#core/service-ids.ts';
import { reportCommand } from '#shell/commands/report-command.ts';
import { useOpenApp } from '#shell/commands/use-open-app.ts';
import { IconReport } from '#ui/icons/report-icon.ts';
import { titlebarEvent } from '../../conversation-events.ts';

const texts = defineTexts({
  report: { id: 'REPORT_CONVERSATION', de: 'Gespräch melden', en: 'Report Conversation' },
});

/** Reports a member to the team. */
export function ReportButton({ otherParticipant }: { otherParticipant: { readonly nick: string } }) {
  const i18n = useService($I18n);
  const openApp = useOpenApp({ shouldUseOspraIfAvailable: true });
  const report = () => {
    titlebarEvent.track('Titlebar_AdministrationActions');
    openApp(reportCommand({ selectedUser: otherParticipant.nick }));
  };
  return <IconReport size="large" ariaLabel={i18n.format(texts.report)} onPress={report} />;
}
