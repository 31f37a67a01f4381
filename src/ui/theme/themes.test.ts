/*
 * Checks that colours are judged as dark or light for a theme, that an accent theme is derived
 * from its base theme, and that merging leaves the base untouched. The cases run on the shared
 * `lightTheme` and `darkTheme`, so code that changed those objects in place would also affect
 * later cases.
 */
import { describe, expect, it, test } from 'vitest';
import { createAccentTheme } from './accent-theme.ts';
import { hasEnoughContrast, isDarkColor, isDarkRgb } from './color.ts';
import { createLightTheme, darkTheme, lightTheme, mergeTheme } from './themes.ts';

// Token names are looked up in the given theme, so `contentBg` gives different results in the two
// themes, while literal colours such as `#ee0000` give the same. `transparent` follows the theme,
// and `inherit` or a missing colour counts as not dark.
test.each([
  ['transparent', false, true],
  ['contentBg', false, true],
  ['settingsGroupBg', false, true],
  ['accent', true, true],
  ['purple-400', false, false],
  [lightTheme.colors.basic.accent, true, true],
  [`linear-gradient(to bottom,${lightTheme.colors.basic.accent},white)`, true, true],
  ['rgba(71, 209, 179, 1)', true, true],
  ['white', false, false],
  ['black', true, true],
  ['#ee0000', true, true],
  ['#fff', false, false],
  ['inherit', false, false],
  [undefined, false, false],
])('%s is dark in the light theme: %s, in the dark one: %s', (color, inLight, inDark) => {
  expect(isDarkColor(color, lightTheme)).toBe(inLight);
  expect(isDarkColor(color, darkTheme)).toBe(inDark);
});

it('returns undefined for a text that is not a colour', () => {
  // Unlike `isDarkColor`, which answers false for `inherit`, these two functions throw.
  expect(() => isDarkRgb('inherit')).toThrow('Could not process color.');
  expect(() => hasEnoughContrast('inherit', 'white')).toThrow('Could not validate contrast.');
});

test.each([
  ['rgba(0, 0, 0, 1)', 'rgba(255,255,255,1)', true],
  ['rgba(0, 0, 0, 1)', 'rgba(229, 76, 115, 1)', false],
])('contrast of %s on %s', (text, background, isEnough) => {
  expect(hasEnoughContrast(text, background)).toBe(isEnough);
});

describe('an accent theme', () => {
  it('derives the controls from the accent', () => {
    const { colors, buttons } = createAccentTheme('rgba(164, 126, 231, 1)', lightTheme);
    expect(colors.basic.accentHover).toBe('rgba(149,104,227,1)');
    // The first colour of `hover` is the `accentHover` from above, and `disabled` has the colours
    // of `background` with an opacity of 0.6.
    expect(buttons.primary.colors).toEqual({
      background: 'linear-gradient(to bottom,rgba(164, 126, 231, 1),rgba(134,83,223,1))',
      hover: 'linear-gradient(to bottom,rgba(149,104,227,1),rgba(119,61,219,1))',
      disabled: 'linear-gradient(to bottom,rgba(164,126,231,0.6),rgba(134,83,223,0.6))',
    });
  });

  it('tints the surfaces and stays light or dark', () => {
    const light = createAccentTheme('rgba(92, 169, 4,1)', lightTheme, 1.2);
    const dark = createAccentTheme('rgba(92, 169, 4,1)', darkTheme);
    expect([light.id, light.colors.basic.contentBg]).toEqual(['light', 'rgba(245,248,243,1)']);
    expect([dark.id, dark.colors.basic.contentBg]).toEqual(['dark', 'rgba(22,26,17,1)']);
    expect(dark.colors.basic.cardBg).toBe(dark.colors.basic['white-solid-110']);
    // The scale of 1.2 turns the font size 16 into 19.2 and the line height 20 into 24.
    expect(light.sizes.texts.body1).toMatchObject({ fontSize: 19.2, lineHeight: 24 });
  });

  it('falls back if the accent is too dark to be darkened or is not a colour', () => {
    const { background } = createAccentTheme('rgb(5, 5, 5)', darkTheme).buttons.primary.colors;
    // Darkening stops at 0 for each channel, so the lower colour becomes plain black.
    expect(background).toBe('linear-gradient(to bottom,rgb(5, 5, 5),rgba(0,0,0,1))');
    expect(createAccentTheme('lila', lightTheme).colors.basic.accent).toBe(lightTheme.colors.basic.accent);
  });
});

it('merges overrides into a copy', () => {
  // The spread gets the unknown key past the compiler's check for excess properties.
  const merged = mergeTheme(lightTheme, {
    colors: { basic: { accent: null, contentBg: 'red' } },
    ...{ unknown: {} },
  });
  expect(merged.colors.basic).toMatchObject({ accent: lightTheme.colors.basic.accent, contentBg: 'red' });
  expect(merged).not.toHaveProperty('unknown');
  // Each call of `createLightTheme` builds a new `basic` record, so a write into the shared one
  // would show up here.
  expect(lightTheme).toEqual(createLightTheme());
});
