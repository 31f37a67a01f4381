/*
 * Draws a face as SVG from a nick and a gender. `drawPortrait` seeds one generator with the nick,
 * lets it pick from the lists of colours and shapes, and stacks the chosen parts in a template.
 * Later picks depend on the draws before them, so adding, removing or reordering draws or list
 * entries gives the same nick another face. The shapes share a square of 120 units with the face
 * centred at x = 60, which is why parts from different lists fit together.
 */
import type { Gender } from '#connection/schema.generated.ts';
import { Random } from '../community/random.ts';

/**
 * The light colour is at the top of the gradient, the strong one at the bottom. They are picked as
 * a pair.
 */
const backgrounds = [
  ['#ffd6a5', '#ff9f8a'],
  ['#c9f0d8', '#7fd1ae'],
  ['#cfe3ff', '#8fb3f5'],
  ['#e6d2ff', '#b491f0'],
  ['#ffe08a', '#ffb84d'],
  ['#ffc9de', '#f58fb8'],
  ['#b9ecf2', '#5fc0d3'],
  ['#dfe7c8', '#a9bf7a'],
  ['#f3e3d3', '#d3b493'],
  ['#3f4a7a', '#7a5a9e'],
] as const;
const skins = ['#ffe0c7', '#f8cfae', '#f1be96', '#dba27a', '#b97f56', '#8a5a3c'];
const hairColors = ['#2e2320', '#4a3024', '#7a4b2a', '#a8672f', '#d9a441', '#efd08a', '#b5452c', '#8d8d92', '#d8d8dc'];
const dyes = ['#6b4fa0', '#2f7f86', '#d95f8c'];
const clothes = ['#5d4265', '#3c6e8f', '#d9584f', '#e8a33d', '#4f9d69', '#f4f1ec', '#2f2f3f', '#c8638f', '#7b6fd0'];

/**
 * Turns a hair colour into SVG markup. The styles are functions because the colour is picked
 * separately, and both parts of a style have to get the same one. One of the short styles has
 * fixed colours and ignores it.
 */
type Paint = (hair: string) => string;

/** Hairstyles, each with a part behind the head and a part in front of it. */
const styles: Record<'long' | 'short', readonly (readonly [behind: Paint, front: Paint])[]> = {
  long: [
    [
      hair => `<path d="M28 54c0-24 14-36 32-36s32 12 32 36v34c0 8-8 10-14 10H42c-6 0-14-2-14-10z" fill="${hair}"/>`,
      hair => `<path d="M37 52c2-14 10-20 24-20 12 0 20 7 22 20-10-2-18-7-22-13-5 7-14 12-24 13z" fill="${hair}"/>`,
    ],
    [
      hair =>
        `<path d="M30 56c-2-26 12-38 30-38s32 12 30 38c0 8 4 16-2 20-8 5-14 0-14 0H46s-6 5-14 0c-6-4-2-12-2-20z" fill="${hair}"/>`,
      hair => `<path d="M36 54c0-16 9-24 24-24s24 8 24 24c-4-8-9-12-14-13-10 4-26 2-34 13z" fill="${hair}"/>`,
    ],
    [
      hair =>
        `<circle cx="60" cy="17" r="11" fill="${hair}"/><path d="M34 52c0-20 11-31 26-31s26 11 26 31z" fill="${hair}"/>`,
      hair => `<path d="M36 52c1-15 10-22 24-22s23 7 24 22c-8-9-16-13-24-13s-16 4-24 13z" fill="${hair}"/>`,
    ],
    [
      hair =>
        `<g fill="${hair}"><circle cx="34" cy="46" r="13"/><circle cx="86" cy="46" r="13"/><circle cx="41" cy="30" r="14"/><circle cx="79" cy="30" r="14"/><circle cx="60" cy="24" r="15"/><circle cx="32" cy="63" r="11"/><circle cx="88" cy="63" r="11"/></g>`,
      hair =>
        `<g fill="${hair}"><circle cx="46" cy="37" r="8"/><circle cx="58" cy="34" r="9"/><circle cx="71" cy="36" r="8"/></g>`,
    ],
    [
      hair =>
        `<path d="M35 50c0-20 10-30 25-30s25 10 25 30z" fill="${hair}"/><path d="M84 44c16 2 18 26 10 44-3-12-6-26-14-30z" fill="${hair}"/>`,
      hair => `<path d="M36 52c0-16 9-23 24-23s24 7 24 23c-3-7-6-10-10-12-12 3-28 1-38 12z" fill="${hair}"/>`,
    ],
  ],
  short: [
    [
      () => '',
      hair =>
        `<path d="M36 50c-3-18 8-29 25-29 16 0 27 10 23 29-3-6-4-10-8-13-9 3-24 3-32 0-4 3-6 7-8 13z" fill="${hair}"/>`,
    ],
    [
      () => '',
      hair =>
        `<path d="M36 48c-5-14 4-24 12-24 6-8 28-8 34 4 6 6 4 14 2 20-2-8-8-12-14-12s-10 3-18 2c-8-1-13 3-16 10z" fill="${hair}"/>`,
    ],
    [
      () => '',
      hair =>
        `<path d="M37 46c0-12 9-19 23-19s23 7 23 19c-4-5-6-8-9-9H46c-4 1-6 4-9 9z" fill="${hair}" opacity=".85"/>`,
    ],
    [
      () => '',
      hair =>
        `<g fill="${hair}"><circle cx="42" cy="36" r="8"/><circle cx="51" cy="29" r="9"/><circle cx="62" cy="27" r="9"/><circle cx="73" cy="30" r="9"/><circle cx="80" cy="38" r="7"/></g>`,
    ],
    [() => '', () => ''],
    [
      () => '',
      () =>
        `<path d="M34 42c0-16 11-24 26-24s26 8 26 24z" fill="#3c6e8f"/><path d="M32 40h56v7H32z" rx="3" fill="#2f587a"/><circle cx="60" cy="16" r="5" fill="#f4f1ec"/>`,
    ],
  ],
};

/**
 * The eyes sit at x = 50 and x = 70, at a height of about 57, where the circles of `glasses` have
 * their centres. Moving one means moving the other.
 */
const eyes = [
  '<g fill="#33262b"><circle cx="50" cy="57" r="3"/><circle cx="70" cy="57" r="3"/></g>',
  '<g fill="none" stroke="#33262b" stroke-width="2.6" stroke-linecap="round"><path d="M46 58q4-5 8 0"/><path d="M66 58q4-5 8 0"/></g>',
  '<g fill="#33262b"><ellipse cx="50" cy="57" rx="3" ry="3.8"/><ellipse cx="70" cy="57" rx="3" ry="3.8"/></g><g fill="#fff"><circle cx="51" cy="55.6" r="1.1"/><circle cx="71" cy="55.6" r="1.1"/></g>',
  '<circle cx="50" cy="57" r="3" fill="#33262b"/><path d="M66 57h8" stroke="#33262b" stroke-width="2.6" stroke-linecap="round"/>',
];
/**
 * The mouths lie within the area of the beard, so they have to be drawn after it to stay visible.
 */
const mouths = [
  '<path d="M51 70q9 9 18 0" fill="none" stroke="#9c4a44" stroke-width="2.6" stroke-linecap="round"/>',
  '<path d="M50 69h20q-2 10-10 10t-10-10z" fill="#9c3f44"/><path d="M52 69h16v3H52z" fill="#fff"/>',
  '<path d="M53 72q8 4 14-2" fill="none" stroke="#9c4a44" stroke-width="2.6" stroke-linecap="round"/>',
  '<path d="M54 71q6 5 12 0-6-2-12 0z" fill="#c9505c"/>',
];
const glasses =
  '<g fill="#fff" fill-opacity=".25" stroke="#3a2f3a" stroke-width="2"><circle cx="50" cy="57" r="8"/><circle cx="70" cy="57" r="8"/><path d="M58 57h4" fill="none"/></g>';

/** Returns a portrait that is always the same for a nick. */
export function drawPortrait(nick: string, gender: Gender | null | undefined): string {
  const random = new Random(`portrait ${nick}`);
  const [light, strong] = random.pick(backgrounds);
  const skin = random.pick(skins);
  // For MALE, `&&` stops before `chance`, so one draw less is made and the later picks differ from
  // those of the same nick with another gender. Everyone else gets dyed hair with a chance of 12
  // percent.
  const hair = random.pick(gender !== 'MALE' && random.chance(0.12) ? dyes : hairColors);
  const cloth = random.pick(clothes);
  // FEMALE is always long and takes no draw. MALE is long with a chance of 8 percent, anyone else,
  // including null and undefined, with 50 percent.
  const isLong = gender === 'FEMALE' || random.chance(gender === 'MALE' ? 0.08 : 0.5);
  const [behind, front] = random.pick(styles[isLong ? 'long' : 'short']);
  const hasBeard = gender === 'MALE' && random.chance(0.35);
  // Has the colour of the hair. The markup is built in any case, but inserted only if `hasBeard`
  // is set.
  const beard = `<path d="M38 62c2 24 12 28 22 28s20-4 22-28c-4 5-7 6-10 5-6-3-18-3-24 0-3 1-6 0-10-5z" fill="${hair}" opacity=".92"/>`;
  const cheeks = `<g fill="#f0776c" opacity=".28"><circle cx="43" cy="66" r="5"/><circle cx="77" cy="66" r="5"/></g>`;
  // SVG paints in the order of the text, so the parts go from back to front: background, hair
  // behind the head, shoulders and neck, head, beard, cheeks, eyes, nose, mouth, front hair and
  // glasses. The expressions are evaluated in that order too, so moving one that uses `random`
  // changes the faces as well as the layers.
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 120 120" width="240" height="240">
<defs><linearGradient id="b" x2="0" y2="1"><stop stop-color="${light}"/><stop offset="1" stop-color="${strong}"/></linearGradient></defs>
<path d="M0 0h120v120H0z" fill="url(#b)"/><circle cx="${random.between(15, 105)}" cy="${random.between(10, 60)}" r="${random.between(18, 40)}" fill="#fff" opacity=".18"/>
${behind(hair)}
<path d="M14 122c2-22 18-30 46-30s44 8 46 30z" fill="${cloth}"/><path d="M51 76h18v18q-9 8-18 0z" fill="${skin}"/><path d="M51 84q9 7 18 0v4q-9 8-18 0z" opacity=".12"/>
<path d="M36 53c0-16 10-25 24-25s24 9 24 25c0 20-10 33-24 33S36 73 36 53z" fill="${skin}"/>
${hasBeard ? beard : ''}${random.chance(0.6) ? cheeks : ''}
${random.pick(eyes)}<path d="M60 60q3 5-1 6" fill="none" stroke="#000" stroke-opacity=".25" stroke-width="2" stroke-linecap="round"/>
${random.pick(mouths)}${front(hair)}${random.chance(0.25) ? glasses : ''}
</svg>`;
}
