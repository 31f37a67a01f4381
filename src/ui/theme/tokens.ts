/**
 * Holds the fixed scales for spacing, texts, sizes, ratios, breakpoints and layers, and derives
 * the token types from their keys. `style-properties.ts` accepts the keys of several scales as
 * words in style props, and `theme-variables.ts` uses them in variable names, so renaming a key
 * also changes classes in static markup.
 */
export const spacings = {
  none: 0,
  tiny: 4,
  small: 8,
  minor: 12,
  base: 16,
  large: 24,
  xlarge: 32,
  xxlarge: 48,
  xxxlarge: 56,
};
export type SpacingToken = keyof typeof spacings;

/**
 * Must stay above `textTypes`, which reads it while the module loads.
 */
export const fontFamily = {
  base: 'Source Sans Pro, Comic Sans MS, sans-serif',
  title: 'Dosis, Comic Sans MS, sans-serif',
};

export interface TextStyle {
  readonly fontFamily: string;
  readonly fontSize: number;
  /**
   * In pixels, not a multiple of the font size, since `writeVariables` adds the unit to numbers.
   */
  readonly lineHeight: number;
  readonly letterSpacing?: number;
  /**
   * A text, because a number such as 700 would be written as `700px`.
   */
  readonly fontWeight?: string;
}

export const textTypes = {
  headline: { fontFamily: fontFamily.title, fontSize: 24, lineHeight: 31, fontWeight: 'bold' },
  title: { fontFamily: fontFamily.title, fontSize: 20, lineHeight: 24, letterSpacing: 0.3, fontWeight: 'bold' },
  subtitle: { fontFamily: fontFamily.title, fontSize: 16, lineHeight: 20, letterSpacing: 0.3, fontWeight: 'bold' },
  body1: { fontFamily: fontFamily.base, fontSize: 16, lineHeight: 20 },
  body2: { fontFamily: fontFamily.base, fontSize: 14, lineHeight: 18 },
  tiny: { fontFamily: fontFamily.base, fontSize: 12, lineHeight: 16 },
} satisfies Record<string, TextStyle>;
export type TextType = keyof typeof textTypes;

/**
 * Numbers in `borderRadius`, `border` and `icons` are written with `px`, while texts such as '50%'
 * stay as they are.
 */
export const sizes = {
  borderRadius: { none: 0, tiny: 4, small: 6, minor: 8, base: 10, large: 12, xlarge: 16, circle: '50%' },
  border: { none: 0, base: 1, large: 2, xlarge: 3 },
  icons: { minor: 12, base: 16, large: 24 },
  box: { full: '100%', 'three-quarter': '75%', half: '50%', quarter: '25%' },
  input: { default: 48, condensed: 32, textarea: 84 },
  checkbox: { default: 20, large: 28 },
  radio: { default: 20, selectionMarker: 8 },
  fab: { default: 54, condensed: 40 },
  hitarea: 44,
  dialogs: { maxWidth: 320 },
  buttons: { default: 40 },
};
export type BorderRadiusToken = keyof typeof sizes.borderRadius;
export type BorderWidthToken = keyof typeof sizes.border;
export type BoxSizeToken = keyof typeof sizes.box;
export type IconSize = keyof typeof sizes.icons;

/**
 * Ratios are written without a unit. The slash isn't allowed in class names, so `4/3` becomes
 * `--aspectRatio-4-3`.
 */
export const aspectRatio = { square: 1, video: 16 / 9, '4/3': 4 / 3 };
export type AspectRatioToken = keyof typeof aspectRatio;

/**
 * Minimum window widths for prefixed style props such as `mdFlexDirection`. The layout of the views depends on the
 * screen service instead.
 */
export const breakpoints = { sm: 640, md: 768, lg: 1024, xl: 1280, xxl: 1536 };
/**
 * `stylePrefixes` lists the same names by hand, so a new breakpoint has to be added there as well.
 */
export type Breakpoint = keyof typeof breakpoints;

/** The z-index of all layers in the client. */
export const ZIndexLayer = {
  OVERCONTENT: 5,
  HIGHEST_CONTENT: 8,
  BELOW_TITLE_BAR: 9,
  TITLE_BAR: 10,
  OVER_TITLE_BAR: 11,
  BELOW_NAV: 79,
  NAV_OVERLAY: 80,
  NAV: 81,
  BELOW_MINI_CHAT: 84,
  MINI_CHAT: 85,
  JUST_BELOW_OVERLAY: 89,
  OVERLAY: 90,
  MODAL: 100,
  ABOVE_MODAL: 101,
} as const;
