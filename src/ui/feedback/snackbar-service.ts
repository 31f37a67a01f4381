import type { ReactElement } from 'react';
import { type CallError, type DomainError, isUnanswered } from '#connection/client/call-errors.ts';
import type { Mv3Container } from '#core/container/mv3-container.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { type Event, EventEmitter } from '#core/foundation/event-emitter.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import type { I18n } from '#core/i18n/i18n.ts';
import { $I18n } from '#core/service-ids.ts';
import errorPicture from '#ui/pictures/error.svg';
import { $SnackbarService } from '#ui/service-ids.ts';

type LazyText = string | (() => string);

/** A message shown at the bottom of the screen for some seconds. */
export interface SnackbarData {
  /** Identifies the subject of the message. A lasting snackbar replaces the previous one of its type. */
  readonly type: string;
  readonly text: LazyText;
  readonly subtext?: LazyText | ReactElement;
  /** An image URL or an element. */
  readonly adornment?: string | ReactElement;
  readonly button?: { readonly text: LazyText | ReactElement; readonly onPress?: () => void };
}

/** Closes a lasting snackbar. */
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

type ShownSnackbar = [SnackbarData, keepHandle?: (handle: SnackbarHandle) => void];

/**
 * Shows messages to the member. The page has one instance, and each login another one. That of a login shows nothing
 * after the logout, when requests that were still running fail.
 */
export class SnackbarService {
  readonly dispose = Disposable.fn();
  /** Emits a snackbar to show. For a lasting one, the listener must pass its handle to `keepHandle`. */
  readonly onSnackbar: Event<ShownSnackbar>;

  constructor(
    private readonly i18n: I18n,
    private readonly emitter = new EventEmitter<ShownSnackbar>(),
  ) {
    this.onSnackbar = emitter.asEvent();
  }

  showSnackbar(data: SnackbarData): void {
    if (!this.dispose.disposed) this.emitter.emit(data);
  }

  /** Shows a snackbar until it is closed, for example during an upload. Replaces the previous one of the same type. */
  showLastingSnackbar(data: SnackbarData): SnackbarHandle {
    const handles: SnackbarHandle[] = [];
    if (!this.dispose.disposed) this.emitter.emit(data, handle => handles.push(handle));
    return {
      close: () => {
        for (const handle of handles) handle.close();
      },
    };
  }

  /** Given fields override the defaults, even with undefined. */
  showErrorSnackbarWithDefaults(fields: Partial<SnackbarData>): void {
    this.showSnackbar({
      type: 'genericError',
      text: this.i18n.format(genericError.text),
      subtext: this.i18n.format(genericError.subtext),
      adornment: errorPicture,
      ...fields,
    });
  }

  /** Shows the general error message. Without a subtext, only its title is shown. */
  showGenericError(subtext?: SnackbarData['subtext']): void {
    this.showErrorSnackbarWithDefaults({ subtext });
  }

  /**
   * Shows that a change failed which must not be sent twice, such as a gift or a vote. If it isn't known whether the
   * change was carried out, the message says so instead of suggesting another try. `advice` can tell the member how to
   * find out.
   */
  showChangeError(error: CallError | DomainError<unknown>, advice = unanswered.subtext): void {
    const [text, subtext] = [unanswered.text, advice].map(message => this.i18n.format(message));
    this.showErrorSnackbarWithDefaults(isUnanswered(error) ? { type: 'unanswered', text, subtext } : {});
  }
}

export function registerSnackbarService({ globalScope, loggedInScope }: Mv3Container): void {
  const emitter = new EventEmitter<ShownSnackbar>();
  for (const scope of [globalScope, loggedInScope]) {
    scope.bind($SnackbarService).toDynamicSingleton({ i18n: $I18n }, ({ i18n }) => new SnackbarService(i18n, emitter));
  }
}
