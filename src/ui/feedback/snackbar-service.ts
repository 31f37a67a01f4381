import type { ReactElement } from 'react';
import { type CallError, type DomainError, UnansweredError } from '#connection/client/call-errors.ts';
import type { Mv3Container } from '#core/container/mv3-container.ts';
import { EventEmitter } from '#core/foundation/event-emitter.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import type { I18n } from '#core/i18n/i18n.ts';
import { $I18n } from '#core/service-ids.ts';
import errorPicture from '#ui/pictures/error.svg';
import { $SnackbarService } from '#ui/service-ids.ts';

type LazyText = string | (() => string);

/** A message that stands at the bottom of the screen for some seconds. */
export interface SnackbarData {
  /** What it is about. Of the same message in a row only one is shown. */
  readonly type: string;
  readonly text: LazyText;
  readonly subtext?: LazyText | ReactElement;
  /** A picture's address, or an element. */
  readonly adornment?: string | ReactElement;
  readonly button?: { readonly text: LazyText | ReactElement; readonly onPress?: () => void };
}

/** Closes a snackbar that stays until then. */
export interface SnackbarHandle {
  close(): void;
}

const genericError = defineTexts({
  text: {
    id: 'SNACKBAR_GENERIC_ERROR_TEXT',
    de: 'Ups - da ist wohl etwas schief gelaufen.',
    en: 'Oops - something went wrong.',
  },
  subtext: { id: 'SNACKBAR_GENERIC_ERROR_SUBTEXT', de: 'Versuche es einfach nochmal!', en: 'Just try it again!' },
});

const unanswered = defineTexts({
  text: { id: 'snackbar.unanswered.text', de: 'Keine Antwort vom Server.', en: 'No answer from the server.' },
  subtext: {
    id: 'snackbar.unanswered.subtext',
    de: 'Ob es geklappt hat, ist noch nicht bekannt.',
    en: "It isn't known yet whether it worked.",
  },
});

/** Lets services tell the member something. Components have hooks for it. */
export class SnackbarService {
  static readonly inject = [$I18n] as const;

  private readonly snackbarEmitter = new EventEmitter<[SnackbarData, keepHandle?: (handle: SnackbarHandle) => void]>();
  /** A snackbar whose handle somebody keeps stays until that one closes it. */
  readonly onSnackbar = this.snackbarEmitter.asEvent();

  constructor(private readonly i18n: I18n) {}

  showSnackbar(data: SnackbarData): void {
    this.snackbarEmitter.emit(data);
  }

  /** For what goes on for a while, such as an upload. Another one of its type takes its place. */
  showLastingSnackbar(data: SnackbarData): SnackbarHandle {
    const handles: SnackbarHandle[] = [];
    this.snackbarEmitter.emit(data, handle => handles.push(handle));
    return {
      close: () => {
        for (const handle of handles) handle.close();
      },
    };
  }

  /** A field that is given takes the place of the default, also when it is undefined. */
  showErrorSnackbarWithDefaults(fields: Partial<SnackbarData>): void {
    this.showSnackbar({
      type: 'genericError',
      text: this.i18n.format(genericError.text),
      subtext: this.i18n.format(genericError.subtext),
      adornment: errorPicture,
      ...fields,
    });
  }

  /** Without a subtext only the title is shown. */
  showGenericError(subtext?: SnackbarData['subtext']): void {
    this.showErrorSnackbarWithDefaults({ subtext });
  }

  /**
   * For a change that must not be sent twice, such as a gift or a vote: says so if it isn't known whether it was
   * carried out, instead of inviting the member to try again.
   */
  showChangeError(error: CallError | DomainError<unknown>): void {
    if (error.kind !== 'NetworkError' || !(error.error instanceof UnansweredError)) {
      this.showErrorSnackbarWithDefaults({});
      return;
    }
    const { text, subtext } = unanswered;
    this.showErrorSnackbarWithDefaults({
      type: 'unanswered',
      text: this.i18n.format(text),
      subtext: this.i18n.format(subtext),
    });
  }
}

export function registerSnackbarService({ globalScope }: Mv3Container): void {
  globalScope.bind($SnackbarService).toSingleton(SnackbarService);
}
