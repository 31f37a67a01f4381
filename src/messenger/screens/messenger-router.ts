/*
 * Creates the router of the messenger view from a map of paths to parameters, which types both
 * navigation and the reading of parameters. `messengerScreens` is a record over the same keys, so
 * a path added here doesn't compile until it has a screen there.
 */
import { createViewRouter } from '#shell/views/view-router.tsx';
import type { ConversationParams } from '../messenger-route-view-state.ts';
import { messengerViewId } from '../service-ids.ts';

interface MentorScreenParams {
  /** The index of the tab, starting at 0. */
  readonly tab?: number;
}

/** The messenger's screens with their parameters. */
export interface MessengerRoutes {
  /**
   * Undefined stands for a screen without parameters.
   */
  overview: undefined;
  archive: undefined;
  newConversation: undefined;
  newConversationSettings: undefined;
  starredMessages: undefined;
  conversation: ConversationParams;
  profileVisitors: undefined;
  settings: undefined;
  contactListSettings: undefined;
  soundSettings: undefined;
  messengerSettings: undefined;
  contactFilterSettings: undefined;
  privacySettings: undefined;
  mentorSystemSettings: undefined;
  credits: undefined;
  'mentorsystem-rewards': MentorScreenParams;
  'mentorsystem-about': MentorScreenParams;
}

export const messengerNavigation = createViewRouter<MessengerRoutes>(messengerViewId);
