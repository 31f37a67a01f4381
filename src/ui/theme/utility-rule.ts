import { type StylePrefix, stylePrefixes, styleProperties, type ValueKind } from './style-properties.ts';
import { breakpoints } from './tokens.ts';

/** Replacements for `gap` in browsers without it. Which one is used depends on the direction of the box. */
const gapFallbacks = {
  gapBelow: [styleProperties.gap[0], 'margin-top'],
  gapBeside: [styleProperties.gap[0], 'margin-left'],
} as const;

const properties: Readonly<Record<string, readonly [ValueKind, ...string[]]>> = { ...styleProperties, ...gapFallbacks };
const plainNames = Object.keys(properties);

export interface StyleProperty {
  /** The name in props and classes, such as `px` or `hoverBg`. */
  readonly name: string;
  readonly prefix?: StylePrefix;
  readonly kind: ValueKind;
  readonly css: readonly string[];
  /**
   * Determines the position of the rules in the style sheet: first plain ones, then hover and focus, then breakpoints
   * from small to large.
   */
  readonly order: number;
}

export function readPropertyName(name: string): StyleProperty | undefined {
  const prefix = stylePrefixes.find(known => name.startsWith(known) && /^[A-Z]/.test(name.slice(known.length)));
  const plainName = prefix ? name.charAt(prefix.length).toLowerCase() + name.slice(prefix.length + 1) : name;
  if (!Object.hasOwn(properties, plainName)) return undefined;

  const [kind, ...css] = properties[plainName]!;
  const step = prefix ? stylePrefixes.indexOf(prefix) + 1 : 0;
  const order = step * plainNames.length + plainNames.indexOf(plainName);
  return { name, prefix, kind, css: css.length > 0 ? css : [hyphenate(plainName)], order };
}

const hyphenate = (name: string) => name.replace(/[A-Z]/g, letter => `-${letter.toLowerCase()}`);

export interface UtilityRule {
  readonly css: string;
  readonly order: number;
}

/** Stands for values without a class of their own. They are read from a variable on the element. */
export const ownValue = 'var';
export const ownVariable = (propertyName: string) => `--box-${propertyName}`;

/** Returns the rule for a class such as `px-base` or `hoverBg-listHoverAtom`. Undefined if it isn't a utility class. */
export function readUtilityClass(className: string): UtilityRule | undefined {
  const [, name = '', word = ''] = /^([a-z]\w*)-([\w-]+)$/i.exec(className) ?? [];
  const property = readPropertyName(name);
  const value = property && (word === ownValue ? `var(${ownVariable(name)})` : readValue(property.kind, word));
  if (!value) return undefined;

  const declarations = property.css.map(css => `${css}:${value}`).join(';');
  return { css: place(property, `.${className}`, declarations), order: property.order };
}

function readValue({ readWord, unit }: ValueKind, word: string): string | undefined {
  const known = readWord(word);
  if (known) return known;
  const [, number, ending = ''] = /^(-?\d+)(px|-px|-percent|vh|vw|em|rem)?$/.exec(word) ?? [];
  if (number === undefined || (unit === undefined) !== (ending === '')) return number === '0' ? '0' : undefined;
  return number + ending.replace('-percent', '%').replace('-', '');
}

function place({ name, prefix }: StyleProperty, selector: string, declarations: string): string {
  // With forced colours, backgrounds disappear and transparent outlines become visible.
  if (name === 'focusBg') {
    return `${selector}:focus-visible{outline:2px solid transparent;outline-offset:-2px;${declarations}}`;
  }
  if (name in gapFallbacks) return `${selector}>*:not(:first-child){${declarations}}`;
  switch (prefix) {
    case undefined:
      return `${selector}{${declarations}}`;
    case 'focus':
      return `${selector}:focus{${declarations}}`;
    case 'hover':
      // On touch screens the last pressed element would stay hovered.
      return `@media(hover:hover){${selector}:hover{${declarations}}}`;
    default:
      return `@media(min-width:${breakpoints[prefix]}px){${selector}{${declarations}}}`;
  }
}
