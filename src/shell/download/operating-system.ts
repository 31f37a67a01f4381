export type OperatingSystem = 'android' | 'ios' | 'windows' | 'macos' | 'linux' | 'unknown';

/** By what each system calls itself; the first match counts, for a phone also names the system its own is built on. */
const names: readonly (readonly [name: RegExp, system: OperatingSystem])[] = [
  [/android/i, 'android'],
  [/iphone|ipad|ipod/i, 'ios'],
  [/windows/i, 'windows'],
  [/mac os/i, 'macos'],
  [/linux|cros/i, 'linux'],
];

type Device = Pick<Navigator, 'userAgent' | 'maxTouchPoints'>;

export function detectOperatingSystem({ userAgent, maxTouchPoints }: Device): OperatingSystem {
  const system = names.find(([name]) => name.test(userAgent))?.[1] ?? 'unknown';
  // a tablet that asks for the pages of computers
  return system === 'macos' && maxTouchPoints > 1 ? 'ios' : system;
}
