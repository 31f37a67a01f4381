interface Rgb {
  readonly r: number;
  readonly g: number;
  readonly b: number;
}

/**
 * Parses a colour of three or six digits, with or without "#". Returns undefined for anything else, which must never
 * get into a style.
 */
export function parseHexColor(hex: unknown): Rgb | undefined {
  const digits = typeof hex === 'string' ? /^#?([\da-f]{3}|[\da-f]{6})$/i.exec(hex)?.[1] : undefined;
  if (!digits) return undefined;
  const full = digits.length === 3 ? digits.replace(/./g, '$&$&') : digits;
  const value = Number.parseInt(full, 16);
  return { r: value >> 16, g: (value >> 8) & 255, b: value & 255 };
}

export function hexToRgba(hex: unknown): string | undefined {
  const color = parseHexColor(hex);
  return color && `rgba(${color.r},${color.g},${color.b},1.0)`;
}

/** Mixes two colours. A weight of 0 returns the first one, 1 the second one. */
export function mixColors(from: unknown, to: unknown, weight: number): string | undefined {
  const [start, end] = [parseHexColor(from), parseHexColor(to)];
  if (!start || !end) {
    console.error('Invalid color values:', from, to);
    return undefined;
  }
  const mix = (channel: keyof Rgb) => Math.floor(weight * end[channel] + (1 - weight) * start[channel]);
  return `rgb(${mix('r')},${mix('g')},${mix('b')})`;
}
