import type { LocaleId } from '../i18n/locale-id.ts';
import type { DesktopHost } from '../native/desktop-host.ts';
import type { AppHistory } from './app-history.ts';
import { BuildInfo } from './build-info.ts';
import type { NativeInterface } from './native-interface.ts';
import { openInNewWindow } from './open-in-new-window.ts';

/** The one place that features ask about the world around the client. */
export class Environment {
  constructor(
    readonly nativeInterface: NativeInterface,
    /** Set only in the windows of the desktop edition. */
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

  /** The compact list of conversations that the desktop edition shows beside its chat. */
  get isOspraSidebarOverview(): boolean {
    const { isSidebarOverview = true } = this.messengerSystemAppInterface?.client.pageData ?? {};
    return BuildInfo.product === 'ospra-messenger' && isSidebarOverview;
  }

  openUrl(address: string): void {
    openInNewWindow(address);
  }
}
