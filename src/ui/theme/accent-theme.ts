import { blend, type Channels, darkenColor, readChannels } from './color.ts';
import { blackSolid, whiteSolid } from './palettes.ts';
import { createDarkTheme, createLightTheme, mergeTheme, type Theme } from './themes.ts';

/**
 * Derives a theme from an accent colour that the member has chosen. An invalid colour is ignored, so that a broken
 * stored value can't keep the client from starting.
 */
export function createAccentTheme(accent: string, baseTheme: Theme, fontScale = 1): Theme {
  const ownAccent = baseTheme.colors.basic.accent;
  const color = readChannels(accent) ? accent : ownAccent;
  const rgb = readChannels(color) ?? [0, 0, 0];

  const darker = (step: number, alpha?: number) => darkenColor(rgb, step, alpha);
  const gradient = (top: string, bottom: string) => `linear-gradient(to bottom,${top},${bottom})`;
  const highlighted = { default: { highlighted: color }, alternate: { highlighted: color } };

  return mergeTheme(baseTheme.id === 'dark' ? tintDarkTheme(rgb, fontScale) : tintLightTheme(rgb, fontScale), {
    colors: {
      basic: { accent: color, accentHover: darker(5) },
      texts: highlighted,
      icons: highlighted,
    },
    buttons: {
      primary: {
        colors: {
          background: gradient(color, darker(10)),
          hover: gradient(darker(5), darker(15)),
          disabled: gradient(darker(0, 0.6), darker(10, 0.6)),
        },
      },
    },
  });
}

const opaque = (rgb: Channels) => `rgba(${rgb.join(',')},1)`;

function tintDarkTheme(accent: Channels, fontScale: number): Theme {
  const content = blend(accent, 0.05, [18, 18, 18]);
  const surfaces = { ...layOnSteps(whiteSolid, [255, 255, 255], content), white: 'rgba(255, 255, 255, 1)' };
  return createDarkTheme(fontScale, surfaces, opaque(content));
}

function tintLightTheme(accent: Channels, fontScale: number): Theme {
  const content = blend(accent, 0.03, [250, 250, 250]);
  const surfaces = { ...layOnSteps(blackSolid, [0, 0, 0], content), black: 'rgba(0,0,0,1)' };
  return createLightTheme(fontScale, surfaces, opaque(content));
}

/**
 * Blends a colour into the content background for each step of a palette. The step is the opacity in tenths of a
 * percent: 220 is 22 %.
 */
function layOnSteps<T extends object>(palette: T, color: Channels, content: Channels): T {
  const steps = Object.keys(palette).map(step => [step, opaque(blend(color, Number(step) / 1000 || 1, content))]);
  return Object.fromEntries(steps) as T;
}
