import { drawMurvel } from './murvel.ts';

/** The letters' paths, drawn with one round pen, and their widths. */
const letters: [path: string, width: number][] = [
  ['M0 96V34L27 74L54 34V96', 54],
  ['M0 50V77a18 18 0 0 0 36 0V50M36 77V96', 36],
  ['M0 96V50M0 70Q2 50 22 50', 20],
  ['M0 50L18 95L36 50', 36],
  ['M2 72H39A19.5 23 0 1 0 33 90', 39],
  ['M0 28V84Q0 96 11 96', 11],
  ['M31 55Q25 49.5 16 49.5Q2 49.5 2 61Q2 70 16 72.5Q32 75 32 84.5Q32 96.5 16 96.5Q5 96.5 -1 90', 32],
];
const gap = 23;

/** The community's name next to one of its marbles. */
export function drawLogo() {
  let x = 126;
  const name = letters.map(([path, width]) => {
    const letter = `<path transform="translate(${x} 0)" d="${path}"/>`;
    x += width + gap;
    return letter;
  });
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${x}" height="132" viewBox="0 0 ${x} 132">
  <defs><filter id="soft"><feGaussianBlur stdDeviation="3"/></filter></defs>
  ${drawMurvel({ x: 54, y: 66, r: 48, hue: 268, ribbon: 40, face: 'laugh', tilt: -8 })}
  <g fill="none" stroke="#fff" stroke-width="13" stroke-linecap="round" stroke-linejoin="round">${name.join('')}</g>
</svg>`;
}
