import { declareMessage } from '#core/i18n/message-descriptor.ts';
import type { germanTexts } from './de.ts';

/** A text of the settings' screens; the compiler knows which there are. */
export const settingsMessage = (id: keyof typeof germanTexts) => declareMessage({ id });
