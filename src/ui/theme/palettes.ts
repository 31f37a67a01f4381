/**
 * Holds the raw colours from which the themes are built. Surface palettes come in a solid and a
 * transparent form, and the coloured scales run from a light 100 to a dark 600. `nameSteps`
 * prefixes the steps of each palette with its name and `paletteColors` merges them into one flat
 * record, while `baseColors` gives a few of them a purpose.
 */
const opaque = (channels: string) => `rgba(${channels}, 1)`;

/** Surface colours of the dark theme. Accent themes replace them with tinted ones. */
export const whiteSolid = {
  white: 'rgba(255,255,255,1)',
  '880': opaque('227, 227, 227'),
  '660': opaque('168, 168, 168'),
  '440': opaque('112, 112, 112'),
  '220': opaque('56, 56, 56'),
  '160': opaque('63, 61, 65'),
  '150': opaque('60, 59, 63'),
  '140': opaque('58, 56, 61'),
  '120': opaque('53, 52, 56'),
  '110': opaque('51, 49, 54'),
  '090': opaque('47, 45, 49'),
  '080': opaque('44, 42, 47'),
  '070': opaque('42, 40, 45'),
  '050': opaque('42, 40, 45'),
};
/**
 * The values are typed as plain strings, so a tinted set from `layOnSteps` with the same steps
 * fits this type.
 */
export type WhitePalette = typeof whiteSolid;

/** Surface colours of the light theme. Accent themes replace them with tinted ones. */
export const blackSolid = {
  black: opaque('0, 0, 0'),
  '880': opaque('31, 31, 31'),
  '660': opaque('87, 87, 87'),
  '440': opaque('143, 143, 143'),
  '330': opaque('171, 171, 171'),
  '220': opaque('199, 199, 199'),
  '110': opaque('227, 227, 227'),
  '040': opaque('245, 245, 245'),
  '020': opaque('250, 250, 250'),
};
/**
 * Has other steps than `WhitePalette`, such as 330 and 020, so the two aren't interchangeable.
 */
export type BlackPalette = typeof blackSolid;

const white = (alpha: number) => `rgba(255, 255, 255, ${alpha})`;
const black = (alpha: number) => `rgba(0, 0, 0, ${alpha})`;

/**
 * These let the surface below show through. The steps up to 220 have an alpha below 0.3, so
 * `isDarkColor` judges the content background instead of them.
 */
const whiteTransparent = {
  white: 'rgba(255,255,255,1)',
  '880': white(0.88),
  '660': white(0.66),
  '440': white(0.44),
  '330': white(0.33),
  '220': white(0.22),
  '160': white(0.16),
  '150': white(0.15),
  '140': white(0.14),
  '120': white(0.12),
  '110': white(0.11),
  '090': white(0.09),
  '080': white(0.08),
  '070': white(0.07),
  '050': white(0.05),
};

/**
 * The steps 770 and 550 exist only here and have no counterpart in `blackSolid`.
 */
const blackTransparent = {
  black: 'rgba(0,0,0,1)',
  '880': black(0.88),
  '770': black(0.77),
  '660': black(0.66),
  '550': black(0.55),
  '440': black(0.44),
  '330': black(0.33),
  '220': black(0.22),
  '110': black(0.12),
  '040': black(0.04),
  '020': black(0.02),
};

/**
 * A tuple, so that a scale with a missing or an extra step doesn't compile.
 */
type Scale = readonly [string, string, string, string, string, string];

/**
 * Takes bare channels in the order of the steps: the first red, `255, 235, 240`, becomes
 * `rgba(255, 235, 240, 1)` under the key 100.
 */
const scale = ([s100, s200, s300, s400, s500, s600]: Scale) => ({
  '100': opaque(s100),
  '200': opaque(s200),
  '300': opaque(s300),
  '400': opaque(s400),
  '500': opaque(s500),
  '600': opaque(s600),
});

const red = scale(['255, 235, 240', '255, 204, 216', '255, 153, 178', '251, 106, 142', '229, 76, 115', '217, 38, 83']);
const orange = scale([
  '255, 244, 235',
  '255, 229, 204',
  '255, 202, 153',
  '251, 176, 106',
  '244, 137, 37',
  '236, 124, 19',
]);
const blue = scale([
  '236, 242, 253',
  '208, 222, 251',
  '161, 190, 247',
  '125, 161, 232',
  '87, 131, 219',
  '51, 102, 204',
]);
/**
 * Exported because `isDarkColor` treats each of these values as dark, even the light ones.
 */
export const teal = scale([
  '231, 254, 249',
  '208, 251, 242',
  '163, 245, 227',
  '106, 226, 200',
  '71, 209, 179',
  '64, 191, 163',
]);
const purple = scale([
  '243, 236, 253',
  '225, 212, 247',
  '209, 188, 245',
  '164, 126, 231',
  '137, 88, 223',
  '105, 45, 210',
]);
const green = { '500': opaque('138, 222, 52') };

/**
 * Builds the prefixed keys at type level: the name `red` and the step `100` give `red-100`.
 */
type Named<Name extends string, Steps> = { [Step in keyof Steps & string as `${Name}-${Step}`]: string };

/** Returns the steps of a palette under their names in the theme, such as `white-solid-880`. */
export function nameSteps<const Name extends string, Steps extends object>(name: Name, steps: Steps) {
  // `Object.fromEntries` loses the literal keys, so the cast restores them. Without it, the names
  // in `paletteColors` would no longer be checked.
  return Object.fromEntries(Object.entries(steps).map(([step, color]) => [`${name}-${step}`, color])) as Named<
    Name,
    Steps
  >;
}

/** All colours whose names contain a step. */
export const paletteColors = {
  ...nameSteps('white-solid', whiteSolid),
  ...nameSteps('white-transparent', whiteTransparent),
  ...nameSteps('black-solid', blackSolid),
  ...nameSteps('black-transparent', blackTransparent),
  ...nameSteps('red', red),
  ...nameSteps('orange', orange),
  ...nameSteps('blue', blue),
  ...nameSteps('teal', teal),
  ...nameSteps('purple', purple),
  ...nameSteps('green', green),
};

/**
 * `createAccentTheme` overrides `accent` and `accentHover` with the chosen colour, but not the
 * other entries.
 */
export const baseColors = {
  accent: purple['400'],
  accentHover: 'rgb(141, 116, 207)',
  darkContent: 'rgb(18, 18, 18)',
  success: green['500'],
  danger: red['400'],
  attention: orange['500'],
};
