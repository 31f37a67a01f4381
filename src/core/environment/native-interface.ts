import { observable } from 'mobx';
import { runNamedAction } from '../container/reactions.ts';
import type { Disposable } from '../foundation/disposable.ts';
import { enUS, LocaleId } from '../i18n/locale-id.ts';
import type { NativeShell } from '../native/native-shell.ts';
import type { AppHistory } from './app-history.ts';

/** Returns true if it has handled the back button. */
type BackHandler = () => boolean;

/** The device's focus, history, back button and language. */
export class NativeInterface {
  @observable accessor hasFocus = true;

  private readonly backHandlers: BackHandler[] = [];

  constructor(
    private readonly shell: NativeShell,
    readonly history: AppHistory,
  ) {
    shell.app.isActive().then(isActive => this.setFocus(isActive));
    shell.app.onActiveChange.sub(isActive => this.setFocus(isActive));
    shell.app.onBackButton.sub(() => this.goBack());
  }

  get defaultLocale(): LocaleId {
    // The language may contain extensions, as in "de-DE-u-fw-mon". Systems without a language return "C".
    const [code = ''] = /^[a-z]{2,3}\b(-[a-z]{2}\b)?/i.exec(navigator.language) ?? [];
    return LocaleId.fromLocaleCode(code) ?? enUS;
  }

  /** Adds a handler that is called before all others. */
  prependBackHandler(handler: BackHandler): Disposable {
    this.backHandlers.unshift(handler);
    return this.removal(handler);
  }

  addBackHandler(handler: BackHandler): Disposable {
    this.backHandlers.push(handler);
    return this.removal(handler);
  }

  getAllowedServers(): readonly string[] {
    return ['DE'];
  }

  getActiveServer(): string {
    return 'DE';
  }

  /** Has no effect, because current native apps only use a single server. */
  setServer(_id: string): void {}

  private goBack(): void {
    if (!this.backHandlers.some(handler => handler())) this.shell.app.minimize();
  }

  private removal(handler: BackHandler): Disposable {
    return {
      dispose: () => {
        const index = this.backHandlers.indexOf(handler);
        if (index >= 0) this.backHandlers.splice(index, 1);
      },
    };
  }

  private setFocus(isActive: boolean): void {
    runNamedAction('App focus changed', () => {
      this.hasFocus = isActive;
    });
  }
}
