import type { ShellPlatform } from '../native/native-shell.ts';

export const Platform = { web: 0, ios: 1, android: 2 } as const;
export type Platform = (typeof Platform)[keyof typeof Platform];

/**
 * Builds that aren't deployed may act as a phone's app, by `?shell=android` or `?shell=ios`, and as a window of the
 * desktop edition, by `?desktop=messenger` or `?desktop=sidebar`.
 */
const canSimulate = typeof __SIMULATED_SHELL__ !== 'undefined' && __SIMULATED_SHELL__;
const simulated = new URLSearchParams(canSimulate ? globalThis.location?.search : '');
const simulatedShell = simulated.get('shell');

export const simulatedDesktopWindow = simulated.get('desktop');

/** The platform by the name that the service and the landing pages know. */
export const platformName: ShellPlatform =
  simulatedShell === 'ios' || simulatedShell === 'android' ? simulatedShell : 'web';

export const currentPlatform: Platform = Platform[platformName];

export const isIosPlatform = (): boolean => currentPlatform === Platform.ios;
export const isAndroidPlatform = (): boolean => currentPlatform === Platform.android;

/** Focus, keyboard and overlays above native views follow the habits of iOS. */
export const prefersIosBehaviour = isIosPlatform;
