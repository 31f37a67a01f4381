import type { ShellPlatform } from '#core/native/native-shell.ts';
import type { OperatingSystem } from '#core/native/operating-system.ts';
import { serverOrigins } from '#shared/deployment.ts';

const settings = import.meta.env;

/** Set at build time, like the server addresses. By default the buttons lead to the website. */
const desktopPage: string = settings.VITE_DOWNLOAD_DESKTOP ?? serverOrigins.DE.web;

const addresses: Readonly<Record<OperatingSystem, string>> = {
  android: settings.VITE_DOWNLOAD_ANDROID ?? serverOrigins.DE.web,
  ios: settings.VITE_DOWNLOAD_IOS ?? serverOrigins.DE.web,
  windows: settings.VITE_DOWNLOAD_WINDOWS ?? desktopPage,
  macos: desktopPage,
  linux: desktopPage,
  unknown: desktopPage,
};

/** Returns the download page for an operating system. Undefined inside an app, where no download is needed. */
export function getAppDownloadUrl(platform: ShellPlatform, system: OperatingSystem): string | undefined {
  return platform === 'web' ? addresses[system] : undefined;
}
