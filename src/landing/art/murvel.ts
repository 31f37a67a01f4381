/**
 * Draws the community's figures: glass marbles with a face. All parts are drawn around the centre of a marble of radius
 * 100.
 */

export interface Murvel {
  x: number;
  y: number;
  r: number;
  /** The hue of the glass, from 0 to 360. `ribbon` is the hue of the ribbon inside. */
  hue: number;
  ribbon: number;
  face: keyof typeof faces;
  wears?: keyof typeof clothes;
  /** The direction of the eyes, from -1 (left) to 1 (right). */
  look?: number;
  tilt?: number;
  /** The side that the fire lights: -1 for left, 1 for right. */
  fire?: number;
}

const ink = '#2b1538';
const line = `fill="none" stroke="${ink}" stroke-width="7" stroke-linecap="round" stroke-linejoin="round"`;

const openEye = (x: number) =>
  `<ellipse cx="${x}" cy="2" rx="11" ry="16" fill="${ink}"/><circle cx="${x + 4}" cy="-5" r="5" fill="#fff"/><circle cx="${x - 3}" cy="8" r="2.5" fill="#fff" opacity=".7"/>`;
const closedEye = (x: number) => `<path d="M${x - 13} 5q13 -15 26 0" ${line}/>`;
const sleepyEye = (x: number) => `<path d="M${x - 13} 1q13 12 26 0" ${line}/>`;

const faces = {
  smile: `${openEye(-30)}${openEye(30)}<path d="M-16 28q16 15 32 0" ${line}/>`,
  laugh: `${closedEye(-30)}${closedEye(30)}<path d="M-22 25q22 -6 44 0q-3 27 -22 27t-22 -27z" fill="${ink}"/><path d="M-11 44q11 -9 22 0q-4 8 -11 8t-11 -8z" fill="#ff7d8f"/>`,
  talk: `${openEye(-30)}${openEye(30)}<path d="M-13 27q13 -5 26 0q0 20 -13 20t-13 -20z" fill="${ink}"/><path d="M-7 41q7 -6 14 0q-3 6 -7 6t-7 -6z" fill="#ff7d8f"/>`,
  wink: `${openEye(-30)}${closedEye(30)}<path d="M-18 27q20 17 36 -3" ${line}/>`,
  amazed: `${openEye(-30)}${openEye(30)}<ellipse cx="0" cy="36" rx="8" ry="10" fill="${ink}"/>`,
  dream: `${sleepyEye(-30)}${sleepyEye(30)}<path d="M-10 29q10 8 20 0" ${line}/>`,
  sad: `${openEye(-30)}${openEye(30)}<path d="M-15 42q15 -14 30 0" ${line}/><path d="M50 28q-12 18 0 20t0 -20z" fill="#bfe6ff"/>`,
};

const clothes = {
  cap: `<path d="M-74 -58q10 -52 74 -52t74 52q-74 -24 -148 0z" fill="#f4b942"/><path d="M-82 -52q82 -34 164 0q6 14 -4 18q-78 -30 -156 0q-10 -4 -4 -18z" fill="#fff3d6"/><circle cx="0" cy="-114" r="15" fill="#fff3d6"/>`,
  headphones: `<path d="M-92 4c-6 -146 190 -146 184 0" fill="none" stroke="#382047" stroke-width="13"/><rect x="-110" y="-24" width="30" height="58" rx="15" fill="#ff8a5c"/><rect x="80" y="-24" width="30" height="58" rx="15" fill="#ff8a5c"/>`,
  bow: `<g transform="translate(46 -84) rotate(24)"><path d="M0 0q-16 -26 -38 -20q-8 20 0 40q22 6 38 -20zM0 0q16 -26 38 -20q8 20 0 40q-22 6 -38 -20z" fill="#ff6f91"/><circle r="10" fill="#ffa3b8"/></g>`,
  glasses: `<g fill="#ffffff33" stroke="#fff6e0" stroke-width="6"><circle cx="-30" cy="2" r="25"/><circle cx="30" cy="2" r="25"/><path d="M-5 0q5 -5 10 0M-55 -2l-26 -9M55 -2l26 -9" fill="none"/></g>`,
  sprout: `<path d="M0 -96q2 -18 -2 -30" fill="none" stroke="#5fae57" stroke-width="7" stroke-linecap="round"/><path d="M-2 -124q-34 4 -42 -22q32 -10 42 22zM-2 -124q8 -36 44 -28q0 28 -44 28z" fill="#86d46f"/>`,
  scarf: `<path d="M-88 44q88 46 176 0q8 14 0 30q-88 44 -176 0q-8 -16 0 -30z" fill="#4fc3c7"/><path d="M40 74l30 -8l14 54l-32 6z" fill="#3aa6ab"/><path d="M-50 60v28M-14 68v28M22 68v28" stroke="#ffffff66" stroke-width="7"/>`,
};

export function drawMurvel({ x, y, r, hue, ribbon, face, wears, look = 0, tilt = 0, fire = 0 }: Murvel) {
  const id = `m${Math.round(x)}-${Math.round(y)}`;
  return `<g transform="translate(${x} ${y}) scale(${r / 100})">
  <defs>
    <radialGradient id="${id}" cx="38%" cy="30%" r="78%">
      <stop offset="0" stop-color="hsl(${hue} 100% 86%)"/><stop offset=".4" stop-color="hsl(${hue} 82% 68%)"/>
      <stop offset=".82" stop-color="hsl(${hue + 12} 62% 44%)"/><stop offset="1" stop-color="hsl(${hue + 4} 78% 62%)"/>
    </radialGradient>
    <radialGradient id="${id}f" cx="${50 + fire * 52}%" cy="74%" r="62%">
      <stop offset="0" stop-color="#ffb45e" stop-opacity="${fire ? 0.75 : 0}"/><stop offset="1" stop-color="#ff9a4d" stop-opacity="0"/>
    </radialGradient>
    <clipPath id="${id}c"><circle r="98"/></clipPath>
  </defs>
  <ellipse cx="${-fire * 34}" cy="97" rx="98" ry="17" fill="#170a24" opacity=".42" filter="url(#soft)"/>
  <g transform="rotate(${tilt})">
    <circle r="100" fill="url(#${id})"/>
    <g clip-path="url(#${id}c)">
      <path d="M-120 54C-60 -10 -20 104 46 44S96 -30 130 -64V-6C96 26 92 92 34 104S-70 52 -120 116z" fill="hsl(${ribbon} 90% 76%)" opacity=".5"/>
      <path d="M-120 92C-50 40 -10 130 60 84S110 20 130 0v22C100 50 96 118 40 128S-70 90 -120 130z" fill="hsl(${ribbon + 24} 95% 86%)" opacity=".42"/>
    </g>
  </g>
  <circle r="100" fill="url(#${id}f)"/>
  <g transform="rotate(${tilt * 0.6})">
    <g transform="translate(${look * 15} 0)">
      <ellipse cx="-54" cy="25" rx="14" ry="9" fill="#ff5d86" opacity=".42"/><ellipse cx="54" cy="25" rx="14" ry="9" fill="#ff5d86" opacity=".42"/>
      ${faces[face]}
    </g>
    ${wears ? clothes[wears] : ''}
  </g>
  <path d="M-72 -38q16 -38 54 -46q8 4 2 12q-30 10 -44 40q-10 4 -12 -6z" fill="#fff" opacity=".78"/>
  <circle cx="-76" cy="-14" r="6" fill="#fff" opacity=".7"/>
</g>`;
}
