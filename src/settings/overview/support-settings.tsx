/*
 * Lists the support entries, each of which starts an app through a slash command. The rows come
 * from a constant table, so a new entry needs only an icon, a title, an event name and a command.
 */
import { useLogEvent } from '#core/analytics/use-log-event.ts';
import { createInjectedComponent } from '#core/container/injected-component.tsx';
import { $I18n } from '#core/service-ids.ts';
import { useOpenApp } from '#shell/commands/use-open-app.ts';
import { IconExternalLink, IconHeart } from '#ui/icons/icons.ts';
import { IconChangelog, IconHelp } from '#ui/icons/settings-icons.ts';
import { ListGroup } from '#ui/lists/list-group.tsx';
import { SettingsNavigationRow } from '../shared/settings-navigation-row.tsx';
import { overviewTexts } from './overview-texts.ts';

/**
 * The command is both what gets opened and the React key, so two rows can't share one. It may
 * carry an argument, as the feedback entry does with open.
 */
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
  { name: 'SupportSettings', inject: { i18n: $I18n } },
  function SupportSettings({ i18n }) {
    const logEvent = useLogEvent();
    const openApp = useOpenApp();
    // A press first logs the event and then opens the app: the changelog row logs
    // Changelog_Clicked and passes /changelog to openApp.
    return (
      <ListGroup title={i18n.format(overviewTexts.supportGroup)}>
        {rows.map(({ icon, title, event, command }) => (
          <SettingsNavigationRow
            key={command}
            iconLeft={icon}
            iconRight={IconExternalLink}
            caption={i18n.format(title)}
            onPress={() => {
              logEvent('Settings_Overview', event);
              openApp(command);
            }}
          />
        ))}
      </ListGroup>
    );
  },
);
