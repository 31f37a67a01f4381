import { drawMurvel } from './murvel.ts';

/** Three marbles that look over the edge of a sheet. Their shadows are visible if the picture is high enough. */
export function drawFriends(height = 112) {
  return `<svg xmlns="http://www.w3.org/2000/svg" width="260" height="${height}" viewBox="0 0 260 ${height}">
  <defs><filter id="soft" x="-30%" y="-100%" width="160%" height="300%"><feGaussianBlur stdDeviation="6"/></filter></defs>
  ${drawMurvel({ x: 46, y: 70, r: 40, hue: 205, ribbon: 320, face: 'talk', wears: 'headphones', look: 0.6, tilt: 6 })}
  ${drawMurvel({ x: 216, y: 72, r: 38, hue: 150, ribbon: 60, face: 'wink', wears: 'sprout', look: -0.6, tilt: -8 })}
  ${drawMurvel({ x: 131, y: 57, r: 53, hue: 268, ribbon: 40, face: 'laugh', tilt: -6 })}
</svg>`;
}
