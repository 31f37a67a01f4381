/*
 * Maps each settings path to its screen, its title and the event for leaving it. The table is a
 * `Record` over the paths, so the type asks for an entry for each of them, the overview included.
 * Apart from the overview, the screens are late components, which keeps their code out of this
 * module. The entries hold data only; drawing the title bar and reporting the event are left to
 * the code that reads them.
 */
import type { ComponentType } from 'react';
import type { MessageDescriptor } from '#core/i18n/message-descriptor.ts';
import { screenTitles } from '#core/i18n/screen-titles.ts';
import type { NavBarConfig } from '#ui/router/route-config.ts';
import { LateCredits, latePage } from './late-pages.ts';
import { SettingsOverview } from './overview/settings-overview.tsx';
import type { SettingsPath } from './settings-router.ts';
import { settingsTexts } from './shared/settings-texts.ts';

/**
 * Takes the two title bar options from the router's own type, so that they can't drift apart from
 * it.
 */
interface SettingsScreen extends Pick<NavBarConfig, 'navIconStyle' | 'hideTitleBar'> {
  /**
   * Either a message to be translated or a text that is shown as it is. Some pages with a hidden
   * title bar leave it out.
   */
  readonly title?: MessageDescriptor | string;
  /** What leaving by the title bar's icon is reported as. */
  readonly leaving?: readonly [category: string, action: string];
  /**
   * Gets no props, so whatever a screen needs has to be set beforehand, as `Overview` does.
   */
  readonly Screen: ComponentType;
}

/**
 * Sets the two flags that the overview needs here. It is defined once at module level, because a
 * component created anew on each render would be remounted and lose its state.
 */
const Overview = () => <SettingsOverview shouldShowChannelSetting shouldShowAccountSettings />;

const close = 'Titlebar_Close';
const back = 'Titlebar_BackButton';

/**
 * Spread into both channel entries. The one opened by a channel adds only the 'back' icon, so both
 * report the same event.
 */
const channelSettings: SettingsScreen = {
  title: settingsTexts.channelSettingsTitle,
  leaving: ['Settings_Channelsettings', close],
  Screen: latePage('ChannelSettings'),
};

/** The overview and all that opens from it. What is reported is counted under these very names. */
export const settingsScreens: Readonly<Record<SettingsPath, SettingsScreen>> = {
  Overview: { title: screenTitles.settingsTitle, leaving: ['Settings_Overview', close], Screen: Overview },
  AccountSettings: {
    title: screenTitles.accountSettingsTitle,
    leaving: ['Settings_AccountAndSecurity', close],
    Screen: latePage('AccountSettings'),
  },
  Credits: { title: screenTitles.creditsTitle, leaving: ['Settings_Credits', close], Screen: LateCredits },
  ChannelSettings: { ...channelSettings },
  ChannelSettingsOpenedByChannel: { ...channelSettings, navIconStyle: 'back' },
  MacroBoxSettings: {
    title: screenTitles.macroBoxSettingsTitle,
    leaving: ['Settings_MacroBxoSettings', back],
    Screen: latePage('MacroBoxSettings'),
  },
  ContactListSettings: {
    title: screenTitles.contactListSettingsTitle,
    leaving: ['Contacts_Settings', back],
    Screen: latePage('ContactListSettings'),
  },
  MessengerSettings: {
    title: screenTitles.messengerSettingsTitle,
    leaving: ['Messenger_Settings', back],
    Screen: latePage('MessengerSettings'),
  },
  ContactFilterSettings: {
    title: screenTitles.contactFilterSettingsTitle,
    leaving: ['Settings_ContactFilter', close],
    Screen: latePage('ContactFilterSettings'),
  },
  SoundSettings: {
    title: screenTitles.soundSettingsTitle,
    leaving: ['Settings_Sounds', close],
    Screen: latePage('SoundSettings'),
  },
  MentorSystemSettings: {
    title: screenTitles.mentorSystemSettingsTitle,
    leaving: ['Settings_MentorSystem', close],
    Screen: latePage('MentorSystemSettings'),
  },
  PrivacySettings: {
    title: screenTitles.privacySettingsTitle,
    leaving: ['Settings_Privacy', close],
    Screen: latePage('PrivacySettings'),
  },
  ChangePassword: { hideTitleBar: true, Screen: latePage('ChangePassword') },
  Subscriptions: {
    title: screenTitles.subscriptionsSettingsTitle,
    hideTitleBar: true,
    Screen: latePage('Subscriptions'),
  },
  ChangeNickname: { hideTitleBar: true, Screen: latePage('ChangeNickname') },
  DisplaySettings: { title: screenTitles.displaySettingsTitle, Screen: latePage('DisplaySettings') },
  ChannelListSettings: {
    title: screenTitles.channelListSettingsTitle,
    leaving: ['ChannelList_Settings', back],
    Screen: latePage('ChannelListSettings'),
  },
  MurvelAccessSettings: { hideTitleBar: true, Screen: latePage('MurvelAccessSettings') },
  MurvelTransferHistory: { hideTitleBar: true, Screen: latePage('MurvelTransferHistory') },
  PicoraSettings: { title: 'Picora', Screen: latePage('PicoraSettings') },
};
