import type { ComponentType } from 'react';
import type { MessageFormatProvider } from '#core/i18n/message-format-provider.ts';
import { drawsNothing } from '#core/modules/draws-nothing.ts';
import { $MessageFormatProvider } from '#core/service-ids.ts';
import type { MurvelDisplayProps } from '../service-ids.ts';
import { CurrentUserMurvelDisplay } from './current-user-murvel-display.tsx';
import { murvelDisplayTexts } from './murvel-display-texts.ts';

/** Lends the balance to the other features. */
export class MurvelDisplayComponents {
  static readonly inject = [$MessageFormatProvider] as const;

  readonly CurrentUserMurvelDisplay = CurrentUserMurvelDisplay;
  /** How many Murvel somebody else has. */
  readonly MurvelDisplay: ComponentType<MurvelDisplayProps> = drawsNothing;
  /** Keeps another member's amount current while it is shown. */
  readonly MurvelSubscription: ComponentType<{ readonly id: string }> = drawsNothing;

  constructor(formats: MessageFormatProvider) {
    formats.registerFormatProvider(murvelDisplayTexts);
  }
}
