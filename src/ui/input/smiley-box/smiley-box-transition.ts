import { isIosPlatform } from '#core/environment/platform.ts';

/** Returns a CSS transition that matches the speed of the phone's own keyboard. */
export function smileyBoxTransition(isShowing: boolean): string {
  if (isIosPlatform()) return `${isShowing ? 500 : 300}ms cubic-bezier(0.38, 0.7, 0.125, 1)`;
  return `${isShowing ? 300 : 100}ms cubic-bezier(0.05, 0.7, 0.1, 1)`;
}
