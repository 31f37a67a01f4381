import type { ComponentType } from 'react';
import type { MessageDescriptor } from '#core/i18n/message-descriptor.ts';
import { createLateComponent } from '#core/modules/late-component.tsx';
import { LoadingScreen } from '#ui/feedback/loading-screen.tsx';
import type { NavIconStyle } from '#ui/router/route-config.ts';
import { MentorSystemSettings } from './mentor-system/mentor-system-settings.tsx';
import { SettingsOverview } from './overview/settings-overview.tsx';
import type { SettingsPath } from './settings-router.ts';
import {
  accountSettingsTitle,
  channelListSettingsTitle,
  channelSettingsTitle,
  contactFilterSettingsTitle,
  contactListSettingsTitle,
  creditsTitle,
  displaySettingsTitle,
  macroBoxSettingsTitle,
  mentorSystemSettingsTitle,
  messengerSettingsTitle,
  privacySettingsTitle,
  settingsTitle,
  soundSettingsTitle,
  subscriptionsSettingsTitle,
} from './texts/titles.ts';

interface SettingsScreen {
  readonly title?: MessageDescriptor | string;
  readonly navIconStyle?: NavIconStyle;
  /** What leaving by the title bar's icon is reported as. */
  readonly leaving?: readonly [category: string, action: string];
  /** Nothing while the screen is still to come. */
  readonly Screen?: ComponentType;
}

const Overview = () => <SettingsOverview shouldShowChannelSetting shouldShowAccountSettings />;

const DisplaySettings = createLateComponent(
  async () => (await import('./display/display-settings.tsx')).DisplaySettings,
  LoadingScreen,
);

const close = 'Titlebar_Close';
const back = 'Titlebar_BackButton';

/** The overview and all that opens from it. What is reported is counted under these very names. */
export const settingsScreens: Readonly<Record<SettingsPath, SettingsScreen>> = {
  Overview: { title: settingsTitle, leaving: ['Settings_Overview', close], Screen: Overview },
  AccountSettings: { title: accountSettingsTitle, leaving: ['Settings_AccountAndSecurity', close] },
  Credits: { title: creditsTitle, leaving: ['Settings_Credits', close] },
  ChannelSettings: { title: channelSettingsTitle, leaving: ['Settings_Channelsettings', close] },
  ChannelSettingsOpenedByChannel: {
    title: channelSettingsTitle,
    navIconStyle: 'back',
    leaving: ['Settings_Channelsettings', close],
  },
  MacroBoxSettings: { title: macroBoxSettingsTitle, leaving: ['Settings_MacroBxoSettings', back] },
  ContactListSettings: { title: contactListSettingsTitle, leaving: ['Contacts_Settings', back] },
  MessengerSettings: { title: messengerSettingsTitle, leaving: ['Messenger_Settings', back] },
  ContactFilterSettings: { title: contactFilterSettingsTitle, leaving: ['Settings_ContactFilter', close] },
  SoundSettings: { title: soundSettingsTitle, leaving: ['Settings_Sounds', close] },
  MentorSystemSettings: {
    title: mentorSystemSettingsTitle,
    leaving: ['Settings_MentorSystem', close],
    Screen: MentorSystemSettings,
  },
  PrivacySettings: { title: privacySettingsTitle, leaving: ['Settings_Privacy', close] },
  ChangePassword: {},
  Subscriptions: { title: subscriptionsSettingsTitle },
  ChangeNickname: {},
  DisplaySettings: { title: displaySettingsTitle, Screen: DisplaySettings },
  ChannelListSettings: { title: channelListSettingsTitle, leaving: ['ChannelList_Settings', back] },
  MurvelAccessSettings: {},
  MurvelTransferHistory: {},
  PicoraSettings: { title: 'Picora' },
};
