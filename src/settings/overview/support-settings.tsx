import { useLogEvent } from '#core/analytics/use-log-event.ts';
import { createInjectedComponent } from '#core/container/injected-component.tsx';
import { $I18n } from '#core/service-ids.ts';
import { useExecuteSlashCommand } from '#shell/commands/use-execute-slash-command.ts';
import { IconExternalLink, IconHeart } from '#ui/icons/icons.ts';
import { IconChangelog, IconHelp } from '#ui/icons/settings-icons.ts';
import { ListGroup } from '#ui/lists/list-group.tsx';
import { $SnackbarService } from '#ui/service-ids.ts';
import { SettingsNavigationRow } from '../shared/settings-navigation-row.tsx';
import { overviewTexts } from './overview-texts.ts';

const rows = [
  { icon: IconHelp, title: overviewTexts.help, event: 'Help_Clicked', command: '/helpcenter' },
  {
    icon: IconHeart,
    title: overviewTexts.feedback,
    event: 'Feedback_Clicked',
    command: '/featurerequest open',
  },
  {
    icon: IconChangelog,
    title: overviewTexts.changelog,
    event: 'Changelog_Clicked',
    command: '/changelog',
  },
];

export const SupportSettings = createInjectedComponent(
  { name: 'SupportSettings', inject: { i18n: $I18n, snackbars: $SnackbarService } },
  function SupportSettings({ i18n, snackbars }) {
    const logEvent = useLogEvent();
    const execute = useExecuteSlashCommand();
    return (
      <ListGroup title={i18n.format(overviewTexts.supportGroup)}>
        {rows.map(({ icon, title, event, command }, index) => (
          <SettingsNavigationRow
            key={command}
            iconLeft={icon}
            iconRight={IconExternalLink}
            caption={title.format(i18n)}
            separator={index === rows.length - 1 ? 'none' : undefined}
            onPress={() => {
              logEvent('Settings_Overview', event);
              execute(command).catch(() => snackbars.showGenericError());
            }}
          />
        ))}
      </ListGroup>
    );
  },
);
