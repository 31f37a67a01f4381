/*
 * Decides from the ages of both members whether pictures can be sent, and holds the texts that
 * explain a refusal. getU16CameraState picks one of three states; the two refusing ones serve as
 * keys into u16Explanations, while 'normal' has no entry there.
 */
import { defineTexts } from '#core/i18n/define-texts.ts';
import type { MessageDescriptor } from '#core/i18n/message-descriptor.ts';

/** Members can only send pictures to each other if both are old enough. */
export type U16CameraState = 'sender-u16' | 'receiver-u16' | 'normal';

const texts = defineTexts({
  sender: {
    id: 'conversation.snackbar.camera-disabled-sender-u16.text',
    de: 'Bilder senden – Voraussetzungen nicht erfüllt',
    en: 'Image sending - requirements not met',
  },
  senderSubtext: {
    id: 'conversation.snackbar.camera-disabled-sender-u16.subtext',
    de: 'Du erfüllst noch nicht alle Voraussetzungen, um Bilder zu senden.',
    en: 'You do not meet all the requirements to be allowed to send photos.',
  },
  receiver: {
    id: 'conversation.snackbar.camera-disabled-receiver-u16.text',
    de: 'Bilder senden – Mitglied noch nicht alt genug',
    en: 'Image sending - member not old enough',
  },
  receiverSubtext: {
    id: 'conversation.snackbar.camera-disabled-receiver-u16.subtext',
    de: 'Das Mitglied muss mindestens 16 Jahre alt sein, um Bilder zu empfangen.',
    en: 'The recipient must be at least 16 years old to receive images.',
  },
});

interface Explanation {
  readonly text: MessageDescriptor;
  readonly subtext: MessageDescriptor;
}

/**
 * Excluding 'normal' makes the compiler demand an explanation for every refusing state, also for
 * one added to the union later.
 */
export const u16Explanations: Readonly<Record<Exclude<U16CameraState, 'normal'>, Explanation>> = {
  'sender-u16': { text: texts.sender, subtext: texts.senderSubtext },
  'receiver-u16': { text: texts.receiver, subtext: texts.receiverSubtext },
};

/**
 * An unknown age (null or undefined) doesn't count as under 16. 15 gives true, 16 gives false.
 */
const isUnder16 = (age: number | null | undefined) => typeof age === 'number' && age < 16;

export function getU16CameraState(
  ownAge: number | null | undefined,
  partnerAge: number | null | undefined,
): U16CameraState {
  // The member's own age goes first: if both are 15, the result is 'sender-u16'.
  if (isUnder16(ownAge)) return 'sender-u16';
  return isUnder16(partnerAge) ? 'receiver-u16' : 'normal';
}
