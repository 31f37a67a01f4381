import { AccountSettingsScreen } from './account/account-settings.tsx';
import { ChangePasswordSettings } from './account/change-password-settings.tsx';
import { ChannelSettings } from './channel/channel-settings.tsx';
import { ChannelListSettings } from './channel-list/channel-list-settings.tsx';
import { ContactFilterSettings } from './contact-filter/contact-filter-settings.tsx';
import { ContactListSettings } from './contact-list/contact-list-settings.tsx';
import { DisplaySettings } from './display/display-settings.tsx';
import {
  MurvelAccessSettings,
  MurvelTransferHistory,
  NicknameChangeSettings,
  SubscriptionsSettings,
} from './hosted-apps/hosted-apps.tsx';
import { MacroBoxSettings } from './macro-box/macro-box-settings.tsx';
import { MentorSystemSettings } from './mentor-system/mentor-system-settings.tsx';
import { MessengerSettingsOverview } from './messenger/messenger-settings.tsx';
import { PicoraSettings } from './picora/picora-settings.tsx';
import { PrivacySettings } from './privacy/privacy-settings.tsx';
import { SoundSettings } from './sounds/sound-settings.tsx';

/** All pages behind the overview. They are small, so they come together: one way to the server in place of fifteen. */
export const settingsPages = {
  AccountSettings: AccountSettingsScreen,
  ChannelSettings,
  MacroBoxSettings,
  ContactListSettings,
  MessengerSettings: MessengerSettingsOverview,
  ContactFilterSettings,
  SoundSettings,
  MentorSystemSettings,
  PrivacySettings,
  ChangePassword: ChangePasswordSettings,
  Subscriptions: SubscriptionsSettings,
  ChangeNickname: NicknameChangeSettings,
  DisplaySettings,
  ChannelListSettings,
  MurvelAccessSettings,
  MurvelTransferHistory,
  PicoraSettings,
};
