import { AnalyticsCategory } from '#core/analytics/analytics-category.ts';
import { useLogEvent } from '#core/analytics/use-log-event.ts';
import { useService } from '#core/container/container-context.ts';
import { FormattedText } from '#core/formatted-text/formatted-text.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { $I18n } from '#core/service-ids.ts';
import { FormattedTextDisplayWithCommandHandling } from '#shell/commands/formatted-text-display-with-command-handling.tsx';
import readMePicture from '#ui/pictures/profile-entries/readme.svg';
import { ProfileDetailRow } from './profile-detail-row.tsx';

const texts = defineTexts({ readMe: { id: 'ENTRY_README', de: 'Readme', en: 'Readme' } });

/** What members write about themselves, with links and commands. */
export function ReadMe({ text }: { text: string | null | undefined }) {
  const i18n = useService($I18n);
  const logEvent = useLogEvent();
  const readMe = FormattedText.read(text);
  if (FormattedText.isEmpty(readMe)) return null;
  return (
    <ProfileDetailRow title={i18n.format(texts.readMe)} picture={readMePicture}>
      <FormattedTextDisplayWithCommandHandling
        text={readMe}
        onCommandExecuted={(name, parameter) =>
          logEvent(AnalyticsCategory.ProfileProfileview, `LinkClicked_/${name}${describeTarget(name, parameter)}`)
        }
      />
    </ProfileDetailRow>
  );
}

/** Where a command leads counts only for channels; signs before their names say how to go there. */
const describeTarget = (commandName: string, parameter: string) =>
  commandName === 'go' && parameter ? ` ${parameter.replace(/^[+?]/, '')}` : '';
