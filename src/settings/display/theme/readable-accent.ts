import { blend, brightness, type Channels } from '#ui/theme/color.ts';

const DARKEST = 50;
const BRIGHTEST = 170;

/** Returns the nearest colour that is readable both behind white text and as a text colour in both themes. */
export function toReadableAccent(color: Channels): Channels {
  const light = brightness(color);
  if (light > BRIGHTEST) return blend(color, BRIGHTEST / light, [0, 0, 0]);
  if (light < DARKEST) return blend(color, (255 - DARKEST) / (255 - light), [255, 255, 255]);
  return color;
}
