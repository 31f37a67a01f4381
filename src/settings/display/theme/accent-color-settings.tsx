/*
 * Offers fixed swatches and a free colour picker, which both end in the same apply step. Dragging
 * in the picker changes just the local picked state; letting go passes the colour through
 * toReadableAccent to apply, while a swatch goes to apply directly. Apply stores the accent,
 * builds a theme from it and sets that theme, whose accent in turn marks the selected swatch and
 * positions the picker.
 */
import { useLayoutEffect, useRef, useState } from 'react';
import { RgbColorPicker } from 'react-colorful';
import { createInjectedComponent } from '#core/container/injected-component.tsx';
import { runWhenIdle } from '#core/foundation/timers.ts';
import type { I18n } from '#core/i18n/i18n.ts';
import { $FirebaseAnalyticsService, $I18n } from '#core/service-ids.ts';
import { Flex, FlexCol } from '#ui/layout/box.tsx';
import { Text } from '#ui/text/text.tsx';
import { buildAccentTheme } from '#ui/theme/build-app-theme.ts';
import { readChannels, rgbaString } from '#ui/theme/color.ts';
import { resolveColor } from '#ui/theme/resolve-token.ts';
import { useSetTheme } from '#ui/theme/theme-choice.ts';
import { useTheme } from '#ui/theme/theme-scope.tsx';
import { $ThemeSettingsService } from '../../service-ids.ts';
import './accent-color-settings.css';
import { AccentSwatch } from './accent-swatch.tsx';
import { toReadableAccent } from './readable-accent.ts';
import { themeTexts } from './theme-texts.ts';

/**
 * The array's length also sets swatchGap: six swatches of 40px leave (100% - 240px) / 5 for each
 * gap, up to the base spacing.
 */
const swatches = [
  { color: 'purple-400', name: themeTexts.purple },
  { color: 'blue-500', name: themeTexts.blue },
  { color: 'teal-500', name: themeTexts.turquoise },
  { color: 'orange-500', name: themeTexts.orange },
  { color: 'red-500', name: themeTexts.red },
  { color: 'rgba(92, 169, 4,1)', name: themeTexts.green },
];

/** Shrinks on narrow phones, so that all swatches fit in one row. */
const swatchGap = `min(var(--spacing-base), (100% - ${swatches.length * 40}px) / ${swatches.length - 1})`;

/** Lets the member choose the accent colour of the client. */
export const AccentColorSettings = createInjectedComponent(
  {
    name: 'AccentColorSettings',
    inject: { i18n: $I18n, themeSettings: $ThemeSettingsService, analytics: $FirebaseAnalyticsService },
  },
  function AccentColorSettings({ i18n, themeSettings, analytics }) {
    const theme = useTheme();
    const setTheme = useSetTheme();
    /** The colour being picked. It is applied when the member lets go of the picker. */
    const [picked, setPicked] = useState<string>();
    const picker = useTranslatedPicker(i18n);
    const { accent } = theme.colors.basic;
    // A colour being picked wins over the theme's accent, and black stands in if the result can't
    // be read as channels.
    const [r, g, b] = readChannels(picked ?? accent) ?? [0, 0, 0];

    const apply = async (color: string) => {
      // A swatch hands over a name such as 'purple-400', so it is resolved before it is stored;
      // the selected check resolves it the same way.
      const chosen = resolveColor(color, theme);
      themeSettings.setAccent(chosen);
      runWhenIdle(() => analytics.logEvent('Settings_Theming', 'AccentColor_Changed'), 1000);
      setTheme(await buildAccentTheme(chosen, theme));
      // Cleared last: while the theme is still being built, the picker would otherwise jump back
      // to the old accent.
      setPicked(undefined);
    };
    return (
      <FlexCol p="base" gap="base">
        <Text type="subtitle">{i18n.format(themeTexts.chooseAccent)}</Text>
        <Flex style={{ gap: swatchGap }} ariaRole="group" ariaLabel={i18n.format(themeTexts.accent)}>
          {swatches.map(({ color, name }) => (
            <AccentSwatch
              key={color}
              color={color}
              name={i18n.format(name)}
              selected={resolveColor(color, theme) === accent}
              onPress={apply}
            />
          ))}
        </Flex>
        <div ref={picker}>
          <RgbColorPicker
            className="Mur-AccentPicker"
            color={{ r, g, b }}
            onChange={color => setPicked(rgbaString(color.r, color.g, color.b))}
            onChangeEnd={color => apply(rgbaString(...toReadableAccent([color.r, color.g, color.b])))}
          />
        </div>
      </FlexCol>
    );
  },
);

/** Translates the picker's English labels for screen readers. Returns a ref for the element around the picker. */
function useTranslatedPicker(i18n: I18n) {
  const picker = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => {
    // The element is always rendered, so the ref is set by now. The order matters: the first
    // slider is taken for saturation and brightness, the second for hue.
    const [shade, hue] = picker.current!.querySelectorAll('[role="slider"]');
    if (!shade || !hue) return;
    shade.setAttribute('aria-label', i18n.format(themeTexts.shade));
    hue.setAttribute('aria-label', i18n.format(themeTexts.hue));
    const translateValue = () => {
      const value = shade.getAttribute('aria-valuetext') ?? '';
      // The numbers are read by position, so 40 and 60 become saturation and brightness whatever
      // the language of the text around them.
      const [saturation = '', brightness = ''] = value.match(/\d+/g) ?? [];
      const translated = i18n.format(themeTexts.shadeValue, { saturation, brightness });
      // Writing the attribute wakes the observer again. The second run finds the same numbers,
      // builds the same text and stops here; without the check it would go on forever.
      if (value !== translated) shade.setAttribute('aria-valuetext', translated);
    };
    translateValue();
    const changes = new MutationObserver(translateValue); // the picker resets the text whenever it moves
    changes.observe(shade, { attributeFilter: ['aria-valuetext'] });
    return () => changes.disconnect();
  }, [i18n]);
  return picker;
}
