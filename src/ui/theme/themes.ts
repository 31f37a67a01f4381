/*
 * Builds the theme objects from the palettes, purpose colours, shadows and tokens. The light theme
 * is the complete base, and the dark one is that base with overrides merged in, so a key has to
 * exist in the light theme to appear in the dark one. Both default themes are created while the
 * module loads. `style-properties.ts` reads the colour names of `lightTheme` during its own
 * loading, so an import from there would form a cycle.
 */
import {
  type BlackPalette,
  baseColors,
  blackSolid,
  nameSteps,
  paletteColors as palette,
  type WhitePalette,
  whiteSolid,
} from './palettes.ts';
import {
  darkAtoms,
  type IconState,
  iconsOnDark,
  iconsOnLight,
  lightAtoms,
  scrim,
  type TextState,
  textsOnDark,
  textsOnLight,
  white,
} from './purpose-colors.ts';
import { type Shadow, type ShadowPreset, shadows } from './shadows.ts';
import {
  aspectRatio,
  breakpoints,
  fontFamily,
  sizes,
  spacings,
  type TextStyle,
  type TextType,
  textTypes,
} from './tokens.ts';

export type ColorToken = keyof typeof palette | keyof typeof baseColors | keyof ReturnType<typeof lightAtoms>;

/**
 * Stops may lie slightly outside the range from 0 to 1; the light theme starts its scrim at
 * -0.0082.
 */
interface GradientStop {
  readonly color: string;
  readonly stop: number;
}

/**
 * Values can be gradients as well as plain colours. CSS treats a gradient as an image, so they fit
 * `background` but not `background-color`.
 */
interface ButtonColors {
  readonly background: string;
  readonly hover: string;
  readonly disabled: string;
}

type OnBoth<T> = Readonly<Record<'default' | 'alternate', T>>;

/**
 * All values that components are drawn with. `default` colours are for light surfaces, `alternate` ones for dark
 * surfaces.
 */
export interface Theme {
  readonly id: 'light' | 'dark';
  readonly colors: {
    readonly basic: Readonly<Record<ColorToken, string>>;
    readonly gradients: { readonly backgroundScrim: readonly GradientStop[] };
    /**
     * The dark theme keeps both sets as they are. `default` therefore still means texts on light
     * surfaces there, not the usual text colour of the theme.
     */
    readonly texts: OnBoth<Readonly<Record<TextState, string>>>;
    readonly icons: OnBoth<Readonly<Record<IconState, string>>>;
    readonly picora: { readonly dislikeBorder: string; readonly likeBorder: string };
    /**
     * `writeVariables` turns the `literal` of each shadow into a variable such as
     * `--shadows-onLight-` plus the preset name.
     */
    readonly Shadow: Readonly<Record<'onLight' | 'onDark', Readonly<Record<ShadowPreset, Shadow>>>>;
    readonly OspraMessenger: { readonly unreadMarker: string };
    readonly Messenger: { readonly outgoingMessage: string; readonly incomingMessage: string };
  };
  readonly spacings: typeof spacings;
  readonly aspectRatio: typeof aspectRatio;
  /**
   * The font scale affects `texts` alone; icons, inputs and all other sizes keep their values.
   */
  readonly sizes: typeof sizes & { readonly texts: Readonly<Record<TextType, TextStyle>> };
  readonly fontFamily: typeof fontFamily;
  /**
   * `writeVariables` doesn't write these, so overriding them in a `ThemeScope` through
   * `overrideVariables` has no effect on its CSS variables.
   */
  readonly buttons: {
    readonly primary: { readonly colors: ButtonColors };
    readonly secondary: {
      readonly colors: ButtonColors;
      readonly border: {
        readonly colors: { readonly normal: string; readonly hover: string; readonly disabled: string };
      };
    };
  };
  readonly breakpoints: typeof breakpoints;
}

/**
 * Makes every level optional and lets null stand for "keep the base value". Arrays are matched
 * before objects because they are replaced as a whole: an override of `backgroundScrim` must list
 * all its stops.
 */
export type ThemeOverrides<T = Theme> = {
  readonly [Key in keyof T]?:
    | (T[Key] extends readonly unknown[] ? T[Key] : T[Key] extends object ? ThemeOverrides<T[Key]> : T[Key])
    | null;
};

/**
 * `content` defaults to a step of the `black` argument, so passing another palette changes the
 * content colour too unless it is given separately. In `basic`, later spreads win over earlier
 * ones with the same name, which lets the steps of `black` replace equally named palette entries.
 */
export function createLightTheme(fontScale = 1, black: BlackPalette = blackSolid, content = black['020']): Theme {
  return {
    id: 'light',
    colors: {
      basic: { ...palette, ...baseColors, ...lightAtoms(black, content), ...nameSteps('black-solid', black) },
      gradients: {
        backgroundScrim: [
          { color: scrim.top, stop: -0.0082 },
          { color: scrim.bottom, stop: 1 },
        ],
      },
      texts: { default: textsOnLight, alternate: textsOnDark },
      icons: { default: iconsOnLight, alternate: iconsOnDark },
      picora: { dislikeBorder: 'rgba(239, 117, 146, 0.22)', likeBorder: 'rgba(138, 222, 52, 0.22)' },
      Shadow: shadows,
      OspraMessenger: { unreadMarker: '#ee0000' },
      Messenger: { outgoingMessage: 'rgba(96, 84, 109, 1.0)', incomingMessage: white },
    },
    spacings,
    aspectRatio,
    sizes: { ...sizes, texts: scaleTexts(fontScale) },
    fontFamily,
    buttons: {
      primary: {
        colors: {
          background: 'linear-gradient(to bottom,#af8de9,#996ce6)',
          hover: 'linear-gradient(to bottom,#8d74cf,#6a48c2)',
          disabled: 'linear-gradient(to bottom,rgba(175, 141, 233, 0.6),rgba(153, 108, 230, 0.6))',
        },
      },
      secondary: {
        colors: { background: white, hover: white, disabled: white },
        border: {
          colors: {
            normal: palette['black-transparent-220'],
            hover: palette['black-transparent-440'],
            disabled: palette['black-transparent-110'],
          },
        },
      },
    },
    breakpoints,
  };
}

/**
 * Anything not listed in the overrides comes from the light theme, including the colours of the
 * primary button. Only the font scale is passed on to it, so the black steps stay at their
 * defaults, while `solid` supplies the white steps and the background of incoming messages.
 */
export function createDarkTheme(
  fontScale = 1,
  solid: WhitePalette = whiteSolid,
  content = 'rgba(26, 24, 29, 1)',
): Theme {
  return mergeTheme(createLightTheme(fontScale), {
    id: 'dark',
    colors: {
      basic: { ...darkAtoms(solid, content), ...nameSteps('white-solid', solid) },
      Messenger: { incomingMessage: solid['140'] },
    },
    buttons: {
      secondary: {
        colors: { background: 'transparent', hover: palette['white-transparent-220'], disabled: 'transparent' },
        border: {
          colors: {
            normal: palette['white-transparent-220'],
            hover: palette['white-transparent-440'],
            disabled: palette['white-transparent-110'],
          },
        },
      },
    },
  });
}

/**
 * Scales the measures of each text type and keeps its fonts. With a scale of 2, `title` goes from
 * 20, 24 and 0.3 to 40, 48 and 0.6. Types without letter spacing get no such key, because
 * spreading undefined adds nothing.
 */
function scaleTexts(fontScale: number): Record<TextType, TextStyle> {
  const scaled = Object.entries<TextStyle>(textTypes).map(([type, style]) => [
    type,
    {
      ...style,
      fontSize: style.fontSize * fontScale,
      lineHeight: style.lineHeight * fontScale,
      ...(style.letterSpacing && { letterSpacing: style.letterSpacing * fontScale }),
    },
  ]);
  return Object.fromEntries(scaled);
}

/**
 * Returns a copy of the theme with some values replaced. Undefined and null values are ignored, and so are unknown
 * keys.
 */
export function mergeTheme(theme: Theme, overrides: ThemeOverrides): Theme {
  return overrideValues(theme, overrides) as Theme;
}

/**
 * Walks the keys of the base, which drops unknown ones and keeps their order. Records without an
 * override are reused rather than copied, so the light and dark themes share objects such as
 * `spacings`, and changing one in place would change both.
 */
function overrideValues(base: object, overrides: object): object {
  const merged = Object.entries(base).map(([key, value]) => {
    // Null and undefined fall back to the base, but 0 and an empty text count as real overrides.
    const override = (overrides as Record<string, unknown>)[key] ?? value;
    const isRecord = typeof override === 'object' && !Array.isArray(override);
    // Comparing with `value` ends the recursion where nothing is overridden. It also covers a null
    // in the base, whose `typeof` is 'object' too.
    return [key, isRecord && override !== value ? overrideValues(value, override) : override];
  });
  return Object.fromEntries(merged);
}

/**
 * Reuse these constants instead of creating equal themes: `useThemeVariablesClass` caches the
 * written variables by object identity.
 */
export const lightTheme = createLightTheme();
export const darkTheme = createDarkTheme();
