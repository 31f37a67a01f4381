import { IconShow, IconUser } from '#ui/icons/icons.ts';
import { IconSilent, IconSound, IconTheme } from '#ui/icons/settings-icons.ts';
import type { SettingsPath } from '../settings-router.ts';
import { settingsMessage } from '../texts/settings-message.ts';
import {
  accountSettingsTitle,
  contactFilterSettingsTitle,
  displaySettingsTitle,
  privacySettingsTitle,
  soundSettingsTitle,
} from '../texts/titles.ts';
import { type SettingsLink, SettingsLinks } from './settings-links.tsx';

const groupTitle = settingsMessage('settings.group.general');

const account: SettingsLink = {
  path: 'AccountSettings',
  icon: IconUser,
  title: accountSettingsTitle,
  event: 'AccountAndSecurity_Clicked',
};

const links: readonly SettingsLink[] = [
  {
    path: 'ContactFilterSettings',
    icon: IconSilent,
    title: contactFilterSettingsTitle,
    event: 'ContactFilter_Clicked',
  },
  { path: 'PrivacySettings', icon: IconShow, title: privacySettingsTitle, event: 'Privacy_Clicked' },
  { path: 'SoundSettings', icon: IconSound, title: soundSettingsTitle, event: 'Sounds_Clicked' },
  { path: 'DisplaySettings', icon: IconTheme, title: displaySettingsTitle, event: 'Display_Clicked' },
];

interface GeneralSettingsProps {
  shouldShowAccountSettings: boolean;
  navigate: (path: SettingsPath) => void;
}

export function GeneralSettings({ shouldShowAccountSettings, navigate }: GeneralSettingsProps) {
  return (
    <SettingsLinks
      title={groupTitle}
      links={shouldShowAccountSettings ? [account, ...links] : links}
      navigate={navigate}
    />
  );
}
