/*
 * Renders an icon to static markup and compares only its outer tag, so the ripple and the drawing
 * inside can't affect a result. Event handlers don't appear in such markup. They show indirectly,
 * through the class, the role and the tab index.
 */
import { renderToStaticMarkup } from 'react-dom/server';
import { expect, test } from 'vitest';
import { createIcon, type IconProps } from './create-icon.tsx';
import { line } from './glyph.tsx';

const Icon = createIcon(line('M4 12h16'), 'IconSample');
const onPress = () => {};

/** Returns the markup of the icon's outer element, without its content. */
const drawElement = (props: IconProps) => renderToStaticMarkup(<Icon {...props} />).split('>')[0];

// The columns are the title, the props, texts that must occur and texts that must not. A closing
// quote, as in `disabled"`, also checks that the class list ends there.
test.each<[string, IconProps, string[], string[]]>([
  ['has no role without props', {}, ['class="Mur-Svg base default"'], ['role', 'tabindex', 'style']],
  ['still looks clickable while disabled', { onPress, disabled: true }, ['default clickable disabled"'], ['role']],
  ['is clickable for any pointer handler', { onPointerDown: onPress }, ['clickable'], []],
  ['is a button if it has a label', { onPress, ariaLabel: 'Close' }, ['role="button"', 'tabindex="0"'], []],
  ['leaves the tab order while disabled', { onPress, ariaLabel: 'Close', disabled: true }, ['tabindex="-1"'], []],
  ['is a picture if it has a label but no handlers', { ariaLabel: 'Male' }, ['role="img"'], ['tabindex']],
  [
    'uses its colour in every state, but not for other types',
    { color: 'accent', type: 'error' },
    ['--icons-colors-disabled-active:var(--colors-accent)', 'error"'],
    ['--icons-colors-error'],
  ],
])('an icon %s', (_, props, has, lacks) => {
  const element = drawElement(props);
  for (const text of has) expect(element).toContain(text);
  for (const text of lacks) expect(element).not.toContain(text);
});
