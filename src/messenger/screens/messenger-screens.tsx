/*
 * Maps each messenger path to its component, title, analytics labels and split view behaviour.
 * `MessengerView` goes through this table to create one route per entry, so a screen is added here
 * and in `MessengerRoutes`, not in the view. The settings entries call `settingsScreen` once at
 * module load, which keeps their component types the same between renders; creating them while
 * rendering would remount the pages. The conversation and the starred messages are loaded late,
 * the other screens are imported directly.
 */
import type { ComponentType } from 'react';
import { AnalyticsCategory } from '#core/analytics/analytics-category.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import type { MessageDescriptor } from '#core/i18n/message-descriptor.ts';
import { screenTitles } from '#core/i18n/screen-titles.ts';
import { createLateComponent } from '#core/modules/late-component.tsx';
import { ScreenPlaceholder } from '#ui/feedback/screen-placeholder.tsx';
import { conversationListTexts } from '../overview/conversation-list-texts.ts';
import { MessengerOverview } from '../overview/messenger-overview.tsx';
import { ProfileVisitorsRoute, settingsScreen } from './feature-screens.tsx';
import { MentorSystemAboutRoute, MentorSystemRewardsRoute } from './mentor-system-routes.tsx';
import { MessengerArchive } from './messenger-archive.tsx';
import type { MessengerRoutes } from './messenger-router.ts';
import { MessengerSettingsHub } from './messenger-settings-hub.tsx';
import { NewConversation } from './new-conversation.tsx';

/**
 * An entry without `leaving` logs nothing when its icon is pressed, as with
 * `newConversationSettings`, which shows the same page as `contactListSettings` but has no event.
 * Leaving out `opensBeside` counts as false, so only the conversation and the two mentor system
 * screens can open next to the list.
 */
interface MessengerScreen {
  /**
   * A descriptor, not a finished text, because this table is built once and the view formats the
   * title when it renders. Only the conversation has none.
   */
  readonly title?: MessageDescriptor;
  /** Reported to analytics when the screen is closed by the title bar's icon. */
  readonly leaving?: readonly [category: string, label: string];
  /**
   * Gets no props from the route. Screens with parameters read them from the router, as the mentor
   * system routes do with `tab`.
   */
  readonly Screen: ComponentType;
  /** True if the screen opens next to the list in wide windows. */
  readonly opensBeside?: boolean;
}

export const messengerTexts = defineTexts({ title: { id: 'MESSENGER_TITLE', de: 'Messenger', en: 'Messenger' } });

/**
 * Analytics labels shared by several entries below, so changing one changes what all of them
 * report. The overview, the new conversation and the profile visitors use labels of their own.
 */
const close = 'Titlebar_Close';
const back = 'Titlebar_BackButton';

/**
 * Exported because the view preloads it. The table has to use this same component, otherwise the
 * preloading wouldn't help the screen that is shown.
 */
export const Conversation = createLateComponent(
  async () => (await import('../conversation/conversation.tsx')).Conversation,
  ScreenPlaceholder,
);

/** All screens of the messenger. */
export const messengerScreens: Readonly<Record<keyof MessengerRoutes, MessengerScreen>> = {
  overview: {
    title: messengerTexts.title,
    leaving: [AnalyticsCategory.MessengerConversationOverview, 'Titlebar_CloseMessenger'],
    Screen: MessengerOverview,
  },
  archive: {
    title: conversationListTexts.archive,
    leaving: [AnalyticsCategory.MessengerConversationArchive, back],
    Screen: MessengerArchive,
  },
  newConversation: {
    title: conversationListTexts.newMessage,
    leaving: ['Contacts_Titlebar', 'BackButton_Clicked'],
    Screen: NewConversation,
  },
  newConversationSettings: {
    title: screenTitles.contactListSettingsTitle,
    Screen: settingsScreen('ContactListSettings'),
  },
  starredMessages: {
    title: conversationListTexts.starred,
    leaving: [AnalyticsCategory.MessengerMarkedMessages, back],
    Screen: createLateComponent(
      async () => (await import('./starred/starred-messages.tsx')).StarredMessages,
      ScreenPlaceholder,
    ),
  },
  conversation: { Screen: Conversation, opensBeside: true },
  profileVisitors: {
    title: screenTitles.profileVisitorsTitle,
    leaving: ['Visitors_Titlebar', 'Close'],
    Screen: ProfileVisitorsRoute,
  },
  settings: {
    title: screenTitles.settingsTitle,
    leaving: ['Settings_Overview', close],
    Screen: MessengerSettingsHub,
  },
  contactListSettings: {
    title: screenTitles.contactListSettingsTitle,
    leaving: ['Contacts_Settings', back],
    Screen: settingsScreen('ContactListSettings'),
  },
  soundSettings: {
    title: screenTitles.soundSettingsTitle,
    leaving: ['Settings_Sounds', back],
    Screen: settingsScreen('SoundSettings'),
  },
  messengerSettings: {
    title: screenTitles.messengerSettingsTitle,
    leaving: ['Settings_Messenger', back],
    Screen: settingsScreen('MessengerSettings'),
  },
  contactFilterSettings: {
    title: screenTitles.contactFilterSettingsTitle,
    leaving: ['Settings_ContactFilter', close],
    Screen: settingsScreen('ContactFilterSettings'),
  },
  privacySettings: {
    title: screenTitles.privacySettingsTitle,
    leaving: ['Settings_Privacy', close],
    Screen: settingsScreen('PrivacySettings'),
  },
  mentorSystemSettings: {
    title: screenTitles.mentorSystemSettingsTitle,
    leaving: ['Settings_MentorSystem', close],
    Screen: settingsScreen('MentorSystemSettings'),
  },
  credits: {
    title: screenTitles.creditsTitle,
    leaving: ['Settings_Credits', close],
    Screen: settingsScreen('Credits'),
  },
  'mentorsystem-rewards': {
    title: screenTitles.mentorSystemRewardsTitle,
    Screen: MentorSystemRewardsRoute,
    opensBeside: true,
  },
  'mentorsystem-about': {
    title: screenTitles.mentorSystemAboutTitle,
    Screen: MentorSystemAboutRoute,
    opensBeside: true,
  },
};
