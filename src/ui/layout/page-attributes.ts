/*
 * Turns the props of a box into what its element receives: attributes, event handlers, a class
 * name and an inline style. Each prop name is classified once and the result is kept in a map
 * shared by all boxes. `toPageAttributes` first swaps in the dark variants if the surface below is
 * dark, then applies each prop according to its kind. Style writers return class names and are
 * handed a common `variables` object, which ends up in the inline style.
 */
import type { KeyboardEvent } from 'react';
import { hasEnoughContrast, isDarkColor, isDarkCssColor, readChannels } from '#ui/theme/color.ts';
import { lacksFlexGap } from '#ui/theme/detect-browser.ts';
import { resolveColor } from '#ui/theme/resolve-token.ts';
import { type Shadow, shadows } from '#ui/theme/shadows.ts';
import { StyleWriter } from '#ui/theme/style-engine.ts';
import type { Theme } from '#ui/theme/themes.ts';
import type { BoxProps } from './box-props.ts';
import { adaptPressHandler, type PressHandler, toPageEventName } from './press.ts';

type KeyHandler = (event: KeyboardEvent) => void;

type PropertyUse =
  | { readonly kind: 'style'; readonly writer: StyleWriter }
  | { readonly kind: 'attribute' | 'pointer' | 'key'; readonly pageName: string };

const attributes = new Set(['id', 'tabIndex', 'title', 'inert', 'data-test-id', 'onScroll', 'onWheel']);

/** Returns how a prop of a box is applied to its element. Undefined for unknown props, which are dropped. */
function recogniseProperty(name: string): PropertyUse | undefined {
  const writer = StyleWriter.for(name);
  if (writer) return { kind: 'style', writer };
  if (name === 'ariaRole') return { kind: 'attribute', pageName: 'role' };
  // `ariaValueNow` becomes `aria-valuenow`: everything after the prefix is one lower-case word.
  if (/^aria[A-Z]/.test(name)) return { kind: 'attribute', pageName: `aria-${name.slice(4).toLowerCase()}` };
  // Has to precede the pattern for `on[A-Z]`, which would otherwise wrap `onScroll` and `onWheel`
  // in a press handler.
  if (attributes.has(name) || name.startsWith('aria-')) return { kind: 'attribute', pageName: name };
  // `onKeyPress` and `onKeyDown` both end up as `onKeyDown`, so a box can have two handlers for
  // one event.
  if (name.startsWith('onKey')) return { kind: 'key', pageName: name.replace('Press', 'Down') };
  if (/^on[A-Z]/.test(name)) return { kind: 'pointer', pageName: toPageEventName(name) };
  return undefined;
}

const uses = new Map<string, PropertyUse | undefined>();

function findUse(name: string): PropertyUse | undefined {
  // Tests with `has`, because undefined is a valid stored result for unknown names.
  if (!uses.has(name)) uses.set(name, recogniseProperty(name));
  return uses.get(name);
}

/** Browsers without `gap` in flex boxes get margins instead, which depend on the direction. */
function nameForBrowser(name: string, { flexDirection, className }: BoxProps): string {
  if (!lacksFlexGap || name !== 'gap') return name;
  return (flexDirection ?? className)?.match(/column|Mur-FlexCol/) ? 'gapBelow' : 'gapBeside';
}

/** Replaces props by their dark variants, for example `bg` by `darkBg`. */
export function preferDarkProps(props: BoxProps): BoxProps {
  // Dark variants that are undefined are left out, so that they don't erase the plain prop.
  const dark = Object.entries(props).filter(([name, value]) => /^dark[A-Z]/.test(name) && value !== undefined);
  const plain = dark.map(([name, value]) => [name.charAt(4).toLowerCase() + name.slice(5), value]);
  return { ...props, ...Object.fromEntries(plain) };
}

/** Returns the variant of a shadow preset that is visible on the surface below. */
function pickShadow(preset: unknown, surface: string | undefined): unknown {
  const shadow = (shadows.onLight as Record<string, Shadow>)[String(preset)];
  // Values that aren't presets, and `none`, pass through unchanged.
  if (!shadow || preset === 'none') return preset;
  // Without a surface color that can be read, the `onLight` variant is used.
  const isSeen = !surface || !readChannels(surface) || hasEnoughContrast(shadow.color, surface);
  return `var(--shadows-${isSeen ? 'onLight' : 'onDark'}-${preset})`;
}

const callBoth = (first: KeyHandler | undefined, second: KeyHandler) => (event: KeyboardEvent) => {
  first?.(event);
  second(event);
};

/** Converts the props of a box to the attributes of its element. The theme is only needed for `bg` and `parentBg`. */
export function toPageAttributes(given: BoxProps, theme: Theme | undefined): Record<string, unknown> {
  const surface = theme && given.parentBg && resolveColor(given.parentBg, theme);
  const props = surface && isDarkCssColor(surface) ? preferDarkProps(given) : given;
  const page: Record<string, unknown> = {};
  const variables: Record<string, string | number> = {};
  let className = props.className ?? '';

  const writeStyle = (name: string, writer: StyleWriter, value: unknown) => {
    const written = name === 'shadow' ? pickShadow(value, surface) : value;
    className += ` ${writer.write(written, variables)}`;
  };

  for (const [name, value] of Object.entries(props)) {
    // Null and undefined props are skipped, so an undefined handler never reaches the adapters
    // below.
    const use = value === undefined || value === null ? undefined : findUse(nameForBrowser(name, props));
    if (use?.kind === 'style') {
      // False turns a style off, whereas attributes keep it: `aria-expanded={false}` must reach
      // the page.
      if (value !== false) writeStyle(name, use.writer, value);
    } else if (use?.kind === 'pointer') {
      page[use.pageName] = adaptPressHandler(value as PressHandler);
    } else if (use?.kind === 'key') {
      // Keeps the handler stored by an earlier prop; it runs before the new one.
      page[use.pageName] = callBoth(page[use.pageName] as KeyHandler | undefined, value as KeyHandler);
    } else if (use) {
      page[use.pageName] = value;
    }
  }

  if (props.hideScrollIndicator) className += ' hide-scroll-indicator';
  // A `content-is-` class that is already present takes precedence over the one derived from `bg`.
  if (theme && props.bg && !className.includes('content-is-')) {
    className += isDarkColor(props.bg, theme) ? ' content-is-dark' : ' content-is-light';
  }
  // The caller's `style` comes last and overrides variables of the same name.
  return { ...page, className: className.trim() || undefined, style: { ...variables, ...props.style } };
}
