import { ComingSoon } from './coming-soon.tsx';
import { ContactListSettings } from './contact-list/contact-list-settings.tsx';
import { DisplaySettings } from './display/display-settings.tsx';
import { MentorSystemSettings } from './mentor-system/mentor-system-settings.tsx';

/** All pages behind the overview. They are small, so they come together: one way to the server in place of fifteen. */
export const settingsPages = {
  AccountSettings: ComingSoon,
  ChannelSettings: ComingSoon,
  MacroBoxSettings: ComingSoon,
  ContactListSettings,
  MessengerSettings: ComingSoon,
  ContactFilterSettings: ComingSoon,
  SoundSettings: ComingSoon,
  MentorSystemSettings,
  PrivacySettings: ComingSoon,
  ChangePassword: ComingSoon,
  Subscriptions: ComingSoon,
  ChangeNickname: ComingSoon,
  DisplaySettings,
  ChannelListSettings: ComingSoon,
  MurvelAccessSettings: ComingSoon,
  MurvelTransferHistory: ComingSoon,
  PicoraSettings: ComingSoon,
};
