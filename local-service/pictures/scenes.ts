/*
 * Generates SVG pictures from the name of a scene, a seed and a finish. A scene returns only the
 * inside of a picture, in an area of 400 by 300 units, and many of them are composed from helpers
 * such as `sky`, `stars` and `firs`. `drawScene` calls the scene with a new generator for the
 * seed, then adds the crop, the blur and the overlay. Since the finish takes no part in the draws,
 * a name and a seed give the same motif with each finish.
 */
import { Random } from '../community/random.ts';

type Scene = (random: Random) => string;

/**
 * Covers the whole area, so it has to come first in a scene. Its gradient has the fixed id "s", so
 * there can be just one sky per picture.
 */
const sky = (top: string, bottom: string) =>
  `<defs><linearGradient id="s" x2="0" y2="1"><stop stop-color="${top}"/><stop offset="1" stop-color="${bottom}"/></linearGradient></defs><path d="M0 0h400v300H0z" fill="url(#s)"/>`;

/**
 * Stars stay in the upper 170 units. Each one takes four draws, for its place, size and opacity,
 * so another `count` also changes what the scene draws afterwards, such as the firs at the
 * campfire.
 */
const stars = (random: Random, count = 40) =>
  Array.from({ length: count }, () => {
    const [x, y, size] = [random.between(0, 400), random.between(0, 170), random.next() * 1.4 + 0.5];
    return `<circle cx="${x}" cy="${y}" r="${size.toFixed(1)}" fill="#fff" opacity="${(0.4 + random.next() * 0.6).toFixed(1)}"/>`;
  }).join('');

/**
 * `x` is the middle of the tree, and `size` scales both directions: with a `y` of 200 and a `size`
 * of 100, the tip is at 100, the lower edge at 185, and the width is 92. `size` must be positive,
 * because some numbers have a minus sign written in front, and a second one would break the path.
 */
const fir = (x: number, y: number, size: number, color: string) =>
  `<path d="M${x} ${y - size}l${size * 0.32} ${size * 0.45}h-${size * 0.12}l${size * 0.26} ${size * 0.4}h-${size * 0.92}l${size * 0.26}-${size * 0.4}h-${size * 0.12}z" fill="${color}"/>`;

/**
 * With 14 trees placed 31 units apart, the last one is at 403 before its random shift, so a row
 * spans the full width of 400.
 */
const firs = (random: Random, y: number, color: string) =>
  Array.from({ length: 14 }, (_, place) =>
    fir(place * 31 + random.between(-8, 8), y + random.between(-4, 6), random.between(44, 86), color),
  ).join('');

/** Generated pictures for albums and channels. */
export const scenes = {
  // The sun reaches down to 220, but the water is drawn over it from 190 on, so it seems to sink.
  // Just its horizontal place depends on the seed.
  sunset: random =>
    `${sky('#6a4a8c', '#ffb27a')}<circle cx="${random.between(120, 280)}" cy="176" r="44" fill="#ffe3a8"/><path d="M0 190h400v110H0z" fill="#3d4a7c"/><g stroke="#ffcf9a" stroke-width="4" stroke-linecap="round" opacity=".6"><path d="M150 206h100M130 224h70M212 224h80M160 244h90M120 266h60M220 268h60"/></g><path d="M40 190l16-30 4 30zM62 190V152l20 38z" fill="#2a2f52"/>`,
  // The meadow comes after the mountains and hides their straight lower edge at 230.
  mountains: random =>
    `${sky('#8fc7ee', '#eaf6ff')}<circle cx="320" cy="62" r="26" fill="#fff3b8"/><path d="M-20 230L90 80l70 90 60-70 110 130z" fill="#7e8fb3"/><path d="M90 80l30 39-18-6-10 12-14-10-14 8zM220 100l24 28-16-4-12 10-10-12-8 2z" fill="#fff"/><path d="M0 220q100-40 200-8t200-16v104H0z" fill="#7db36a"/>${firs(random, 268, '#3f7a52')}`,
  // The rows go from back to front, each lower and darker than the one before, so that near trees
  // cover distant ones.
  forest: random =>
    `${sky('#cfe8d5', '#f5f8e6')}${firs(random, 200, '#9cc5a1')}${firs(random, 240, '#5f9d76')}${firs(random, 300, '#2f6b50')}`,
  campfire: random =>
    `${sky('#141a3a', '#3d2f5c')}${stars(random)}${firs(random, 226, '#10142b')}<path d="M0 220h400v80H0z" fill="#1c1a30"/><ellipse cx="200" cy="252" rx="120" ry="26" fill="#ff9d47" opacity=".25"/><g stroke="#6b4226" stroke-width="11" stroke-linecap="round"><path d="M165 262l70-20M235 262l-70-20"/></g><path d="M200 150c8 26 34 40 30 70-2 18-14 30-30 30s-30-12-30-30c0-20 18-24 14-44 10 4 14 12 14 22 6-12 6-28 2-48z" fill="#ff8a3c"/><path d="M200 196c4 14 16 20 14 34-1 10-7 16-14 16s-15-6-15-16c0-12 12-16 15-34z" fill="#ffd95c"/>`,
  // The 11 houses are 34 wide and start 38 apart, so they run from -8 to 406 and fill the width.
  // Windows form two columns, with a row for every full 20 units of height: a house of 70 has
  // floor(3.5) * 2 = 6 windows, in rows at 236, 256 and 276. `index % 2` selects the column and
  // half the index, rounded down, the row.
  city: random =>
    `${sky('#232a5c', '#8a5a9c')}${stars(random, 24)}${Array.from({ length: 11 }, (_, place) => {
      const [x, height] = [place * 38 - 8, random.between(70, 190)];
      const windows = Array.from({ length: Math.floor(height / 20) * 2 }, (__, index) =>
        random.chance(0.6)
          ? `<path d="M${x + 7 + (index % 2) * 13} ${306 - height + Math.floor(index / 2) * 20}h7v10h-7z" fill="#ffd98a"/>`
          : '',
      );
      return `<path d="M${x} ${300 - height}h34v${height}h-34z" fill="#1a1c3d"/>${windows.join('')}`;
    }).join('')}`,
  // Takes no generator, like the other scenes with empty parentheses, so the seed makes no
  // difference.
  lighthouse: () =>
    `${sky('#9fd6ee', '#fdf2dc')}<path d="M0 214h400v86H0z" fill="#3f86a8"/><path d="M30 300q60-92 175-92t165 92z" fill="#8aa860"/><path d="M184 214l8-120h32l8 120z" fill="#fff"/><path d="M187 176h42l2 24h-46zM190 128h36l2 24h-40z" fill="#d9483f"/><path d="M188 78h40v18h-40z" fill="#ffe27a"/><path d="M184 78l24-18 24 18z" fill="#8d2f2a"/><g stroke="#fff" stroke-width="5" stroke-linecap="round" fill="none"><path d="M30 240q12-8 24 0t24 0M330 262q12-8 24 0t24 0"/></g><path d="M60 70q10-12 20 0 10-12 20 0M290 96q8-10 16 0 8-10 16 0" fill="none" stroke="#52616b" stroke-width="4"/>`,
  coffee: () =>
    `<path d="M0 0h400v300H0z" fill="#f2dfc9"/><path d="M0 214h400v86H0z" fill="#a9744b"/><ellipse cx="200" cy="232" rx="112" ry="20" fill="#fff"/><path d="M130 130h140q0 96-70 96t-70-96z" fill="#5d8fa6"/><path d="M268 146q44-6 38 28t-50 26" fill="none" stroke="#5d8fa6" stroke-width="13"/><ellipse cx="200" cy="131" rx="70" ry="16" fill="#4a2e1f"/><path d="M200 142q-22-13-10-20 7-3 10 3 3-6 10-3 12 7-10 20z" fill="#f2dfc9"/><g fill="none" stroke="#fff" stroke-width="7" stroke-linecap="round" opacity=".8"><path d="M172 96q-14-20 0-38t0-34M208 92q-14-20 0-38t0-34M242 98q-14-18 0-34"/></g>`,
  cake: () =>
    `<path d="M0 0h400v300H0z" fill="#ffe3ea"/><path d="M0 232h400v68H0z" fill="#f5b5c4"/><ellipse cx="200" cy="244" rx="140" ry="18" fill="#fff"/><path d="M96 140h208v98q-104 20-208 0z" fill="#f6cf91"/><path d="M96 180q104 18 208 0v14q-104 18-208 0z" fill="#c8405a"/><path d="M96 140q104-34 208 0v14q-12 26-26 2-14 32-28 4-14 28-28 0-14 34-30 0-14 28-26 0-14 24-28 0-14 24-42-6z" fill="#fff7ef"/><g fill="#d9344f"><circle cx="150" cy="124" r="13"/><circle cx="200" cy="116" r="13"/><circle cx="250" cy="124" r="13"/></g>`,
  cat: random => {
    // Picked once and kept, because body, ears and head need the same colour.
    const fur = random.pick(['#e59a4b', '#8b8f99', '#4a4048', '#f0e2cf']);
    return `<path d="M0 0h400v300H0z" fill="${random.pick(['#b9dbe6', '#f6d5a8', '#d9cbef'])}"/><path d="M80 310q-6-120 120-120t120 120z" fill="${fur}"/><path d="M118 82l14-62 52 34zM282 82l-14-62-52 34z" fill="${fur}"/><path d="M132 66l8-28 24 18zM268 66l-8-28-24 18z" fill="#f2a7a7"/><ellipse cx="200" cy="122" rx="92" ry="80" fill="${fur}"/><g fill="#f4f7d8"><ellipse cx="164" cy="112" rx="19" ry="21"/><ellipse cx="236" cy="112" rx="19" ry="21"/></g><g fill="#222"><ellipse cx="164" cy="113" rx="7" ry="17"/><ellipse cx="236" cy="113" rx="7" ry="17"/></g><path d="M190 142h20l-10 11z" fill="#e07b86"/><path d="M200 153q-4 14-18 11M200 153q4 14 18 11" fill="none" stroke="#3a2b2b" stroke-width="4" stroke-linecap="round"/><g stroke="#fff" stroke-width="3" opacity=".8"><path d="M134 146l-62-12M134 156l-62 6M266 146l62-12M266 156l62 6"/></g>`;
  },
  dog: random => {
    // Used for body and head, while the ears have a fixed colour. Unlike the cat's, they are drawn
    // after the head, so that they hang over it.
    const fur = random.pick(['#c98b52', '#f3e4cd', '#6d4c3a']);
    return `<path d="M0 0h400v300H0z" fill="${random.pick(['#c9e6b8', '#ffdf9e', '#cfe0f7'])}"/><path d="M86 310q-4-110 114-110t114 110z" fill="${fur}"/><path d="M150 246h100v14H150z" fill="#d9483f"/><circle cx="200" cy="266" r="10" fill="#f7c948"/><ellipse cx="200" cy="126" rx="82" ry="84" fill="${fur}"/><path d="M126 66q-60 10-46 94 34 8 50-44zM274 66q60 10 46 94-34 8-50-44z" fill="#5a3b2c"/><ellipse cx="200" cy="160" rx="44" ry="36" fill="#fff6ea"/><ellipse cx="200" cy="142" rx="16" ry="11" fill="#2c2226"/><g fill="#2c2226"><circle cx="168" cy="110" r="9"/><circle cx="232" cy="110" r="9"/></g><path d="M200 152v12M178 168q22 16 44 0" fill="none" stroke="#2c2226" stroke-width="4" stroke-linecap="round"/><path d="M188 174h24v16q-12 12-24 0z" fill="#ef7f8d"/>`;
  },
  // Flowers keep 8 units away from the sides, so that no blossom with its radius of 7 is cut off
  // in the full view. The stem comes first, and the blossom covers its upper end.
  meadow: random =>
    `${sky('#a9dcf5', '#f4fbe8')}<path d="M0 170q120-40 230-6t170-10v146H0z" fill="#8fc46b"/><path d="M0 224q140-30 400 0v76H0z" fill="#6fae54"/>${Array.from(
      { length: 26 },
      () => {
        const [x, y] = [random.between(8, 392), random.between(190, 286)];
        const color = random.pick(['#f2587a', '#ffcf45', '#fff', '#a678de']);
        return `<path d="M${x} ${y}v18" stroke="#4b8a3c" stroke-width="3"/><circle cx="${x}" cy="${y}" r="7" fill="${color}"/><circle cx="${x}" cy="${y}" r="2.6" fill="#f7a928"/>`;
      },
    ).join('')}`,
  balloon: random =>
    `${sky('#7cc3f0', '#fdf0e0')}<g fill="#fff" opacity=".85"><ellipse cx="80" cy="80" rx="46" ry="16"/><ellipse cx="104" cy="68" rx="30" ry="18"/><ellipse cx="320" cy="130" rx="52" ry="16"/><ellipse cx="300" cy="118" rx="28" ry="16"/></g><path d="M128 118a72 72 0 01144 0q0 44-52 82h-40q-52-38-52-82z" fill="${random.pick(['#e5584f', '#7b5cc9', '#2f9c95'])}"/><path d="M172 200q-28-44-22-96 10-44 50-58 40 14 50 58 6 52-22 96z" fill="#ffd466"/><path d="M192 200q-8-60 8-154 16 94 8 154z" fill="#fff5dd"/><path d="M180 200l6 28M220 200l-6 28" stroke="#6b4a32" stroke-width="3"/><path d="M184 228h32v20q-16 6-32 0z" fill="#8c5e3c"/>`,
  // The instrument is described upright and then turned by 38 degrees around the middle of the
  // picture, so its coordinates refer to the upright position.
  guitar: () =>
    `<path d="M0 0h400v300H0z" fill="#2f2447"/><circle cx="200" cy="150" r="130" fill="#4a3670"/><g transform="rotate(38 200 150)"><path d="M190 10h20v150h-20z" fill="#6b4226"/><path d="M184-8h32v26h-32z" fill="#4a2b18"/><path d="M200 130c30 0 40 16 38 36-2 14 16 24 16 52 0 34-24 52-54 52s-54-18-54-52c0-28 18-38 16-52-2-20 8-36 38-36z" fill="#e09a4a"/><circle cx="200" cy="190" r="20" fill="#3a2418"/><path d="M176 236h48v8h-48z" fill="#3a2418"/><path d="M195 10v226M200 10v226M205 10v226" stroke="#f7ead2" stroke-width="1.5"/></g><g fill="#ffd466"><path d="M66 96q0-8 0-44l30-8v38" fill="none" stroke="#ffd466" stroke-width="6"/><ellipse cx="58" cy="98" rx="11" ry="8"/><ellipse cx="88" cy="86" rx="11" ry="8"/></g>`,
  dice: () =>
    `<path d="M0 0h400v300H0z" fill="#3a8f7d"/><circle cx="200" cy="150" r="170" fill="#47a38f"/><g transform="rotate(-14 140 160)"><rect x="80" y="96" width="124" height="124" rx="22" fill="#fff"/><g fill="#3b2b41"><circle cx="112" cy="128" r="11"/><circle cx="172" cy="128" r="11"/><circle cx="142" cy="158" r="11"/><circle cx="112" cy="188" r="11"/><circle cx="172" cy="188" r="11"/></g></g><g transform="rotate(18 270 140)"><rect x="218" y="70" width="106" height="106" rx="20" fill="#ffcf5c"/><g fill="#3b2b41"><circle cx="246" cy="98" r="10"/><circle cx="271" cy="123" r="10"/><circle cx="296" cy="148" r="10"/></g></g>`,
  castle: random =>
    `${sky('#2d2a5e', '#d77a8a')}${stars(random, 22)}<path d="M0 236q200-50 400 0v64H0z" fill="#1f1b3a"/><path d="M120 120h160v130H120zM96 90h40v160H96zM264 90h40v160h-40zM176 70h48v80h-48z" fill="#4a4274"/><path d="M90 92l26-48 26 48zM258 92l26-48 26 48zM168 72l32-56 32 56z" fill="#a23c5c"/><path d="M184 250v-40q16-22 32 0v40z" fill="#241d3f"/><g fill="#ffdf8a"><path d="M110 120h12v20h-12zM278 120h12v20h-12zM194 96h12v22h-12zM144 156h12v18h-12zM244 156h12v18h-12z"/></g>`,
  football: () =>
    `${sky('#8fd0f2', '#dff3fb')}<path d="M0 176h400v124H0z" fill="#58a552"/><path d="M0 206h400v30H0zM0 266h400v34H0z" fill="#4b9447"/><path d="M70 176V70h260v106" fill="none" stroke="#fff" stroke-width="9"/><path d="M70 90h260M70 112h260M70 134h260M70 156h260M100 70v106M132 70v106M164 70v106M196 70v106M228 70v106M260 70v106M292 70v106" stroke="#fff" stroke-width="1.5" opacity=".7"/><circle cx="200" cy="232" r="38" fill="#fff"/><path d="M200 214l17 12-6 20h-22l-6-20zM200 194v12M237 226l-14 4M222 262l-8-12M178 262l8-12M163 226l14 4" fill="#2b2b33" stroke="#2b2b33" stroke-width="4"/>`,
  // Transformations apply from right to left: a heart is turned around its own origin, then
  // scaled, and moved last, so its size doesn't affect its place.
  hearts: random =>
    `${sky('#ff9db5', '#ffd9c7')}${Array.from({ length: 16 }, () => {
      const size = random.next() * 1.5 + 0.5;
      return `<path transform="translate(${random.between(10, 380)} ${random.between(20, 280)}) scale(${size.toFixed(2)}) rotate(${random.between(-25, 25)})" d="M0 12C-24-6-12-22 0-10 12-22 24-6 0 12z" fill="${random.pick(['#fff', '#f2587a', '#c9305c'])}" opacity=".85"/>`;
    }).join('')}`,
} satisfies Record<string, Scene>;

/**
 * `satisfies` checks the entries without widening the keys, so this is a union of the actual names
 * and grows with each new scene.
 */
export type SceneName = keyof typeof scenes;
export const sceneNames = Object.keys(scenes) as SceneName[];

/**
 * These are drawn on top of the scene. The overlays reach from -99 to 900, so they cover the full
 * view as well as the square one.
 */
const finishes = {
  '': '',
  square: '',
  blurred: '<path d="M-99 0h999v300H-99z" fill="#000" opacity=".12"/>',
  // For backgrounds of a chat, so that its text stays legible.
  dim: '<path d="M-99 0h999v300H-99z" fill="#14182a" opacity=".72"/>',
  pale: '<path d="M-99 0h999v300H-99z" fill="#fffaf2" opacity=".8"/>',
};
export type SceneFinish = keyof typeof finishes;

export function drawScene(name: SceneName, seed: string, finish: SceneFinish = ''): string {
  // `square` and `blurred` show the middle 300 of the 400 units. At two pixels per unit, this
  // gives 600 by 600 instead of 800 by 600. The 50 units cut off on each side still feed the blur,
  // which has a deviation of 16 and fades out within about 48.
  const [left, width] = finish === 'square' || finish === 'blurred' ? [50, 300] : [0, 400];
  const blur = finish === 'blurred' ? '<filter id="f"><feGaussianBlur stdDeviation="16"/></filter>' : '';
  // The cast gives the entries one common signature, so that scenes without a parameter can be
  // called the same way and ignore the generator.
  const drawn = (scenes[name] as Scene)(new Random(seed));
  // The filter applies to the group alone, so an overlay after it isn't blurred and keeps its
  // strength up to the edges.
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="${left} 0 ${width} 300" width="${width * 2}" height="600">${blur}<g${blur && ' filter="url(#f)"'}>${drawn}</g>${finishes[finish]}</svg>`;
}
