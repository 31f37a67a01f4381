import type { ShellPlatform } from '#core/native/native-shell.ts';
import type { OperatingSystem } from '#core/native/operating-system.ts';
import { serverOrigins } from '#shared/deployment.ts';

const settings = import.meta.env;

/** Build settings, like the servers' addresses. Without one, the web site itself is the place to ask. */
const desktopPage: string = settings.VITE_DOWNLOAD_DESKTOP ?? serverOrigins.DE.web;

const addresses: Readonly<Record<OperatingSystem, string>> = {
  android: settings.VITE_DOWNLOAD_ANDROID ?? serverOrigins.DE.web,
  ios: settings.VITE_DOWNLOAD_IOS ?? serverOrigins.DE.web,
  windows: settings.VITE_DOWNLOAD_WINDOWS ?? desktopPage,
  macos: desktopPage,
  linux: desktopPage,
  unknown: desktopPage,
};

/** Nothing inside an app: whoever reads this there has it already. */
export function getAppDownloadUrl(platform: ShellPlatform, system: OperatingSystem): string | undefined {
  return platform === 'web' ? addresses[system] : undefined;
}
