import { type StylePrefix, stylePrefixes, styleProperties, type ValueKind } from './style-properties.ts';
import { breakpoints } from './tokens.ts';

/** What stands in for `gap` where the browser lacks it. Which of the two it takes depends on the box's direction. */
const gapFallbacks = {
  gapBelow: [styleProperties.gap[0], 'margin-top'],
  gapBeside: [styleProperties.gap[0], 'margin-left'],
} as const;

const properties: Readonly<Record<string, readonly [ValueKind, ...string[]]>> = { ...styleProperties, ...gapFallbacks };
const plainNames = Object.keys(properties);

export interface StyleProperty {
  /** As components and class names write it: `px`, `hoverBg`. */
  readonly name: string;
  readonly prefix?: StylePrefix;
  readonly kind: ValueKind;
  readonly css: readonly string[];
  /** The place of its rules among all others: plain ones, then hover and focus, then the breakpoints upwards. */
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

/** Values without a class of their own come from a variable on the element. */
export const ownValue = 'var';
export const ownVariable = (propertyName: string) => `--box-${propertyName}`;

/** The rule behind a class such as `px-base` or `hoverBg-listHoverAtom`; nothing for a word that is no such class. */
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
  if (name === 'focusBg') return `${selector}:focus-visible{outline:none;${declarations}}`;
  if (name in gapFallbacks) return `${selector}>*:not(:first-child){${declarations}}`;
  switch (prefix) {
    case undefined:
      return `${selector}{${declarations}}`;
    case 'focus':
      return `${selector}:focus{${declarations}}`;
    case 'hover':
      // A touch screen would leave the last pressed element hovered.
      return `@media(hover:hover){${selector}:hover{${declarations}}}`;
    default:
      return `@media(min-width:${breakpoints[prefix]}px){${selector}{${declarations}}}`;
  }
}
