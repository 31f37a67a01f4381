/*
 * Draws the pictures of the registration as SVG text and turns each into a data URL when the
 * module loads. Fragments are drawn on a square of 212 by 212 units, and picture() wraps them into
 * a complete SVG. Where a choice should move, lively() makes two versions of the same drawing, one
 * of them with CSS keyframes. These keyframes find their targets by the classes m, d and w inside
 * the drawing, so class names and animations have to change together.
 */
import { drawFriends } from '../art/friends.ts';
import { drawMurvel, type Murvel } from '../art/murvel.ts';
import type { PictureRecord } from '../registration/configuration.ts';

/** Inlines a drawing of the registration, because all drawings together are smaller than one request for a file. */
function picture(drawing: string, motion = ''): PictureRecord {
  // Without motion this stays an empty string, so still pictures carry no style element.
  const style = motion && `<style>${motion}</style>`;
  // A drawing that already is a complete SVG keeps its own root and viewBox. It gets neither the
  // blur filter nor the style, so motion has no effect on it.
  const svg = drawing.startsWith('<svg')
    ? drawing
    : `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 212 212"><defs><filter id="soft"><feGaussianBlur stdDeviation="5"/></filter></defs>${style}${drawing}</svg>`;
  // Line breaks vanish together with the spaces around them, so a break must not be the only gap
  // between two attributes. Double quotes become single ones, so a drawing must not use single
  // quotes inside an attribute's value.
  const short = svg.replace(/\s*\n\s*/g, '').replaceAll('"', "'");
  // A bare # would start the URL's fragment and a bare % an escape, so '#fff' becomes '%23fff' and
  // '50%' becomes '50%25'. One pass handles all four characters, which keeps the new percent signs
  // from being encoded again.
  return { filename: `data:image/svg+xml,${short.replace(/[%#<>]/g, encodeURIComponent)}` };
}

/**
 * Hue, ribbon and face must be given, everything else about a murvel is optional.
 */
type Look = Pick<Murvel, 'hue' | 'ribbon' | 'face'> & Partial<Murvel>;
/**
 * The look is spread last, so its x, y and r replace the centred defaults. The group's class m is
 * what the hop animation moves.
 */
const murvel = (look: Look) => `<g class="m">${drawMurvel({ x: 106, y: 122, r: 74, ...look })}</g>`;

/**
 * The origin lies near the murvel's foot: 50% and 90% of the 212 units are 106 and 190.8, so it
 * rocks on the ground instead of turning around its middle.
 */
const hop =
  '@keyframes m{40%{transform:translateY(-9px) rotate(-5deg)}70%{transform:translateY(0) rotate(4deg)}}.m{animation:m .7s ease-in-out infinite;transform-origin:50% 90%}';

/** Returns a picture in a still and an animated version. */
function lively(drawing: string, motion = hop) {
  // The result's names match the picture fields of a selection option, so callers can spread it
  // right into one.
  return { image: picture(drawing), motionImage: picture(drawing, motion) };
}

/**
 * The three dots must stay direct neighbours, because the chat animation sets their delays through
 * sibling selectors: none for the first, .12s for the second, .24s for the third.
 */
const speechBubble = `<path d="M112 8h72q22 0 22 22v22q0 22 -22 22h-30l-22 20l4 -20h-24q-22 0 -22 -22V30q0 -22 22 -22z" fill="#fff" stroke="#7f52d9" stroke-width="5"/>
  <g fill="#7f52d9"><circle class="d" cx="124" cy="42" r="8"/><circle class="d" cx="149" cy="42" r="8"/><circle class="d" cx="174" cy="42" r="8"/></g>`;
/**
 * Two nested groups are needed. A CSS transform replaces the transform attribute of the same
 * element, so the tilt sits on the inner group and the roll on the outer one. The square's centre
 * is 116 + 42 = 158 and 110 + 42 = 152, which is also the transform-origin of the roll.
 */
const die = `<g class="w"><g transform="rotate(-14 158 152)"><rect x="116" y="110" width="84" height="84" rx="18" fill="#fff" stroke="#2b1538" stroke-width="5"/>
  <g fill="#d6246e"><circle cx="138" cy="132" r="9"/><circle cx="178" cy="132" r="9"/><circle cx="158" cy="152" r="9"/><circle cx="138" cy="172" r="9"/><circle cx="178" cy="172" r="9"/></g></g></g>`;

/**
 * A round button with a gradient from top to bottom and a thick white mark, given as path data.
 * The gradient's id can be the same for each sign, since each ends up in an SVG document of its
 * own.
 */
const sign = (from: string, to: string, mark: string) => `<g class="m">
  <linearGradient id="g" x2="0" y2="1"><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient>
  <circle cx="106" cy="106" r="92" fill="url(#g)"/><path d="M34 68q16 -38 54 -46q8 4 2 12q-30 10 -44 40q-10 4 -12 -6z" fill="#fff" opacity=".6"/>
  <path d="${mark}" fill="none" stroke="#fff" stroke-width="24" stroke-linecap="round" stroke-linejoin="round"/></g>`;

export const friends = picture(drawFriends(126));

/**
 * Both pass their own motion in place of the hop, so here the dots or the die move while the
 * murvel stands still.
 */
export const interests = {
  chat: lively(
    murvel({ x: 88, y: 128, r: 76, hue: 268, ribbon: 40, face: 'talk', look: 0.5, tilt: -6 }) + speechBubble,
    '@keyframes d{30%{transform:translateY(-10px)}60%{transform:none}}.d{animation:d .9s infinite}.d+.d{animation-delay:.12s}.d+.d+.d{animation-delay:.24s}',
  ),
  play: lively(
    murvel({ x: 88, y: 102, r: 78, hue: 150, ribbon: 60, face: 'laugh', look: 0.4, tilt: 6 }) + die,
    '@keyframes w{50%{transform:translateY(-22px) rotate(180deg)}100%{transform:rotate(360deg)}}.w{animation:w .9s ease-in-out infinite;transform-origin:158px 152px}',
  ),
};

export const genders = {
  male: lively(murvel({ hue: 212, ribbon: 180, face: 'smile', wears: 'cap', tilt: -6 })),
  female: lively(murvel({ hue: 332, ribbon: 280, face: 'smile', wears: 'bow', tilt: 6 })),
  diverse: lively(murvel({ hue: 46, ribbon: 300, face: 'wink', wears: 'sprout', tilt: -4 })),
};

export const signs = {
  yes: lively(sign('#5fd38a', '#1f9d55', 'M62 110l30 30l58 -64')),
  no: lively(sign('#ff7fa8', '#d6246e', 'M74 74l64 64M138 74l-64 64')),
};

/**
 * Calls drawMurvel directly, since this small murvel on the card needs neither the defaults nor
 * the group for the hop.
 */
export const identityCard =
  picture(`<rect x="10" y="36" width="192" height="140" rx="22" fill="#fff" stroke="#7f52d9" stroke-width="10"/>
  <path d="M14 70V58q0 -18 18 -18h148q18 0 18 18v12z" fill="#a07aea"/>${drawMurvel({ x: 66, y: 120, r: 36, hue: 268, ribbon: 40, face: 'smile' })}
  <path d="M122 104h56M122 132h38" stroke="#b9a6dc" stroke-width="13" stroke-linecap="round"/>`);

/**
 * The icing's lower edge runs back from x = 184 in six arcs of 26 units, 156 in all, and so ends
 * exactly at the left edge, x = 28. Each t mirrors the curve before it, which makes the arcs hang
 * down and bulge up in turn.
 */
export const birthdayCake =
  picture(`<path d="M106 62V92" stroke="#4fc3c7" stroke-width="15" stroke-linecap="round"/><path d="M106 8q26 30 0 44q-26 -14 0 -44z" fill="#ffb02e"/>
  <path d="M28 116q0 -24 24 -24h108q24 0 24 24v78H28z" fill="#ffcf9a"/><path d="M28 116q0 -24 24 -24h108q24 0 24 24v14q-13 20 -26 0t-26 0t-26 0t-26 0t-26 0t-26 0z" fill="#ff6f91"/>
  <path d="M12 196h188" stroke="#a07aea" stroke-width="15" stroke-linecap="round"/>`);

/**
 * No fill is set, so the shapes get SVG's default, black.
 */
export const silhouette = picture('<circle cx="106" cy="82" r="46"/><path d="M16 212q4 -72 90 -72t90 72z"/>');

export const sadMurvel = picture(murvel({ hue: 220, ribbon: 268, face: 'sad', tilt: -8 }));
