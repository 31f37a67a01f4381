import type { ShellPlatform } from '#core/native/native-shell.ts';
import type { OperatingSystem } from '#core/native/operating-system.ts';
import { serverOrigins } from '#shared/deployment.ts';

const settings = import.meta.env;

/** Build settings, like the servers' addresses. Without them the buttons lead to the web site. */
const desktopPage: string = settings.VITE_DOWNLOAD_DESKTOP ?? serverOrigins.DE.web;

const addresses: Readonly<Record<OperatingSystem, string>> = {
  android: settings.VITE_DOWNLOAD_ANDROID ?? serverOrigins.DE.web,
  ios: settings.VITE_DOWNLOAD_IOS ?? serverOrigins.DE.web,
  windows: settings.VITE_DOWNLOAD_WINDOWS ?? desktopPage,
  macos: desktopPage,
  linux: desktopPage,
  unknown: desktopPage,
};

/** Returns undefined inside an app, where nothing needs to be downloaded. */
export function getAppDownloadUrl(platform: ShellPlatform, system: OperatingSystem): string | undefined {
  return platform === 'web' ? addresses[system] : undefined;
}
