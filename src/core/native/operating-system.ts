export type OperatingSystem = 'android' | 'ios' | 'windows' | 'macos' | 'linux' | 'unknown';

/** The first match is used, because phones also mention the system that theirs is based on. */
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
  // an iPad identifies itself as a Mac, but Macs have no touch screen
  return system === 'macos' && maxTouchPoints > 1 ? 'ios' : system;
}
