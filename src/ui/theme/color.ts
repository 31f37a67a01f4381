/*
 * Parses, mixes and judges colours for the theme. `readChannels` turns CSS text into three
 * numbers, on which blending, darkening and the brightness checks work; the results go back to CSS
 * as `rgba` strings. `isDarkColor` first resolves tokens of the theme and then relies on
 * `isDarkCssColor`. Two module-wide caches keep the answers for strings that were already judged.
 */
import { teal } from './palettes.ts';
import type { Theme } from './themes.ts';

/**
 * Also carries hue, saturation and lightness between `rgbToHsl` and `hslToRgb`, where the labels
 * don't apply.
 */
export type Channels = readonly [red: number, green: number, blue: number];

/**
 * The keys must be lower case, because `readChannels` lowers its input before the lookup.
 */
const namedColors: Record<string, Channels> = {
  white: [255, 255, 255],
  silver: [192, 192, 192],
  gray: [128, 128, 128],
  grey: [128, 128, 128],
  black: [0, 0, 0],
  red: [255, 0, 0],
  maroon: [128, 0, 0],
  orange: [255, 165, 0],
  yellow: [255, 255, 0],
  olive: [128, 128, 0],
  lime: [0, 255, 0],
  green: [0, 128, 0],
  aqua: [0, 255, 255],
  teal: [0, 128, 128],
  blue: [0, 0, 255],
  navy: [0, 0, 128],
  fuchsia: [255, 0, 255],
  purple: [128, 0, 128],
};

/**
 * Parses rgb, hexadecimal and named colours. For a gradient, returns its first rgb colour. Undefined if there is none.
 */
export function readChannels(color: string): Channels | undefined {
  const named = namedColors[color.toLowerCase()];
  if (named) return named;

  const hex = /^#([\da-f]{3,4}|[\da-f]{6}|[\da-f]{8})$/i.exec(color)?.[1];
  // Short hex digits are doubled, so `#f80` gives 255, 136, 0. Anything that isn't hex is searched
  // for runs of digits, so `rgba(18, 18, 18, 1)` gives 18, 18, 18, 1.
  const parts = hex
    ? hex.length < 6
      ? [...hex].map(digit => Number.parseInt(digit + digit, 16))
      : (hex.match(/../g) ?? []).map(pair => Number.parseInt(pair, 16))
    : (color.match(/\d+/g) ?? []).map(Number);
  // Only the first three numbers count, so an alpha value is dropped.
  const [red, green, blue] = parts;
  return red === undefined || green === undefined || blue === undefined ? undefined : [red, green, blue];
}

export function rgbaString(red: number, green: number, blue: number, alpha = 1): string {
  return `rgba(${red}, ${green}, ${blue}, ${alpha})`;
}

/**
 * `colorToRgba` inserts these numbers unchanged, without rounding or clamping.
 */
export interface ColorRecord {
  readonly red: number;
  readonly green: number;
  readonly blue: number;
  readonly alpha: number;
}

/** Converts a colour of the service to CSS. */
export function colorToRgba(color: ColorRecord | null | undefined): string | undefined {
  return color ? `rgba(${color.red}, ${color.green},${color.blue},${color.alpha})` : undefined;
}

/**
 * Returns the opaque colour that results from laying `color` over `background`. White at 0.05 on
 * 18, 18, 18 gives 255 * 0.05 + 18 * 0.95 = 29.85, so 30 per channel.
 */
export function blend(color: Channels, alpha: number, background: Channels): Channels {
  const mix = (index: 0 | 1 | 2) => Math.round(color[index] * alpha + background[index] * (1 - alpha));
  return [mix(0), mix(1), mix(2)];
}

/** Reduces the lightness by `step` percentage points. */
export function darkenColor(rgb: Channels, step = 10, alpha = 1): string {
  // Pure red has a lightness of 50, so a step of 10 gives `rgba(204,0,0,1)`. Lightness stops at 0.
  // Because the HSL values are rounded, even a step of 0 can shift a channel slightly.
  const [hue, saturation, lightness] = rgbToHsl(rgb);
  return `rgba(${hslToRgb(hue, saturation, Math.max(0, lightness - step)).join(',')},${alpha})`;
}

/**
 * Returns the hue in whole degrees and the other two in whole percent. Greys leave early, because
 * a range of 0 would make the divisions below fail.
 */
function rgbToHsl(rgb: Channels): Channels {
  const [red, green, blue] = rgb.map(channel => channel / 255) as unknown as Channels;
  const max = Math.max(red, green, blue);
  const min = Math.min(red, green, blue);
  const lightness = (max + min) / 2;
  const range = max - min;
  if (range === 0) return [0, 0, Math.round(lightness * 100)];

  // Counts in sixths of the colour circle. Adding 6 keeps the hue positive when red leads and blue
  // exceeds green: 255, 0, 128 gives 5.5 and so 330 degrees.
  const hue =
    max === red
      ? (green - blue) / range + (green < blue ? 6 : 0)
      : max === green
        ? (blue - red) / range + 2
        : (red - green) / range + 4;
  const saturation = range / (1 - Math.abs(2 * lightness - 1));
  return [Math.round(hue * 60), Math.round(saturation * 100), Math.round(lightness * 100)];
}

/**
 * Each channel lies between `light - reach` and `light + reach`. The offsets 0, 8 and 4 place red,
 * green and blue on a circle of 12 steps of 30 degrees.
 */
function hslToRgb(hue: number, saturation: number, lightness: number): Channels {
  const light = lightness / 100;
  const reach = (saturation / 100) * Math.min(light, 1 - light);
  const channel = (offset: number) => {
    const position = (offset + hue / 30) % 12;
    return Math.round(255 * (light - reach * Math.max(-1, Math.min(position - 3, 9 - position, 1))));
  };
  return [channel(0), channel(8), channel(4)];
}

/** Returns the perceived brightness, from 0 for black to 255 for white. */
export const brightness = ([red, green, blue]: Channels) => (red * 299 + green * 587 + blue * 114) / 1000;

/**
 * Entries never go stale, because the answer depends on the string alone.
 */
const darkCache = new Map<string, boolean>();

/** Returns false for colours that can't be parsed. */
export function isDarkCssColor(color: string): boolean {
  const known = darkCache.get(color);
  // Compares with undefined because false is a valid cached answer.
  if (known !== undefined) return known;
  const channels = readChannels(color);
  const isDark = channels !== undefined && brightness(channels) < 128;
  darkCache.set(color, isDark);
  return isDark;
}

/**
 * Stricter than `isDarkCssColor`: a colour without a digit throws, even a known name such as
 * `black`.
 */
export function isDarkRgb(color: string): boolean {
  if (!/\d/.test(color)) {
    throw new Error(`Could not process color. Your color needs to be rgb. Is it? Color: ${color}`);
  }
  return isDarkCssColor(color);
}

/**
 * Holds the exact CSS strings of the palette, so the same teal in another notation doesn't match.
 */
const tealColors = new Set(Object.values(teal));

/** Whether text on this colour should be light. Always true for the accent colour, however bright it is. */
export function isDarkColor(color: string | undefined, theme: Theme): boolean {
  if (!color) return false;
  const basic: Readonly<Record<string, string>> = theme.colors.basic;
  // Searches for the accent as a substring, so a gradient that contains it counts as well.
  if (color === 'accent' || color.includes(theme.colors.basic.accent) || tealColors.has(color)) return true;
  const value = basic[color] ?? color;
  // `rgba(0, 0, 0, 0.12)` is below the limit of 0.3, so the content background is judged instead;
  // at 0.33 the colour's own channels decide.
  return isDarkCssColor(isFaint(value) ? theme.colors.basic.contentBg : value);
}

/** Whether a colour is so transparent that the surface below it decides about the text colour. */
const isFaint = (color: string) => Number(/,\s*([\d.]+)\)$/.exec(color)?.[1] ?? 1) < 0.3 && color.startsWith('rgba');

const contrastCache = new Map<string, boolean>();

/**
 * Needs both a brightness difference above 125 and a sum of channel differences above 500. Gray
 * (128, 128, 128) on white passes the first with 127 but fails the second with 381. Alpha is
 * ignored, and colours that can't be parsed throw before anything is cached.
 */
export function hasEnoughContrast(textColor: string, backgroundColor: string): boolean {
  const key = textColor + backgroundColor;
  const known = contrastCache.get(key);
  if (known !== undefined) return known;

  const text = readChannels(textColor);
  const background = readChannels(backgroundColor);
  if (!text || !background) {
    throw new Error(
      `Could not validate contrast. Your colors need to be rgb values. Are they? Text Color: ${textColor}, Background Color: ${backgroundColor}`,
    );
  }
  const difference =
    Math.abs(text[0] - background[0]) + Math.abs(text[1] - background[1]) + Math.abs(text[2] - background[2]);
  const isEnough = Math.round(Math.abs(brightness(background) - brightness(text))) > 125 && difference > 500;
  contrastCache.set(key, isEnough);
  return isEnough;
}
