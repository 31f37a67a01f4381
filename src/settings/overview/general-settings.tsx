/*
 * Puts together the links for general settings, each pairing a settings path with an icon, a title
 * and the event name for its click. The caller decides whether the account link is included.
 */
import { screenTitles } from '#core/i18n/screen-titles.ts';
import { IconShow, IconUser } from '#ui/icons/icons.ts';
import { IconSilent, IconSound, IconTheme } from '#ui/icons/settings-icons.ts';
import type { SettingsPath } from '../settings-router.ts';
import { overviewTexts } from './overview-texts.ts';
import { type SettingsLink, SettingsLinks } from './settings-links.tsx';

/**
 * Kept apart from the other links because it is conditional.
 */
const account: SettingsLink = {
  path: 'AccountSettings',
  icon: IconUser,
  title: screenTitles.accountSettingsTitle,
  event: 'AccountAndSecurity_Clicked',
};

const links: readonly SettingsLink[] = [
  {
    path: 'ContactFilterSettings',
    icon: IconSilent,
    title: screenTitles.contactFilterSettingsTitle,
    event: 'ContactFilter_Clicked',
  },
  { path: 'PrivacySettings', icon: IconShow, title: screenTitles.privacySettingsTitle, event: 'Privacy_Clicked' },
  { path: 'SoundSettings', icon: IconSound, title: screenTitles.soundSettingsTitle, event: 'Sounds_Clicked' },
  { path: 'DisplaySettings', icon: IconTheme, title: screenTitles.displaySettingsTitle, event: 'Display_Clicked' },
];

interface GeneralSettingsProps {
  shouldShowAccountSettings: boolean;
  navigate: (path: SettingsPath) => void;
}

/**
 * With account settings shown the list has five entries, starting with the account; without them
 * it has the four fixed ones. The spread creates a new array and leaves the shared constant
 * untouched.
 */
export function GeneralSettings({ shouldShowAccountSettings, navigate }: GeneralSettingsProps) {
  return (
    <SettingsLinks
      title={overviewTexts.generalGroup}
      links={shouldShowAccountSettings ? [account, ...links] : links}
      navigate={navigate}
    />
  );
}
