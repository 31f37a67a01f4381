import { uniqueBy } from '#core/foundation/lists.ts';
import type { Addressee } from './answer-button.tsx';

interface Whisper {
  readonly sender: Addressee;
  readonly receiver: readonly Addressee[];
}

/** Returns the members who receive a reply to a whisper: its sender and all other receivers. */
export const addresseesOf = ({ sender, receiver }: Whisper, ownId: string | undefined): readonly Addressee[] =>
  uniqueBy([sender, ...receiver], ({ id }) => id).filter(({ id }) => id !== ownId);
