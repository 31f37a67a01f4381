import { uniqueBy } from '#core/foundation/lists.ts';
import type { Addressee } from './answer-button.tsx';

interface Whisper {
  readonly sender: Addressee;
  readonly receiver: readonly Addressee[];
}

/** Whom an answer to a whisper goes to: everybody who heard it, and whoever whispered. */
export const addresseesOf = ({ sender, receiver }: Whisper, ownId: string | undefined): readonly Addressee[] =>
  uniqueBy([sender, ...receiver], ({ id }) => id).filter(({ id }) => id !== ownId);
