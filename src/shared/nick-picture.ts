/** Size codes in the addresses of profile pictures. */
export const ProfilePictureSize = {
  smallSquare: 'sq',
  mediumSquare: 'msq',
  largeSquare: 'lsq',
  large: 'l',
  veryLarge: 'vl',
  medium: 'm',
  small: 's',
  default: '',
} as const;
export type ProfilePictureSize = (typeof ProfilePictureSize)[keyof typeof ProfilePictureSize];

/** Encodes a nick for use in the path of a picture. */
export function nickToPicturePath(nick: string): string {
  // Without the u flag, the expression matches UTF-16 units, which the picture server expects.
  return nick.toLowerCase().replace(/[^a-z0-9]/g, unit => {
    if (unit === ' ') return '_-';
    const code = unit.charCodeAt(0);
    return code < 256 ? `_${asLetters(code, 2)}` : `__${asLetters(code, 4)}`;
  });
}

/** Writes a number in base 16, with the letters a to p as digits. */
function asLetters(value: number, length: number): string {
  const digits = value.toString(16).padStart(length, '0');
  return digits.replace(/./g, digit => 'abcdefghijklmnop'.charAt(Number.parseInt(digit, 16)));
}

/** Returns the address of a member's profile picture. Undefined if the nick is empty. */
export function profilePictureUrl(
  nick: string,
  base: string,
  noPicAsFallback = false,
  size: ProfilePictureSize = ProfilePictureSize.largeSquare,
): string | undefined {
  if (!nick) return undefined;
  const path = nickToPicturePath(nick);
  const fallback = noPicAsFallback ? '?noPicAsFallback=true' : '';
  return `${base}${path.slice(0, 3)}/${path}-pro0${size}0p.img${fallback}`;
}
