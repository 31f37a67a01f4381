import type { ShellPlatform } from '../native/native-shell.ts';

export const Platform = { web: 0, ios: 1, android: 2 } as const;
export type Platform = (typeof Platform)[keyof typeof Platform];

/**
 * Whether the build can simulate other platforms, which production builds can't. `?shell=android` and `?shell=ios`
 * simulate the phone apps, `?desktop=messenger` and `?desktop=sidebar` the windows of the desktop edition.
 */
const canSimulate = typeof __SIMULATED_SHELL__ !== 'undefined' && __SIMULATED_SHELL__;
const simulated = new URLSearchParams(canSimulate ? globalThis.location?.search : '');
const simulatedShell = simulated.get('shell');

export const simulatedDesktopWindow = simulated.get('desktop');

/** The name of the platform, as used by the service and the landing pages. */
export const platformName: ShellPlatform =
  simulatedShell === 'ios' || simulatedShell === 'android' ? simulatedShell : 'web';

export const currentPlatform: Platform = Platform[platformName];

export const isIosPlatform = (): boolean => currentPlatform === Platform.ios;
export const isAndroidPlatform = (): boolean => currentPlatform === Platform.android;

/** Whether focus, keyboard and overlays should behave as on iOS. */
export const prefersIosBehaviour = isIosPlatform;
