/*
 * Builds the whole scene as one SVG string. The layers are painted from back to front: sky, stars,
 * hills with houses, meadow, glow, lights, and then the group around the fire. Everything is
 * placed relative to the fire's position and scale or to the size of the frame. One seeded
 * generator is handed from layer to layer, so a further random call in one of them changes all
 * that come after it.
 */
import { drawMurvel, type Murvel } from './murvel.ts';

/**
 * The frame also decides how much is drawn: the numbers of stars, houses, plants and bulbs follow
 * from its size, so a wider picture is filled and not stretched.
 */
interface Frame {
  width: number;
  height: number;
  /** The fire's position, and the scale of everything around it. With 1, marbles are about 60 px wide. */
  fire: { x: number; y: number; scale: number };
}

/** The marbles around the fire, positioned relative to it. */
const friends: Murvel[] = [
  { x: -330, y: -62, r: 50, hue: 205, ribbon: 320, face: 'talk', wears: 'headphones', look: 1, tilt: 6, fire: 1 },
  { x: -205, y: -34, r: 66, hue: 268, ribbon: 45, face: 'laugh', look: 1, tilt: -8, fire: 1 },
  { x: 196, y: -36, r: 64, hue: 342, ribbon: 200, face: 'smile', wears: 'bow', look: -1, tilt: 8, fire: -1 },
  { x: 318, y: -58, r: 48, hue: 150, ribbon: 60, face: 'amazed', wears: 'sprout', look: -1, tilt: -5, fire: -1 },
  { x: -104, y: 62, r: 50, hue: 28, ribbon: 350, face: 'wink', wears: 'cap', look: 0.6, tilt: -12, fire: 1 },
  { x: 116, y: 66, r: 54, hue: 178, ribbon: 290, face: 'dream', wears: 'scarf', look: -0.6, tilt: 10, fire: -1 },
];

/**
 * An evening in the community: marbles around a campfire, with strings of lights above and a town in the background.
 */
export function drawCampfireScene({ width, height, fire }: Frame) {
  const random = seededRandom(7);
  // The height of the horizon, from which the hills, the meadow and the stars take their place.
  // With the fire at 600 and a scale of 1 it is 504.
  const ground = fire.y - 96 * fire.scale;
  // The helpers refer to the gradients in `defs` by id, so a renamed id has to change there too.
  // The first four friends are painted before the fire and the others after it, so the order in
  // `friends` decides who sits behind it. The bubbles have fixed positions above the first and the
  // third friend and have to move along with them.
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">
  <defs>
    <filter id="soft" x="-30%" y="-100%" width="160%" height="300%"><feGaussianBlur stdDeviation="7"/></filter>
    <filter id="blur" x="-50%" y="-50%" width="200%" height="200%"><feGaussianBlur stdDeviation="${14 * fire.scale}"/></filter>
    <linearGradient id="sky" x2="0" y2="1">
      <stop offset="0" stop-color="#2a1a4d"/><stop offset=".34" stop-color="#5a3a7c"/><stop offset=".62" stop-color="#a65f96"/>
      <stop offset=".84" stop-color="#ef9a8d"/><stop offset="1" stop-color="#ffcf9a"/>
    </linearGradient>
    <linearGradient id="far" x2="0" y2="1"><stop offset="0" stop-color="#8a5590"/><stop offset="1" stop-color="#6d4382"/></linearGradient>
    <linearGradient id="near" x2="0" y2="1"><stop offset="0" stop-color="#5a3672"/><stop offset="1" stop-color="#3a2154"/></linearGradient>
    <linearGradient id="meadow" x2="0" y2="1"><stop offset="0" stop-color="#4b2c63"/><stop offset="1" stop-color="#25133a"/></linearGradient>
    <radialGradient id="glow"><stop offset="0" stop-color="#ffc069" stop-opacity=".85"/><stop offset=".35" stop-color="#ff9a56" stop-opacity=".38"/><stop offset="1" stop-color="#ff8a50" stop-opacity="0"/></radialGradient>
    <radialGradient id="bulb"><stop offset="0" stop-color="#ffe9a8" stop-opacity=".9"/><stop offset="1" stop-color="#ffc864" stop-opacity="0"/></radialGradient>
    <linearGradient id="flame" x2="0" y2="1"><stop offset="0" stop-color="#ff7a45"/><stop offset="1" stop-color="#ffb23e"/></linearGradient>
  </defs>
  <rect width="${width}" height="${ground + 40}" fill="url(#sky)"/>
  ${drawStars(width, ground * 0.6, random)}
  ${drawHills(width, ground, fire.scale, random)}
  <path d="M0 ${ground + 26}Q${width * 0.3} ${ground - 30} ${width * 0.55} ${ground}T${width} ${ground + 12}V${height}H0z" fill="url(#meadow)"/>
  ${drawMeadow(width, height, ground, fire.scale, random)}
  <ellipse cx="${fire.x}" cy="${fire.y}" rx="${620 * fire.scale}" ry="${230 * fire.scale}" fill="url(#glow)"/>
  ${drawLights(width, height, fire.scale)}
  <g transform="translate(${fire.x} ${fire.y}) scale(${fire.scale})">
    ${friends.slice(0, 4).map(drawMurvel).join('')}
    ${drawFire()}
    ${friends.slice(4).map(drawMurvel).join('')}
    ${drawBubble(-330, -166, -1, '<path d="M0 13C-30 -8 -14 -28 0 -13C14 -28 30 -8 0 13z" fill="#ff5d86"/>')}
    ${drawBubble(214, -170, 1, '<g fill="#996ce6"><circle cx="-17" r="6"/><circle r="6"/><circle cx="17" r="6"/></g>')}
  </g>
</svg>`;
}

function drawStars(width: number, height: number, random: () => number) {
  // One star for each 9000 square px: an area of 1200 by 300 gets 40.
  return Array.from({ length: Math.round((width * height) / 9000) }, () => {
    // The third power makes small stars more frequent. The size lies between 0.6 and 2.8, and a
    // random value of 0.5 gives just 0.875.
    const size = 0.6 + random() ** 3 * 2.2;
    // The exponent 1.4 draws the stars towards the top: 0.5 becomes about 0.38, so half of them
    // can be expected in the upper 38% of the area.
    return `<circle cx="${(random() * width).toFixed()}" cy="${(random() ** 1.4 * height).toFixed()}" r="${size.toFixed(1)}" fill="#fff" opacity="${(0.25 + random() * 0.65).toFixed(2)}"/>`;
  }).join('');
}

/**
 * Paints the far hill, then the houses, then the near hill, which therefore overlaps the houses.
 * Both hills reach below the horizon, where the meadow is painted over them.
 */
function drawHills(width: number, ground: number, scale: number, random: () => number) {
  const far = ground - 70 * scale;
  const near = ground - 22 * scale;
  // One house for each 46 px at a scale of 1, so 26 of them for a width of 1200.
  const houses = Array.from({ length: Math.round(width / (46 * scale)) }, (_, index) => {
    // Moves a house by up to 70% of its slot to the right, which keeps the row irregular but in
    // order.
    const x = (index + random() * 0.7) * 46 * scale;
    const size = (16 + random() * 16) * scale;
    // The upper end of the walls, 6 to 20 px above the near line at a scale of 1. The roof rises
    // from here.
    const y = near - 6 * scale - random() * 14 * scale;
    // About 72% of the windows are lit.
    const lit = random() < 0.72 ? '#ffd98a' : '#6a4486';
    // The outline goes up the left wall, over the roof and down the right wall. A size of 20 gives
    // a house 20 wide, with walls of 32 and a roof of 9. The window is placed as a share of the
    // size, so it grows with the house.
    return `<path d="M${x} ${y + size * 1.6}V${y}l${size / 2} ${-size * 0.45}l${size / 2} ${size * 0.45}v${size * 1.6}z" fill="#4d2e68"/>
    <rect x="${x + size * 0.34}" y="${y + size * 0.2}" width="${size * 0.3}" height="${size * 0.34}" rx="1" fill="${lit}"/>`;
  }).join('');
  return `<path d="M0 ${far}C${width * 0.2} ${far - 70 * scale} ${width * 0.32} ${far + 30 * scale} ${width * 0.52} ${far - 20 * scale}S${width * 0.84} ${far - 90 * scale} ${width} ${far - 10 * scale}V${ground + 60}H0z" fill="url(#far)"/>
  ${houses}
  <path d="M0 ${near + 20 * scale}C${width * 0.25} ${near - 14 * scale} ${width * 0.4} ${near + 30 * scale} ${width * 0.66} ${near + 8 * scale}S${width * 0.9} ${near} ${width} ${near + 18 * scale}V${ground + 80}H0z" fill="url(#near)"/>`;
}

/** Grass, a few flowers, and fireflies over them. */
function drawMeadow(width: number, height: number, ground: number, scale: number, random: () => number) {
  // The space between the horizon and the lower edge, over which the plants are spread.
  const depth = height - ground;
  return Array.from({ length: Math.round(width / (13 * scale)) }, () => {
    // One value sets both the height in the picture and the size, so plants further down are
    // larger and seem closer.
    const nearness = random();
    // Starts at 14% of the depth, which leaves a strip below the horizon empty.
    const [x, y] = [random() * width, ground + depth * (0.14 + nearness * 0.86)];
    const size = (7 + nearness * 15) * scale;
    // Splits the plants with a single draw: below 0.1 a firefly, below 0.17 a pink flower, below
    // 0.24 a lilac one, and otherwise plain grass.
    const kind = random();
    // A firefly takes the place of the grass. It hovers three sizes above its spot, as a small dot
    // within a larger glow.
    if (kind < 0.1) {
      return `<circle cx="${x}" cy="${y - size * 3}" r="${9 * scale}" fill="url(#bulb)"/><circle cx="${x}" cy="${y - size * 3}" r="${1.8 * scale}" fill="#fff3c4"/>`;
    }
    const bloom =
      kind < 0.24
        ? `<circle cx="${x}" cy="${y - size * 1.1}" r="${size * 0.2}" fill="${kind < 0.17 ? '#ffc2d4' : '#d9c2ff'}"/>`
        : '';
    // Three blades from one root, bent to the left, straight, and bent to the right. The middle
    // one is 1.1 sizes high, which is just where the blossom sits.
    return `<path d="M${x} ${y}q${-size * 0.1} ${-size * 0.6} ${-size * 0.5} ${-size * 0.8}M${x} ${y}v${-size * 1.1}M${x} ${y}q${size * 0.1} ${-size * 0.5} ${size * 0.5} ${-size * 0.7}" fill="none" stroke="#6d4a86" stroke-width="${size * 0.11}" stroke-linecap="round" opacity=".8"/>${bloom}`;
  }).join('');
}

/** Two strings of bulbs that hang across the sky. */
function drawLights(width: number, height: number, scale: number) {
  // The first string ends and the second begins above the upper edge, so these ends are out of
  // sight. The outer ends lie 30 px beyond the sides.
  const strings = [
    { from: [-30, height * 0.07], to: [width * 0.6, height * -0.04], sag: height * 0.1 },
    { from: [width * 0.5, height * -0.05], to: [width + 30, height * 0.08], sag: height * 0.09 },
  ] as const;
  return strings
    .map(({ from, to, sag }) => {
      // A quadratic curve passes halfway between its control point and the middle of its ends, so
      // the sag is doubled here. With ends at 70 and -40 and a sag of 100, the control point is at
      // 215 and the curve's middle at 115, which is 100 below the average of 15.
      const middle = [(from[0] + to[0]) / 2, (from[1] + to[1]) / 2 + sag * 2] as const;
      // The same curve that `Q` draws in the path below, worked out for one axis, so that the
      // bulbs follow the wire.
      const at = (t: number, axis: 0 | 1) =>
        (1 - t) ** 2 * from[axis] + 2 * t * (1 - t) * middle[axis] + t ** 2 * to[axis];
      // A bulb for about each 74 px at a scale of 1: a string of 750 px gets 10.
      const count = Math.round((to[0] - from[0]) / (74 * scale));
      const bulbs = Array.from({ length: count }, (_, index) => {
        // Half a step keeps bulbs away from the ends: 10 bulbs run from 0.05 to 0.95.
        const t = (index + 0.5) / count;
        // The bulb's centre hangs a little below the wire, by 9 px at a scale of 1.
        const [x, y] = [at(t, 0), at(t, 1) + 9 * scale];
        return `<circle cx="${x}" cy="${y}" r="${34 * scale}" fill="url(#bulb)" opacity=".75"/><ellipse cx="${x}" cy="${y}" rx="${5.5 * scale}" ry="${7.5 * scale}" fill="#fff0c2"/>`;
      }).join('');
      // An array in a template prints its numbers with a comma between them, which a path accepts
      // as a point.
      return `<path d="M${from}Q${middle} ${to}" fill="none" stroke="#1d0f33" stroke-width="${2 * scale}" opacity=".7"/>${bulbs}`;
    })
    .join('');
}

/**
 * Drawn around the origin, with negative values going up, so the caller has to move it into place.
 * The caller's SVG also has to define the gradients `glow` and `flame`.
 */
export function drawFire() {
  // Each spark is given as x, y and radius.
  const sparks = [
    [-20, -120, 3],
    [16, -150, 2.5],
    [34, -108, 2],
    [-38, -166, 2],
    [6, -196, 1.8],
    [46, -182, 1.6],
  ];
  // Later shapes cover earlier ones: the glow, the crossed logs, the large flame, the bright one
  // within it, and the sparks.
  return `<circle cy="-34" r="120" fill="url(#glow)"/>
  <g stroke-linecap="round" stroke-width="17"><path d="M-50 22L46 4" stroke="#5b3327"/><path d="M50 22L-46 4" stroke="#75432f"/></g>
  <path d="M-38 6C-58 -30 -24 -42 -26 -74C-2 -62 2 -44 4 -34C12 -46 12 -60 8 -100C44 -70 58 -24 38 6Q0 24 -38 6z" fill="url(#flame)"/>
  <path d="M-20 8C-32 -14 -12 -24 -10 -44C8 -32 10 -20 14 -12C20 -20 20 -28 20 -34C34 -16 30 0 20 8Q0 18 -20 8z" fill="#ffe08a"/>
  ${sparks.map(([x, y, r]) => `<circle cx="${x}" cy="${y}" r="${r}" fill="#ffd37a"/>`).join('')}`;
}

/** A speech bubble; the tail points down to its speaker. */
function drawBubble(x: number, y: number, side: number, content: string) {
  // `side` is 1 or -1 and mirrors the tail, whose tip is at 4 px to the left or right of the
  // centre and 44 below it. The tail begins at 24, inside the body that reaches down to 28, so no
  // gap shows. The content is drawn around the centre of the bubble.
  return `<g transform="translate(${x} ${y})">
    <path d="M${side * -6} 24l${side * 2} 20l${side * 20} -20z" fill="#fffaf2"/><rect x="-40" y="-30" width="80" height="58" rx="27" fill="#fffaf2"/>${content}
  </g>`;
}

/** A random number generator with a fixed seed, so that the pictures are the same each time. */
function seededRandom(seed: number) {
  // The seed must not be 0 or a multiple of the modulus, because the state would then stay at 0.
  let state = seed;
  return () => {
    // The product stays below 2 to the power of 53, so it is exact and gives the same numbers
    // everywhere. The state never reaches 0 or the modulus, so the results lie strictly between 0
    // and 1. A seed of 7 begins with 337,897, or about 0.00016.
    state = (state * 48271) % 2147483647;
    return state / 2147483647;
  };
}
