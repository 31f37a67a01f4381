/**
 * Builds the box shadows of the theme, in one set for light surfaces and one for dark ones. Both
 * share the same offsets and differ in opacity, except for the upward shadow and `none`, which are
 * the same in both.
 */
export interface Shadow {
  readonly literal: string;
  /** Used to check whether the shadow is visible on a background. */
  readonly color: string;
}

const black = (alpha: number) => `rgba(0, 0, 0, ${alpha})`;

type Alphas = readonly [number, number, number];
type Offsets = readonly [string, string, string];

/**
 * Pairs each offset with the alpha at the same index. `Shadow1` on light starts with `0 1px 3px 0
 * rgba(0, 0, 0, 0.066)`.
 */
const layers = (offsets: Offsets, alphas: Alphas) =>
  offsets.map((offset, index) => `${offset} ${black(alphas[index] ?? 0)}`).join(', ');

const offsets = {
  Shadow1: ['0 1px 3px 0', '0 2px 2px 0', '0 0 2px 0'],
  Shadow2: ['0 1px 5px 0', '0 3px 4px 0', '0 2px 4px 0'],
  Shadow3: ['0 1px 8px 0', '0 3px 4px 0', '0 3px 3px 0'],
  Shadow4: ['0 1px 10px 0', '0 4px 5px 0', '0 2px 4px 0'],
  ShadowNegative1: ['0 -1px 5px 0', '0 -2px 4px 0', '0 -3px 4px 0'],
} as const;

const light: Alphas = [0.066, 0.0396, 0.0462];
/**
 * About three times the light alphas, since black stands out less on a dark surface.
 */
const dark: Alphas = [0.2, 0.12, 0.14];

const none = { literal: 'none', color: black(0) };
const upwards = { literal: layers(offsets.ShadowNegative1, [0.07, 0.05, 0.04]), color: black(0.07) };

/**
 * Each `color` is written by hand and doesn't follow a change of the alphas above.
 */
export const shadows = {
  onLight: {
    none,
    Shadow1: { literal: layers(offsets.Shadow1, light), color: black(0.13) },
    Shadow2: { literal: layers(offsets.Shadow2, light), color: black(0.12) },
    Shadow3: { literal: layers(offsets.Shadow3, light), color: black(0.12) },
    Shadow4: { literal: layers(offsets.Shadow4, light), color: black(0.12) },
    ShadowNegative1: upwards,
  },
  onDark: {
    none,
    Shadow1: { literal: layers(offsets.Shadow1, dark), color: black(0.38) },
    Shadow2: { literal: layers(offsets.Shadow2, dark), color: black(0.38) },
    Shadow3: { literal: layers(offsets.Shadow3, dark), color: black(0.37) },
    Shadow4: { literal: layers(offsets.Shadow4, dark), color: black(0.37) },
    ShadowNegative1: upwards,
  },
} satisfies Record<string, Record<string, Shadow>>;
/**
 * Taken from `onLight` alone, and `satisfies` doesn't compare the two sets, so a new preset has to
 * be added to both.
 */
export type ShadowPreset = keyof typeof shadows.onLight;
