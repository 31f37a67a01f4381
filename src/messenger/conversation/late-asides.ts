/*
 * Provides seven components that are loaded later, all from one module, and a function that
 * preloads them together.
 */
import { createLateComponent } from '#core/modules/late-component.tsx';

/**
 * A dynamic import evaluates its module once, so the seven loaders that call this share one module
 * instance.
 */
const load = async () => (await import('./asides.ts')).asides;

export const CommunicationRequestBox = createLateComponent(async () => (await load()).CommunicationRequestBox);
export const ConversationSuggestions = createLateComponent(async () => (await load()).ConversationSuggestions);
export const FriendRecommendationCard = createLateComponent(async () => (await load()).FriendRecommendationCard);
export const IgnorePanel = createLateComponent(async () => (await load()).IgnorePanel);
export const MentorSystemHint = createLateComponent(async () => (await load()).MentorSystemHint);
export const ReceivedFriendRequestCard = createLateComponent(async () => (await load()).ReceivedFriendRequestCard);
export const SystemMessageCard = createLateComponent(async () => (await load()).SystemMessageCard);

/**
 * A new late component has to be added here as well, or preloadAsides will not preload it.
 */
const all = [
  CommunicationRequestBox,
  ConversationSuggestions,
  FriendRecommendationCard,
  IgnorePanel,
  MentorSystemHint,
  ReceivedFriendRequestCard,
  SystemMessageCard,
];

/** Loads these components while the page is idle, so that nothing shifts when a conversation opens. */
export function preloadAsides(): void {
  for (const aside of all) aside.preload();
}
