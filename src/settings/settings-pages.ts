/*
 * Describes the settings' own pages as data, from which the main view makes its routes and the
 * overview gets its rows. settings-components.tsx imports this list dynamically and puts the
 * features' pages after it. Most screens are imported statically here, so loading the list loads
 * them too. Each `path` must be unique: it serves as the React key of the route, and the lookup of
 * a single page takes the first match. The overview has no entry, because the main view adds its
 * route by hand.
 */
import { useService } from '#core/container/container-context.ts';
import { newAppMurvelTransferFlag } from '#core/feature-flags/flags.ts';
import { screenTitles } from '#core/i18n/screen-titles.ts';
import { createLateComponent } from '#core/modules/late-component.tsx';
import { $FeatureService } from '#core/service-ids.ts';
import { ScreenPlaceholder } from '#ui/feedback/screen-placeholder.tsx';
import { IconShow, IconUser } from '#ui/icons/icons.ts';
import { IconChannel, IconChannels, IconContacts, IconMessage } from '#ui/icons/navigation-icons.ts';
import { IconMentorSystem, IconSafe, IconSilent, IconSound, IconTheme } from '#ui/icons/settings-icons.ts';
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
import { useActiveMentorStatus } from './mentor-system/use-active-mentor-status.ts';
import { MessengerSettingsOverview } from './messenger/messenger-settings.tsx';
import { overviewTexts } from './overview/overview-texts.ts';
import { PrivacySettings } from './privacy/privacy-settings.tsx';
import type { SettingsPage } from './settings-page.ts';
import { settingsTexts } from './shared/settings-texts.ts';
import { SoundSettings } from './sounds/sound-settings.tsx';

/**
 * The action reported when a page is left by the title bar's icon. Each entry names its action
 * itself; it isn't derived from `navIconStyle`. The channel settings opened by a channel, for
 * example, have the 'back' style and still report 'Titlebar_Close'.
 */
const close = 'Titlebar_Close';
/**
 * Used by the pages for the channel list, messenger, contact list and macro box. Changing the text
 * would split their counts in analytics, just as renaming an event would.
 */
const back = 'Titlebar_BackButton';

/**
 * Shared by the two channel entries, so that title, event and screen stay the same for both. They
 * differ in their path, and only one has a link while only the other sets the icon style. `as
 * const` is needed for `leaving`: without it the type would be an array of strings, which doesn't
 * fit the pair that `SettingsPage` asks for.
 */
const channelSettings = {
  title: settingsTexts.channelSettingsTitle,
  leaving: ['Settings_Channelsettings', close],
  Screen: ChannelSettings,
} as const;

/**
 * The settings' own pages, in the order of the overview. Don't rename the events: analytics counts them by these names.
 * Features add their pages with `$LoadSettingsPage`.
 */
export const settingsPages: readonly SettingsPage[] = [
  {
    path: 'AccountSettings',
    title: screenTitles.accountSettingsTitle,
    leaving: ['Settings_AccountAndSecurity', close],
    Screen: AccountSettingsScreen,
    link: {
      group: 'general',
      icon: IconUser,
      title: screenTitles.accountSettingsTitle,
      event: 'AccountAndSecurity_Clicked',
      isHiddenInOtherFeatures: true,
    },
  },
  {
    path: 'ContactFilterSettings',
    title: screenTitles.contactFilterSettingsTitle,
    leaving: ['Settings_ContactFilter', close],
    Screen: ContactFilterSettings,
    link: {
      group: 'general',
      icon: IconSilent,
      title: screenTitles.contactFilterSettingsTitle,
      event: 'ContactFilter_Clicked',
    },
  },
  {
    path: 'PrivacySettings',
    title: screenTitles.privacySettingsTitle,
    leaving: ['Settings_Privacy', close],
    Screen: PrivacySettings,
    link: { group: 'general', icon: IconShow, title: screenTitles.privacySettingsTitle, event: 'Privacy_Clicked' },
  },
  {
    path: 'SoundSettings',
    title: screenTitles.soundSettingsTitle,
    leaving: ['Settings_Sounds', close],
    Screen: SoundSettings,
    link: { group: 'general', icon: IconSound, title: screenTitles.soundSettingsTitle, event: 'Sounds_Clicked' },
  },
  {
    path: 'DisplaySettings',
    title: screenTitles.displaySettingsTitle,
    Screen: DisplaySettings,
    link: { group: 'general', icon: IconTheme, title: screenTitles.displaySettingsTitle, event: 'Display_Clicked' },
  },
  {
    path: 'ChannelListSettings',
    title: screenTitles.channelListSettingsTitle,
    leaving: ['ChannelList_Settings', back],
    Screen: ChannelListSettings,
    link: {
      group: 'sections',
      icon: IconChannels,
      title: overviewTexts.channelList,
      event: 'ChannelListSettings_Clicked',
      isHiddenInOtherFeatures: true,
    },
  },
  {
    ...channelSettings,
    path: 'ChannelSettings',
    link: {
      group: 'sections',
      icon: IconChannel,
      title: overviewTexts.channel,
      event: 'Channelsettings_Clicked',
      isHiddenInOtherFeatures: true,
    },
  },
  { ...channelSettings, path: 'ChannelSettingsOpenedByChannel', navIconStyle: 'back' },
  {
    path: 'MessengerSettings',
    title: screenTitles.messengerSettingsTitle,
    leaving: ['Messenger_Settings', back],
    Screen: MessengerSettingsOverview,
    link: {
      group: 'sections',
      icon: IconMessage,
      title: screenTitles.messengerSettingsTitle,
      event: 'Messenger_Clicked',
    },
  },
  {
    path: 'ContactListSettings',
    title: screenTitles.contactListSettingsTitle,
    leaving: ['Contacts_Settings', back],
    Screen: ContactListSettings,
    link: {
      group: 'sections',
      icon: IconContacts,
      title: overviewTexts.contactList,
      event: 'Contactsettings_Clicked',
    },
  },
  {
    path: 'MentorSystemSettings',
    title: screenTitles.mentorSystemSettingsTitle,
    leaving: ['Settings_MentorSystem', close],
    Screen: MentorSystemSettings,
    link: {
      group: 'sections',
      icon: IconMentorSystem,
      title: screenTitles.mentorSystemSettingsTitle,
      event: 'MentorSystemSettings_Clicked',
      // Calls a hook, so it has to run while a component renders, and in the same order each time.
      // Only `undefined` hides the row; any other status shows it. The route isn't affected,
      // because the main view draws every page in the list without asking `useIsShown`.
      useIsShown: () => useActiveMentorStatus() !== undefined,
    },
  },
  {
    path: 'MurvelAccessSettings',
    hideTitleBar: true,
    Screen: MurvelAccessSettings,
    link: {
      group: 'sections',
      icon: IconSafe,
      title: overviewTexts.murvelAccess,
      event: 'MurvelAccess_Clicked',
      // Follows the same rules as the mentor row, since `useService` is a hook too. The row
      // depends on one feature flag. With the flag off the row is hidden, but the page keeps its
      // route and can still be opened by its path.
      useIsShown: () => useService($FeatureService).hasSomeFlagsEnabled([newAppMurvelTransferFlag]),
    },
  },
  {
    path: 'Credits',
    title: screenTitles.creditsTitle,
    leaving: ['Settings_Credits', close],
    // Loaded separately, because the page is long and rarely opened.
    Screen: createLateComponent(async () => (await import('./credits/credits.tsx')).Credits, ScreenPlaceholder),
  },
  {
    path: 'MacroBoxSettings',
    title: screenTitles.macroBoxSettingsTitle,
    leaving: ['Settings_MacroBxoSettings', back],
    Screen: MacroBoxSettings,
  },
  { path: 'ChangePassword', hideTitleBar: true, Screen: ChangePasswordSettings },
  {
    path: 'Subscriptions',
    title: screenTitles.subscriptionsSettingsTitle,
    hideTitleBar: true,
    Screen: SubscriptionsSettings,
  },
  { path: 'ChangeNickname', hideTitleBar: true, Screen: NicknameChangeSettings },
  { path: 'MurvelTransferHistory', hideTitleBar: true, Screen: MurvelTransferHistory },
];
