import type { ReactElement } from 'react';
import type { Mv3Container } from '#core/container/mv3-container.ts';
import { EventEmitter } from '#core/foundation/event-emitter.ts';
import type { I18n } from '#core/i18n/i18n.ts';
import { declareMessage } from '#core/i18n/message-descriptor.ts';
import { createFormatProvider, type MessageFormatProvider } from '#core/i18n/message-format-provider.ts';
import { $I18n, $MessageFormatProvider } from '#core/service-ids.ts';
import errorPicture from '#ui/pictures/error.svg';
import { $SnackbarService } from '#ui/service-ids.ts';

type LazyText = string | (() => string);

/** A message that stands at the bottom of the screen for some seconds. */
export interface SnackbarData {
  /** Requests of the same type in a row are shown as one. */
  readonly type: string;
  readonly text: LazyText;
  readonly subtext?: LazyText | ReactElement;
  /** A picture's address, or an element. */
  readonly adornment?: string | ReactElement;
  readonly button?: { readonly text: LazyText | ReactElement; readonly onPress?: () => void };
}

const texts = createFormatProvider({
  de: {
    SNACKBAR_GENERIC_ERROR_TEXT: 'Ups - da ist wohl etwas schief gelaufen.',
    SNACKBAR_GENERIC_ERROR_SUBTEXT: 'Versuche es einfach nochmal!',
  },
  en: {
    SNACKBAR_GENERIC_ERROR_TEXT: 'Oops - something went wrong.',
    SNACKBAR_GENERIC_ERROR_SUBTEXT: 'Just try it again!',
  },
});
const errorText = declareMessage({ id: 'SNACKBAR_GENERIC_ERROR_TEXT' });
const errorSubtext = declareMessage({ id: 'SNACKBAR_GENERIC_ERROR_SUBTEXT' });

/** Lets services tell the member something. Components have hooks for it. */
export class SnackbarService {
  static readonly inject = [$MessageFormatProvider, $I18n] as const;

  private readonly snackbarEmitter = new EventEmitter<[SnackbarData]>();
  readonly onSnackbar = this.snackbarEmitter.asEvent();

  constructor(
    formats: MessageFormatProvider,
    private readonly i18n: I18n,
  ) {
    formats.registerFormatProvider(texts);
  }

  showSnackbar(data: SnackbarData): void {
    this.snackbarEmitter.emit(data);
  }

  /** A field that is given takes the place of the default, also when it is undefined. */
  showErrorSnackbarWithDefaults(fields: Partial<SnackbarData>): void {
    this.showSnackbar({
      type: 'genericError',
      text: this.i18n.format(errorText),
      subtext: this.i18n.format(errorSubtext),
      adornment: errorPicture,
      ...fields,
    });
  }

  /** Without a subtext only the title is shown. */
  showGenericError(subtext?: SnackbarData['subtext']): void {
    this.showErrorSnackbarWithDefaults({ subtext });
  }
}

export function registerSnackbarService({ globalScope }: Mv3Container): void {
  globalScope.bind($SnackbarService).toSingleton(SnackbarService);
}
