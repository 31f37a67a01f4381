import { drawFire } from './campfire-scene.ts';
import { drawMurvel, type Murvel } from './murvel.ts';

/** The marbles printed on the mug. They sleep while it is cold. */
const friends: Murvel[] = [
  { x: -72, y: -14, r: 38, hue: 268, ribbon: 45, face: 'laugh', look: 1, tilt: -8, fire: 1 },
  { x: 74, y: -12, r: 36, hue: 342, ribbon: 200, face: 'smile', wears: 'bow', look: -1, tilt: 8, fire: -1 },
  { x: -40, y: 46, r: 29, hue: 28, ribbon: 350, face: 'wink', wears: 'cap', look: 0.6, tilt: -12, fire: 1 },
  { x: 44, y: 48, r: 30, hue: 178, ribbon: 290, face: 'talk', wears: 'scarf', look: -0.6, tilt: 10, fire: -1 },
];
const stars = [
  [-74, -92, 2.6],
  [-50, -58, 1.6],
  [-22, -104, 1.8],
  [14, -70, 1.4],
  [40, -98, 2.6],
  [76, -66, 1.8],
  [98, -104, 1.5],
];
const body = 'M-122 -140V74Q-122 142 -54 142H54Q122 142 122 74V-140z';
const rim = { rx: 122, ry: 22 };

const moon = '<path d="M62 -112a28 28 0 1 0 28 40a24 24 0 0 1 -28 -40z" fill="#ffe9a8"/>';
const snores = `<g fill="none" stroke="#cfc6f0" stroke-width="5" stroke-linecap="round" stroke-linejoin="round">
  <path d="M-42 -10h16l-16 18h16"/><path d="M-16 -38h12l-12 14h12"/><path d="M4 -58h9l-9 10h9"/></g>`;

/** A mug whose picture wakes up when it is filled with a hot drink. Centred at 0, and about 300 high. */
function drawMug(isWarm: boolean, guest = '') {
  const night = isWarm ? '' : `<path d="${body}" fill="#1a1238" opacity=".42"/>${moon}${snores}`;
  const round = friends.map(friend =>
    drawMurvel(isWarm ? friend : { ...friend, face: 'dream', fire: 0, hue: 250, ribbon: 230 }),
  );
  return `<ellipse cy="144" rx="150" ry="18" fill="#2b1538" opacity=".3" filter="url(#soft)"/>
  <path d="M112 -78h22q54 0 54 62t-54 66h-26" fill="none" stroke="url(#handle${isWarm})" stroke-width="27" stroke-linecap="round"/>
  <clipPath id="body"><path d="${body}"/></clipPath>
  <g clip-path="url(#body)">
    <path d="${body}" fill="url(#sky${isWarm})"/>
    ${stars.map(([x, y, r]) => `<circle cx="${x}" cy="${y}" r="${r}" fill="#fff" opacity=".85"/>`).join('')}
    <path d="M-130 20Q-60 -14 0 8T130 4V150H-130z" fill="${isWarm ? '#5a3672' : '#2b2050'}"/>
    ${isWarm ? '<ellipse cy="62" rx="150" ry="86" fill="url(#glow)"/>' : ''}
    <g transform="translate(0 56)">
      ${round.slice(0, 2).join('')}
      ${isWarm ? `<g transform="translate(0 8) scale(.66)">${drawFire()}</g>` : ''}
      ${round.slice(2).join('')}
    </g>
    ${night}
    <path d="${body}" fill="url(#round)"/>
    <path d="M-100 -114V-44" stroke="#fff" stroke-width="9" stroke-linecap="round" opacity=".4"/>
  </g>
  <ellipse cy="-140" rx="${rim.rx}" ry="${rim.ry}" fill="#fff8ee"/>
  <ellipse cy="-138" rx="${rim.rx - 9}" ry="${rim.ry - 6}" fill="${isWarm ? '#7a4630' : '#d9cbe4'}"/>
  ${isWarm ? '<path d="M-84 -137q30 -9 66 -6" fill="none" stroke="#b57a55" stroke-width="5" stroke-linecap="round"/>' : ''}
  ${guest}`;
}

const steam = [
  [-38, 0],
  [6, -16],
  [46, 2],
]
  .map(
    ([x, y]) =>
      `<path d="M${x} ${y! - 166}q-16 -20 0 -38t0 -38" fill="none" stroke="#fff" stroke-width="9" stroke-linecap="round" opacity=".75"/>`,
  )
  .join('');

/** A marble that bathes in the mug, behind the front of the rim. */
const bather = `<clipPath id="above"><path d="M-200 -400H200V-138H113A113 16 0 0 1 -113 -138H-200z"/></clipPath>
  <g clip-path="url(#above)">${drawMurvel({ x: -14, y: -162, r: 66, hue: 205, ribbon: 320, face: 'dream', tilt: -6 })}</g>
  <g transform="translate(70 -146) rotate(12)"><rect x="-19" y="-13" width="38" height="25" rx="9" fill="#fff"/><rect x="-19" y="-13" width="38" height="10" rx="5" fill="#ffe3ee"/></g>`;

function drawPicture(ground: [string, string], y: number, scale: number, content: string) {
  return `<svg xmlns="http://www.w3.org/2000/svg" width="500" height="500" viewBox="0 0 500 500">
  <defs>
    <filter id="soft" x="-30%" y="-100%" width="160%" height="300%"><feGaussianBlur stdDeviation="6"/></filter>
    <linearGradient id="ground" x2="0" y2="1"><stop stop-color="${ground[0]}"/><stop offset="1" stop-color="${ground[1]}"/></linearGradient>
    <linearGradient id="skytrue" x2="0" y2="1"><stop stop-color="#4a2f74"/><stop offset=".42" stop-color="#b0659a"/><stop offset=".6" stop-color="#ffb98f"/></linearGradient>
    <linearGradient id="skyfalse" x2="0" y2="1"><stop stop-color="#171033"/><stop offset=".6" stop-color="#33285e"/></linearGradient>
    <linearGradient id="handletrue" x2="0" y2="1"><stop stop-color="#8a5590"/><stop offset="1" stop-color="#4b2c63"/></linearGradient>
    <linearGradient id="handlefalse" x2="0" y2="1"><stop stop-color="#2b2050"/><stop offset="1" stop-color="#171033"/></linearGradient>
    <linearGradient id="round"><stop stop-color="#1d0f33" stop-opacity=".4"/><stop offset=".22" stop-color="#1d0f33" stop-opacity="0"/><stop offset=".72" stop-color="#1d0f33" stop-opacity="0"/><stop offset="1" stop-color="#1d0f33" stop-opacity=".5"/></linearGradient>
    <radialGradient id="glow"><stop stop-color="#ffc069" stop-opacity=".85"/><stop offset=".4" stop-color="#ff9a56" stop-opacity=".38"/><stop offset="1" stop-color="#ff8a50" stop-opacity="0"/></radialGradient>
    <linearGradient id="flame" x2="0" y2="1"><stop stop-color="#ff7a45"/><stop offset="1" stop-color="#ffb23e"/></linearGradient>
  </defs>
  <rect width="500" height="500" fill="url(#ground)"/>
  <g transform="translate(232 ${y}) scale(${scale})">${content}</g>
</svg>
`;
}

/** The shop's pictures by name. */
export const mugPictures = {
  'mug-warm': drawPicture(['#ffd9b8', '#f4a9a8'], 296, 1.14, drawMug(true) + steam),
  'mug-cold': drawPicture(['#cfc6f0', '#9d8fd6'], 280, 1.14, drawMug(false)),
  'mug-guest': drawPicture(['#c8ecdf', '#8fcfc4'], 312, 1.08, drawMug(true, bather)),
};
