import type { LandingPageMessage } from '#shared/landing-frame-message.ts';

/** Tells the client something; it is shown the page in its frame. No other origin may read along: there are passwords in it. */
export function postToClient(message: LandingPageMessage) {
  (window.top ?? window).postMessage(message, location.origin);
}
