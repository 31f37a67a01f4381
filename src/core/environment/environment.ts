import type { LocaleId } from '../i18n/locale-id.ts';
import type { DesktopHost } from '../native/desktop-host.ts';
import type { AppHistory } from './app-history.ts';
import { BuildInfo } from './build-info.ts';
import type { NativeInterface } from './native-interface.ts';
import { openInNewWindow } from './open-in-new-window.ts';

/** Gives features access to the device and to the application that contains the client. */
export class Environment {
  constructor(
    readonly nativeInterface: NativeInterface,
    /** Undefined except in the windows of the desktop edition. */
    readonly messengerSystemAppInterface?: DesktopHost,
  ) {}

  /** Whether the client is in the foreground. */
  get hasFocus(): boolean {
    return this.nativeInterface.hasFocus;
  }

  get history(): AppHistory {
    return this.nativeInterface.history;
  }

  get defaultLocale(): LocaleId {
    return this.nativeInterface.defaultLocale;
  }

  /** Whether the client is the compact list of conversations in the desktop edition's sidebar. */
  get isOspraSidebarOverview(): boolean {
    const { isSidebarOverview = true } = this.messengerSystemAppInterface?.client.pageData ?? {};
    return BuildInfo.product === 'ospra-messenger' && isSidebarOverview;
  }

  openUrl(address: string): void {
    openInNewWindow(address);
  }
}
