import { drawMurvel } from './murvel.ts';

/** One marble on the community's purple, with a margin for the masks that phones apply to icons. */
export function drawAppIcon() {
  return `<svg xmlns="http://www.w3.org/2000/svg" width="512" height="512" viewBox="0 0 512 512">
  <defs>
    <filter id="soft" x="-30%" y="-100%" width="160%" height="300%"><feGaussianBlur stdDeviation="6"/></filter>
    <linearGradient id="dusk" x2="0" y2="1"><stop offset="0" stop-color="#7b5aa8"/><stop offset="1" stop-color="#4a2f5e"/></linearGradient>
  </defs>
  <rect width="512" height="512" fill="url(#dusk)"/>
  ${drawMurvel({ x: 256, y: 250, r: 152, hue: 268, ribbon: 40, face: 'laugh', tilt: -8 })}
</svg>`;
}
