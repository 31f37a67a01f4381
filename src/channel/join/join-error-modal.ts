/*
 * Shows the member a text overlay after a failed join and, if asked, leads them to the channel
 * list. `showJoinErrorModal` picks the button label, waits until the overlay is closed and then
 * hands over to `showOtherChannels`, which callers can also use without a message. Nothing is kept
 * between calls.
 */
import { currentPress } from '#core/environment/press.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import type { I18n } from '#core/i18n/i18n.ts';
import type { OverlayService } from '#shell/overlays/overlay-service.ts';
import type { ViewService } from '#shell/views/view-service.ts';
import { channelListViewId } from '../service-ids.ts';

const texts = defineTexts({
  networkHeadline: { id: 'NETWORK_ERRORS_HEADLINE', de: 'Netzwerkprobleme', en: 'Network issues' },
  networkMessage: {
    id: 'NETWORK_ERRORS_MESSAGE',
    de: 'Bitte überprüfe deine Verbindung und versuche es nochmal.',
    en: 'Please check your connection and try again.',
  },
  chooseAnother: {
    id: 'CANNOT_JOIN_BUTTON_CHANNELLIST',
    de: 'Wähle einen anderen Channel',
    en: 'Choose another channel',
  },
  okay: { id: 'CANNOT_JOIN_BUTTON', de: 'Okay', en: 'Okay' },
});

export interface JoinErrorMessage {
  readonly headline: string;
  readonly text: string;
}

interface Services {
  readonly i18n: I18n;
  readonly overlays: OverlayService;
  readonly views: ViewService;
}

/** Explains why a join failed. With `redirect`, the button opens the channel list. */
export async function showJoinErrorModal(
  { i18n, overlays, views }: Services,
  message: JoinErrorMessage,
  redirect: boolean,
): Promise<void> {
  // A refused join by name sets `redirectOnFail`, so its button offers another channel. A join by
  // ID without that option gets "Okay" and stays where it is.
  const buttonText = i18n.format(redirect ? texts.chooseAnother : texts.okay);
  // Without this wait, `showOtherChannels` would close the message at once, because it closes all
  // overlays.
  await overlays.showTextOverlay({ ...message, buttonText }).onClosed;
  if (redirect) showOtherChannels({ overlays, views });
}

/** Opens the channel list and closes the overlay in which the member wanted to join. */
export function showOtherChannels({ overlays, views }: Pick<Services, 'overlays' | 'views'>): void {
  currentPress().answer(() => views.openView(channelListViewId));
  overlays.closeAllOverlays();
}

/**
 * Formats the texts on each call, with the `i18n` passed in.
 */
export const networkErrorMessage = (i18n: I18n): JoinErrorMessage => ({
  headline: i18n.format(texts.networkHeadline),
  text: i18n.format(texts.networkMessage),
});
