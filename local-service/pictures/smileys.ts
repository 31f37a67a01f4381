/**
 * Builds small SVG pictures as strings: faces put together from tables of fragments, and objects
 * drawn in one piece. A `Face` description names one entry per table, and `drawFace` looks these
 * up and stacks them on a gradient circle, while `drawObject` looks up a single finished drawing.
 * Both end in `svg`, so faces and objects share one coordinate system and one size. The fragments
 * depend on that system, and those with the class `l` also depend on the style that `drawFace`
 * writes. Nothing is kept between calls, so the same description gives the same string.
 */
const eyes = {
  dots: '<g fill="#4a2b12"><ellipse cx="11.5" cy="13" rx="1.9" ry="2.5"/><ellipse cx="20.5" cy="13" rx="1.9" ry="2.5"/></g>',
  happy: '<g class="l"><path d="M8.8 14.2q2.7-4 5.4 0M17.8 14.2q2.7-4 5.4 0"/></g>',
  closed: '<g class="l"><path d="M8.8 12.6q2.7 3 5.4 0M17.8 12.6q2.7 3 5.4 0"/></g>',
  wink: '<ellipse cx="11.5" cy="13" rx="1.9" ry="2.5" fill="#4a2b12"/><path class="l" d="M17.8 13.6q2.7-2.8 5.4 0"/>',
  big: '<g fill="#fff" stroke="#4a2b12"><circle cx="11.3" cy="12.6" r="3.6"/><circle cx="20.7" cy="12.6" r="3.6"/></g><g fill="#4a2b12"><circle cx="11.8" cy="13" r="1.6"/><circle cx="20.2" cy="13" r="1.6"/></g>',
  up: '<g fill="#fff" stroke="#4a2b12"><circle cx="11.3" cy="12.6" r="3.4"/><circle cx="20.7" cy="12.6" r="3.4"/></g><g fill="#4a2b12"><circle cx="12.4" cy="10.8" r="1.5"/><circle cx="21.8" cy="10.8" r="1.5"/></g>',
  hearts:
    '<g fill="#e63a56"><path d="M11.2 16C5.6 12 8.2 8.4 11.2 10.9 14.2 8.4 16.8 12 11.2 16zM20.8 16c-5.6-4-3-7.6 0-5.1 3-2.5 5.6 1.1 0 5.1z"/></g>',
  stars:
    '<g fill="#fff7c9" stroke="#d98a12" stroke-width=".6"><path d="M11.2 8.6l1.2 2.7 3 .3-2.3 2 .7 2.9-2.6-1.5-2.6 1.5.7-2.9-2.3-2 3-.3zM20.8 8.6l1.2 2.7 3 .3-2.3 2 .7 2.9-2.6-1.5-2.6 1.5.7-2.9-2.3-2 3-.3z"/></g>',
  cross: '<g class="l"><path d="M9.3 11l4 4M13.3 11l-4 4M18.7 11l4 4M22.7 11l-4 4"/></g>',
  angry:
    '<g class="l"><path d="M8.4 9.6l5.4 2.4M23.6 9.6l-5.4 2.4"/></g><g fill="#4a2b12"><circle cx="11.9" cy="14" r="1.8"/><circle cx="20.1" cy="14" r="1.8"/></g>',
  worried:
    '<g class="l"><path d="M8.6 10.8l4.6-2M23.4 10.8l-4.6-2"/></g><g fill="#4a2b12"><circle cx="11.5" cy="13.6" r="1.9"/><circle cx="20.5" cy="13.6" r="1.9"/></g>',
  shades:
    '<path d="M5.4 10.4h21.2v1.4q-.6 5-5 5t-4.8-4.4h-1.6q-.4 4.4-4.8 4.4t-5-5z" fill="#2b2430"/><path d="M8 12l3-1M19 12l3-1" stroke="#fff" stroke-width=".9" opacity=".7"/>',
} as const;

/**
 * Mouths sit below the eyes, around x = 16, the middle of the face. As y grows downwards in SVG,
 * the sign of a curve's control point decides the mood: `smile` starts at y 19.2 with a control
 * point 5.4 lower and so sags to 21.9, while `sad` starts at 23 with one 5 higher and rises to
 * 20.5. In `grin` and `laugh` the dark opening has to come first, because the teeth and the tongue
 * are painted over it.
 */
const mouths = {
  smile: '<path class="l" d="M10.4 19.2q5.6 5.4 11.2 0"/>',
  grin: '<path d="M9 18.4h14q-1 7-7 7t-7-7z" fill="#7a2230"/><path d="M10 18.4h12v2H10z" fill="#fff"/>',
  laugh:
    '<path d="M8 17.4h16q-.8 9.2-8 9.2t-8-9.2z" fill="#7a2230"/><path d="M9.4 17.4h13.2v2.2H9.4z" fill="#fff"/><path d="M11.8 24.2q4.2-3.2 8.4 0-1.8 2.3-4.2 2.3t-4.2-2.3z" fill="#f0707c"/>',
  flat: '<path class="l" d="M11 21h10"/>',
  sad: '<path class="l" d="M11 23q5-5 10 0"/>',
  small: '<path class="l" d="M13.4 21q2.6 1.8 5.2 0"/>',
  oh: '<ellipse cx="16" cy="21.6" rx="2.9" ry="3.7" fill="#7a2230"/>',
  tongue:
    '<path class="l" d="M10.4 18.8q5.6 4.4 11.2 0"/><path d="M15.4 21.4h5.2v3.4q-2.6 3-5.2 0z" fill="#f0707c" stroke="#b53d4c" stroke-width=".7"/>',
  kiss: '<path d="M15.8 18.2q3.6.8 1 2.6 3 1.4-1 3" fill="none" stroke="#b5283c" stroke-width="1.7" stroke-linecap="round"/>',
  wave: '<path class="l" d="M10 21.4q2-2.6 4 0t4 0 4 0"/>',
  smirk: '<path class="l" d="M11.4 21.4q6 2 9.6-2.4"/>',
  teeth:
    '<rect x="9.6" y="18.4" width="12.8" height="5.4" rx="2.6" fill="#fff" stroke="#4a2b12" stroke-width="1.1"/><path d="M12.8 18.6v5M16 18.6v5M19.2 18.6v5M9.8 21.1h12.4" stroke="#4a2b12" stroke-width=".7"/>',
  zip: '<path d="M10 21h12" stroke="#8f8f9c" stroke-width="2.6" stroke-dasharray="1.2 .8"/><circle cx="22.4" cy="21" r="1.6" fill="#8f8f9c"/>',
} as const;

/**
 * Extras are drawn after the eyes and the mouth and therefore cover them. `magnifier` needs this:
 * its lens lies over the right eye, and its fill opacity of .55 lets the eye show through. These
 * fragments carry their own colours and strokes instead of using the class `l`. `tear` and `heart`
 * contain an animation inside their path, which moves only that path and adds to the motion of the
 * whole face.
 */
const extras = {
  blush: '<g fill="#f26d5b" opacity=".5"><circle cx="7.6" cy="18" r="2.7"/><circle cx="24.4" cy="18" r="2.7"/></g>',
  tear: '<path d="M22.6 16q3.4 5 0 6.4-3.4-1.4 0-6.4z" fill="#58b4ee"><animateTransform attributeName="transform" type="translate" values="0 0;0 5;0 0" dur="1.6s" repeatCount="indefinite"/></path>',
  streams: '<g fill="#58b4ee" opacity=".85"><path d="M9.4 15h3.6v13l-3.6-1.6zM19 15h3.6v11.4L19 28z"/></g>',
  joy: '<g fill="#58b4ee"><path d="M6.4 14.4q-4.6 3.4-2.2 5.4 3 .4 2.2-5.4zM25.6 14.4q4.6 3.4 2.2 5.4-3 .4-2.2-5.4z"/></g>',
  sweat: '<path d="M25 4.4q3.6 5.2 0 6.6-3.6-1.4 0-6.6z" fill="#58b4ee"/>',
  heart:
    '<path d="M25.4 13C19 8.4 22 4.2 25.4 7.1 28.8 4.2 31.8 8.4 25.4 13z" fill="#e63a56"><animateTransform attributeName="transform" type="translate" values="0 0;0 -3;0 0" dur="1.2s" repeatCount="indefinite"/></path>',
  sleep:
    '<g fill="#5d74c9" font-family="sans-serif" font-weight="700"><text x="21" y="9" font-size="8">z</text><text x="26" y="5.6" font-size="6">z</text></g>',
  halo: '<ellipse cx="16" cy="3.2" rx="7.4" ry="2" fill="none" stroke="#f5c531" stroke-width="1.7"/>',
  horns: '<path d="M6.4 8.4Q4.6 4 6 1.4q1.6 3 5 3.8zM25.6 8.4Q27.4 4 26 1.4q-1.6 3-5 3.8z" fill="#b5283c"/>',
  party:
    '<path d="M10 6.6L16.6-.4l4.8 6.2q-5.8-1.8-11.4.8z" fill="#8a4fd0"/><path d="M12.6 4.2l7 0" stroke="#ffd95c" stroke-width="1.3"/><circle cx="16.6" cy=".6" r="1.5" fill="#ffd95c"/><g><circle cx="3" cy="7" r="1.1" fill="#e63a56"/><circle cx="29" cy="9" r="1.1" fill="#3fa96b"/><circle cx="27" cy="2.6" r="1.1" fill="#58b4ee"/></g>',
  crown:
    '<path d="M8.6 7.4L7.4.6l4.6 3L16 -.4l4 4 4.6-3-1.2 6.8q-7.4-2.4-14.8 0z" fill="#f5c531" stroke="#c98f14" stroke-width=".6"/>',
  cap: '<path d="M5.6 9.6Q6.6 1.6 16 1.6t10.4 8q-10.4-3-20.8 0z" fill="#3c6e8f"/><path d="M24 8.6q6 .4 7.4 3-4 .4-7.4-1z" fill="#2f587a"/>',
  chef: '<path d="M8.4 8.6V5Q4.6 1.6 9 .2q2-2.6 7-1 5-1.6 7 1 4.4 1.4.6 4.8v3.6q-7.6-2-15.2 0z" fill="#fff" stroke="#c9c3cf" stroke-width=".6"/>',
  notes:
    '<g fill="#8a4fd0"><path d="M25 11.4V4l4.6-1.2v7" fill="none" stroke="#8a4fd0" stroke-width="1.1"/><circle cx="24" cy="11.6" r="1.5"/><circle cx="28.6" cy="10" r="1.5"/></g>',
  question: '<text x="23.4" y="9.4" font-family="sans-serif" font-weight="800" font-size="11" fill="#5d4265">?</text>',
  steam:
    '<g fill="none" stroke="#b8b2bf" stroke-width="1.7" stroke-linecap="round"><path d="M3 10q-3-2 0-4.4M29 10q3-2 0-4.4"/></g>',
  hands:
    '<g fill="#f5b52e" stroke="#c98f14" stroke-width=".7"><circle cx="5" cy="25" r="3.7"/><circle cx="27" cy="25" r="3.7"/></g>',
  hug: '<g fill="none" stroke="#e8a31f" stroke-width="4" stroke-linecap="round"><path d="M4.6 20q3 9 9 7.4M27.4 20q-3 9-9 7.4"/></g>',
  magnifier:
    '<circle cx="21" cy="13" r="5.4" fill="#dff2ff" fill-opacity=".55" stroke="#5d4265" stroke-width="1.6"/><path d="M25 17l4.4 5" stroke="#5d4265" stroke-width="2.4" stroke-linecap="round"/>',
} as const;

/**
 * Each pair is a light colour followed by a strong one, and `drawFace` takes them by position, so
 * swapping them would turn the shading inside out. `as const` keeps the pairs as tuples of two, so
 * that destructuring gives two strings.
 */
const skins = {
  yellow: ['#ffe36b', '#f5b52e'],
  green: ['#cfe88a', '#7fb04a'],
  red: ['#ff9c7a', '#e0503f'],
  blue: ['#d5ecff', '#7fb2e6'],
  pink: ['#ffd0de', '#f28cab'],
  purple: ['#d9b6ff', '#9a62d6'],
} as const;
/**
 * An `animateTransform` moves the element that contains it, so these fragments only work as direct
 * children of the group that should move. Each list of values ends where it starts, which makes
 * the loop run without a jump. `wobble` turns by 9 degrees to both sides around 16 17, the centre
 * of the circle in `drawFace`; if that circle moves, this point has to move too.
 */
const motions = {
  bounce:
    '<animateTransform attributeName="transform" type="translate" values="0 0;0 -2.4;0 0" dur=".7s" repeatCount="indefinite"/>',
  wobble:
    '<animateTransform attributeName="transform" type="rotate" values="-9 16 17;9 16 17;-9 16 17" dur="1.1s" repeatCount="indefinite"/>',
  shake:
    '<animateTransform attributeName="transform" type="translate" values="-1 0;1 0;-1 0" dur=".25s" repeatCount="indefinite"/>',
} as const;

/**
 * Describes a face by the names of its parts. The types come from the keys of the tables, so a new
 * drawing can be used as soon as it is in its table, and a misspelt name in typed code does not
 * compile.
 */
export interface Face {
  /**
   * Both eyes come as one fragment, which is how `wink` can have two different ones. The slope of
   * the brows separates two similar looks: in `angry` they drop by 2.4 towards the nose, in
   * `worried` they rise by 2.
   */
  readonly eyes: keyof typeof eyes;
  /**
   * Required like the eyes: there is no default, so a face without a visible mouth would need an
   * entry of its own in the table.
   */
  readonly mouth: keyof typeof mouths;
  /**
   * At most one extra fits into a face. A combination, such as a hat with a tear, needs its own
   * entry in `extras`.
   */
  readonly extra?: keyof typeof extras;
  /**
   * Yellow if left out.
   */
  readonly skin?: keyof typeof skins;
  /**
   * The face stands still if this is left out, though an extra with its own animation still moves.
   */
  readonly motion?: keyof typeof motions;
}

/**
 * Looks up each part and joins the fragments from back to front. `eyes` is renamed to `look`
 * because a local variable of that name would hide the table that is needed below. For example,
 * `dots` with `smile` and nothing else gives a yellow face without an extra and without motion.
 */
export function drawFace({ eyes: look, mouth, extra, skin = 'yellow', motion }: Face): string {
  // The light colour is the highlight at the upper left; the strong one is used for the rim of the
  // gradient and again for the outline.
  const [light, strong] = skins[skin];
  // SVG paints in document order, so the circle has to come before the eyes, the mouth and the
  // extra. Missing options become empty strings, as the template would otherwise print "undefined"
  // into the markup. The motion stands inside the group and thus moves everything in it together.
  // The gradient starts at 40 % and 30 % of the circle's box, and its radius of .8 puts the lower
  // right rim at about 90 % of the way to the strong colour. All faces use the id `f`, which
  // assumes that each picture is a document of its own.
  return svg(`<defs><radialGradient id="f" cx=".4" cy=".3" r=".8"><stop stop-color="${light}"/><stop offset="1" stop-color="${strong}"/></radialGradient></defs>
<style>.l{fill:none;stroke:#4a2b12;stroke-width:1.8;stroke-linecap:round}</style>
<g>${motion ? motions[motion] : ''}<circle cx="16" cy="17" r="13.4" fill="url(#f)" stroke="${strong}" stroke-width=".8"/>${eyes[look]}${mouths[mouth]}${extra ? extras[extra] : ''}</g>`);
}

/** Smileys that show an object instead of a face. */
export const objects = {
  heart: `<path d="M16 28C-4 14 6 1 16 9.4 26 1 36 14 16 28z" fill="#e63a56"><animateTransform attributeName="transform" type="scale" values="1;.92;1" dur="1s" repeatCount="indefinite" additive="sum"/></path><path d="M8 12q1-4 4.6-4" fill="none" stroke="#fff" stroke-width="2" stroke-linecap="round" opacity=".7"/>`,
  rose: '<path d="M16 14v16M16 22q-7-1-8-6 6 0 8 6zM16 26q6-1 8-5-6-1-8 5z" fill="#4f9d56" stroke="#3c8245" stroke-width="1.4"/><path d="M16 2q8 1 7 8-1 6-7 6t-7-6q-1-7 7-8z" fill="#d92c4c"/><path d="M12 7q4-3 8 0-1 5-4 5t-4-5zM16 7v3" fill="none" stroke="#8f142e" stroke-width="1.2"/>',
  coffee:
    '<path d="M5 13h17v8q0 7-8.5 7T5 21z" fill="#fff" stroke="#a88" stroke-width=".8"/><path d="M22 15q7-1 6 4t-7 4" fill="none" stroke="#fff" stroke-width="2.4"/><path d="M22 15q7-1 6 4t-7 4" fill="none" stroke="#a88" stroke-width=".8"/><ellipse cx="13.5" cy="13.4" rx="7.6" ry="2" fill="#5a3623"/><g fill="none" stroke="#b8b2bf" stroke-width="1.6" stroke-linecap="round"><path d="M10 9q-2-2 0-4t0-4M16 9q-2-2 0-4t0-4"/></g>',
  cake: '<path d="M4 16h24v11H4z" fill="#f6cf91"/><path d="M4 20h24v3H4z" fill="#c8405a"/><path d="M4 14q12-4 24 0v3q-2 4-4 0-2 4-4 0-2 4-4 0-2 4-4 0-2 4-4 0-2 4-4 0z" fill="#fff"/><path d="M15 5h2v8h-2z" fill="#58b4ee"/><path d="M16 .6q2.6 3 0 4.6-2.6-1.6 0-4.6z" fill="#ffb32e"/>',
  sun: '<g><animateTransform attributeName="transform" type="rotate" from="0 16 16" to="360 16 16" dur="12s" repeatCount="indefinite"/><path d="M16 0v6M16 26v6M0 16h6M26 16h6M4.7 4.7l4.2 4.2M23.1 23.1l4.2 4.2M4.7 27.3l4.2-4.2M23.1 8.9l4.2-4.2" stroke="#f5a623" stroke-width="2.6" stroke-linecap="round"/></g><circle cx="16" cy="16" r="8.4" fill="#ffd84a"/><path d="M12.6 17.4q3.4 3 6.8 0" fill="none" stroke="#b06a10" stroke-width="1.3" stroke-linecap="round"/><circle cx="13.4" cy="14.4" r="1" fill="#b06a10"/><circle cx="18.6" cy="14.4" r="1" fill="#b06a10"/>',
  moon: '<path d="M21 3A13.4 13.4 0 1028 22 11 11 0 0121 3z" fill="#f7d774" stroke="#d9a93c" stroke-width=".8"/><g fill="#fff3b8"><path d="M25 5l1 2 2 1-2 1-1 2-1-2-2-1 2-1z"/></g>',
  clover:
    '<g fill="#4fa856"><path d="M16 15C8 12 10 4 16 8c6-4 8 4 0 7zM15 16c3 8-5 10-7 4-5-2-1-8 7-4zM17 16c-3 8 5 10 7 4 5-2 1-8-7-4z"/></g><path d="M16 16q0 9 4 14" fill="none" stroke="#3c8245" stroke-width="1.8"/>',
  gift: '<path d="M4 13h24v16H4z" fill="#8a4fd0"/><path d="M3 9h26v5H3z" fill="#a56fe6"/><path d="M14 9h4v20h-4z" fill="#ffd84a"/><path d="M16 9Q8 8 9 3q5-2 7 6 2-8 7-6 1 5-7 6z" fill="#ffd84a"/>',
  openGift:
    '<path d="M4 15h24v14H4z" fill="#8a4fd0"/><path d="M14 15h4v14h-4z" fill="#ffd84a"/><path d="M1 8l24-4 1 5-24 4z" fill="#a56fe6"/><path d="M16 14C8 9 12 3 16 6.6 20 3 24 9 16 14z" fill="#e63a56"><animateTransform attributeName="transform" type="translate" values="0 2;0 -3;0 2" dur="1.4s" repeatCount="indefinite"/></path>',
  mug: '<path d="M5 9h15v20H5z" fill="#f7b733"/><path d="M20 13h7v11h-7" fill="none" stroke="#f7b733" stroke-width="2.6"/><path d="M3.6 9q0-5 4.4-4 2-4 5-2 4-2 5 2 4 0 3.6 4-2 4-4 0-2 5-5 0-3 4-5 1-3 3-4-1z" fill="#fff" stroke="#ddd3c4" stroke-width=".6"/><path d="M9 14v11M13 14v11M17 14v11" stroke="#d98f14" stroke-width="1.4"/>',
  note: '<path d="M11 25V6l15-3v19" fill="none" stroke="#5d74c9" stroke-width="2.6"/><path d="M11 9l15-3" stroke="#5d74c9" stroke-width="3.4"/><ellipse cx="7.6" cy="25.6" rx="4.4" ry="3.4" fill="#5d74c9"/><ellipse cx="22.6" cy="22.4" rx="4.4" ry="3.4" fill="#5d74c9"/>',
  cat: '<path d="M5 14L6 3l7 5h6l7-5 1 11q1 14-11 14T5 14z" fill="#f0a04b" stroke="#c4762a" stroke-width=".8"/><g fill="#3a2418"><ellipse cx="11.6" cy="15" rx="1.6" ry="2.4"/><ellipse cx="20.4" cy="15" rx="1.6" ry="2.4"/></g><path d="M14.6 19h2.8L16 20.6z" fill="#e0607a"/><path d="M16 20.6q-1 2.6-3.6 2M16 20.6q1 2.6 3.6 2M1 17l7 1M1 22l7-1M31 17l-7 1M31 22l-7-1" fill="none" stroke="#7a4620" stroke-width="1" stroke-linecap="round"/>',
  bee: '<g fill="#d5ecff" fill-opacity=".8" stroke="#8fb2d6" stroke-width=".7"><ellipse cx="13" cy="8" rx="4" ry="6" transform="rotate(-24 13 8)"/><ellipse cx="20" cy="8" rx="4" ry="6" transform="rotate(24 20 8)"/></g><ellipse cx="16" cy="19" rx="12" ry="8.4" fill="#ffd84a"/><path d="M12 11.4v15.2M18 10.8v16.4M23.4 12.6v12.6" stroke="#3a2b1f" stroke-width="3"/><circle cx="7.6" cy="17.6" r="1.4" fill="#3a2b1f"/><path d="M5.6 21q2 1.6 4 .4" fill="none" stroke="#3a2b1f" stroke-width="1.1" stroke-linecap="round"/>',
} as const;

/**
 * Objects skip `drawFace` and so get neither its style nor its gradient. A new entry in `objects`
 * has to bring its own fills and strokes; a path with the class `l` would be filled black here.
 */
export const drawObject = (name: keyof typeof objects) => svg(objects[name]);

/**
 * Wraps a fragment into a complete picture. The view starts at -1 -2 and spans 34 units, so x runs
 * from -1 to 33 and y from -2 to 32, which leaves a margin around drawings made for 0 to 32, for
 * instance for hats and bouncing faces. At 68 pixels, one unit is two pixels. The namespace is
 * required for an SVG that is loaded as an image. The content is inserted as it is and must be
 * well-formed.
 */
const svg = (content: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="-1 -2 34 34" width="68" height="68">${content}</svg>`;
