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

/** The text that members write about themselves. Its links can run commands. */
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

/**
 * Returns the channel that a command leads to, for analytics. Leaves out the prefix, which only determines how the
 * member joins.
 */
const describeTarget = (commandName: string, parameter: string) =>
  commandName === 'go' && parameter ? ` ${parameter.replace(/^[+?]/, '')}` : '';
