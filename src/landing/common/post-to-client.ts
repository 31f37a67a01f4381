import type { LandingPageMessage } from '#shared/landing-frame-message.ts';

/**
 * Sends a message to the client that shows this page in its frame. Restricted to the same origin, because messages may
 * contain passwords.
 */
export function postToClient(message: LandingPageMessage) {
  (window.top ?? window).postMessage(message, location.origin);
}
