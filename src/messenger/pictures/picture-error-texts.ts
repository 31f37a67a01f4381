/*
 * Maps each reason for refusing a picture to a headline and, where there is one, an explanation.
 * The record type makes the compiler ask for an entry when a new reason joins the generated type.
 * INTERNAL doubles as the fallback when the image service finds no entry for a reason.
 */
import type { ImageUploadErrorType } from '#connection/schema.generated.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import type { MessageDescriptor } from '#core/i18n/message-descriptor.ts';
import { sendErrorTexts } from '../sending/send-error-texts.ts';

/**
 * Only the English text has a placeholder, so the nickname must be supplied when formatting even
 * though the German one ignores it.
 */
const texts = defineTexts({
  notTalkedEnough: {
    id: 'SNACKBAR_SNAP_ERROR_BLOCKED_HAGGED',
    de: 'Bitte unterhalte dich noch eine Weile mit dem Mitglied bevor du Bilder schickst.',
    en: 'You should talk some more with {nickname} to be able to send them snaps.',
  },
});

interface UploadRefusal {
  readonly text: MessageDescriptor;
  /** If undefined, the member is only asked to try again. */
  readonly subtext?: MessageDescriptor;
}

const { picturesNot, picturesNotYet } = sendErrorTexts;

/** The messages for pictures refused by the service. */
export const uploadRefusals: Readonly<Record<ImageUploadErrorType, UploadRefusal>> = {
  BLOCKED_HAGGED: { text: picturesNotYet, subtext: texts.notTalkedEnough },
  BLOCKED_PING_PONG_DEPTH: { text: picturesNotYet, subtext: sendErrorTexts.picturesPingPong },
  SNAPS_NOT_ALLOWED: { text: picturesNotYet, subtext: sendErrorTexts.picturesNotAllowed },
  BLOCKED: { text: picturesNot, subtext: sendErrorTexts.picturesBlocked },
  SNAP_SERVER_UNAVAILABLE: { text: picturesNot, subtext: sendErrorTexts.picturesUnavailable },
  INTERNAL: { text: picturesNot },
};
