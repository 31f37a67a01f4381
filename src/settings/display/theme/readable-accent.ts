import { blend, brightness, type Channels } from '#ui/theme/color.ts';

const DARKEST = 50;
const BRIGHTEST = 170;

/** White words stand on the accent, and words in the accent's colour on light and on dark: the nearest that allows both. */
export function toReadableAccent(color: Channels): Channels {
  const light = brightness(color);
  if (light > BRIGHTEST) return blend(color, BRIGHTEST / light, [0, 0, 0]);
  if (light < DARKEST) return blend(color, (255 - DARKEST) / (255 - light), [255, 255, 255]);
  return color;
}
