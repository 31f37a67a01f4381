import type { ShellPlatform } from '../native/native-shell.ts';

export const Platform = { web: 0, ios: 1, android: 2 } as const;
export type Platform = (typeof Platform)[keyof typeof Platform];

/** Set by builds that may act as a phone's app: `?shell=android` or `?shell=ios`. Never by one that is deployed. */
const canSimulateShell = typeof __SIMULATED_SHELL__ !== 'undefined' && __SIMULATED_SHELL__;
const simulatedShell = canSimulateShell ? new URLSearchParams(location.search).get('shell') : null;

/** The platform by the name that the service and the landing pages know. */
export const platformName: ShellPlatform =
  simulatedShell === 'ios' || simulatedShell === 'android' ? simulatedShell : 'web';

export const currentPlatform: Platform = Platform[platformName];

export const isIosPlatform = (): boolean => currentPlatform === Platform.ios;
export const isAndroidPlatform = (): boolean => currentPlatform === Platform.android;

/** Focus, keyboard and overlays above native views follow the habits of iOS. */
export const prefersIosBehaviour = isIosPlatform;
