/*
 * Gathers the balance components as fields of one class, so that the container can hand them out
 * under one id.
 */
import { CurrentUserMurvelDisplay } from './current-user-murvel-display.tsx';
import { MurvelDisplay, MurvelSubscription } from './murvel-display.tsx';

/** Provides the balance components to other features. */
export class MurvelDisplayComponents {
  readonly CurrentUserMurvelDisplay = CurrentUserMurvelDisplay;
  readonly MurvelDisplay = MurvelDisplay;
  readonly MurvelSubscription = MurvelSubscription;
}
