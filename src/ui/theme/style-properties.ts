import type { CSSProperties } from 'react';
import type { Color } from './color-variable.ts';
import { type ShadowPreset, shadows } from './shadows.ts';
import { lightTheme } from './themes.ts';
import {
  type AspectRatioToken,
  aspectRatio,
  type BorderRadiusToken,
  type BorderWidthToken,
  type BoxSizeToken,
  type Breakpoint,
  type SpacingToken,
  sizes,
  spacings,
} from './tokens.ts';

type CssText = string & {};

/** The kind of values that a property accepts. `Value` is only used by the compiler. */
export interface ValueKind<Value = unknown> {
  /** Returns the CSS for a token or keyword. Their number is limited, so each can have a class of its own. */
  readonly readWord: (word: string) => string | undefined;
  readonly unit?: 'px';
  readonly value?: Value;
}

const commonKeywords = new Set(['auto', 'none', 'inherit', 'fit-content', 'min-content', 'max-content']);
const readCommonKeyword = (word: string) => (commonKeywords.has(word) ? word : undefined);

/** Converts camel case to hyphens, because static markup also uses classes such as `justifyContent-spaceBetween`. */
const hyphenate = (word: string) => word.replace(/[A-Z]/g, letter => `-${letter.toLowerCase()}`);

/** Returns a token's name in a form that is allowed in class names and variables. */
export const classSafe = (name: string) => name.replace(/[^\w-]/g, '-');

function tokens<Value>(group: string, names: readonly string[], unit?: 'px'): ValueKind<Value> {
  const known = new Set(names.map(classSafe));
  return {
    unit,
    readWord: word => {
      const name = classSafe(word);
      return known.has(name) ? `var(--${group}-${name})` : readCommonKeyword(hyphenate(word));
    },
  };
}

const shadowNames = Object.keys(shadows.onLight)
  .filter(name => name !== 'none')
  .flatMap(name => [name, `${name}-onLightOnly`]);

const spacing = tokens<SpacingToken | number | CssText>('spacing', Object.keys(spacings), 'px');
const color = tokens<Color>('colors', Object.keys(lightTheme.colors.basic));
const radius = tokens<BorderRadiusToken | number | CssText>('borderRadius', Object.keys(sizes.borderRadius), 'px');
const lineWidth = tokens<BorderWidthToken | number | CssText>('borderWidth', Object.keys(sizes.border), 'px');
const length = tokens<BoxSizeToken | number | CssText>('sizes', Object.keys(sizes.box), 'px');
const ratio = tokens<AspectRatioToken | number | CssText>('aspectRatio', Object.keys(aspectRatio));
const shadow = tokens<ShadowPreset | CssText>('shadows', shadowNames);
const number: ValueKind<'as in CSS'> = { readWord: readCommonKeyword };
const keyword: ValueKind<'as in CSS'> = {
  readWord: word => (/^[a-z]+(-[a-z]+)*$/i.test(word) ? hyphenate(word) : undefined),
};
const span: ValueKind<number> = { readWord: word => (/^\d+$/.test(word) ? `span ${word}` : undefined) };
const transition: ValueKind<boolean | CssText> = {
  readWord: word => (word === 'all' ? 'all 0.2s ease-in-out' : undefined),
};

/**
 * All style properties, each with its kind of values and the CSS properties that it sets (by default the one with its
 * own name). The CSS rules have the same order, so properties for several sides must come before those for a single
 * side.
 */
export const styleProperties = {
  display: [keyword],
  visibility: [keyword],
  position: [keyword],
  overflow: [keyword],
  cursor: [keyword],
  pointerEvents: [keyword],
  touchAction: [keyword],
  textAlign: [keyword],
  transform: [keyword],
  transformOrigin: [keyword],
  opacity: [number],
  zIndex: [number],
  animated: [transition, 'transition'],

  m: [spacing, 'margin'],
  mx: [spacing, 'margin-left', 'margin-right'],
  my: [spacing, 'margin-top', 'margin-bottom'],
  mt: [spacing, 'margin-top'],
  mr: [spacing, 'margin-right'],
  mb: [spacing, 'margin-bottom'],
  ml: [spacing, 'margin-left'],
  p: [spacing, 'padding'],
  px: [spacing, 'padding-left', 'padding-right'],
  py: [spacing, 'padding-top', 'padding-bottom'],
  pt: [spacing, 'padding-top'],
  pr: [spacing, 'padding-right'],
  pb: [spacing, 'padding-bottom'],
  pl: [spacing, 'padding-left'],

  inset: [spacing, 'top', 'right', 'bottom', 'left'],
  insetX: [spacing, 'left', 'right'],
  insetY: [spacing, 'top', 'bottom'],
  top: [spacing],
  right: [spacing],
  bottom: [spacing],
  left: [spacing],

  size: [length, 'width', 'height'],
  width: [length],
  height: [length],
  minSize: [length, 'min-width', 'min-height'],
  minWidth: [length],
  minHeight: [length],
  maxSize: [length, 'max-width', 'max-height'],
  maxWidth: [length],
  maxHeight: [length],
  aspectRatio: [ratio],

  flex: [number],
  flexGrow: [number],
  flexShrink: [number],
  flexBasis: [length],
  flexDirection: [keyword],
  flexWrap: [keyword],
  placeItems: [keyword, 'align-items', 'justify-content'],
  alignItems: [keyword],
  alignContent: [keyword],
  alignSelf: [keyword],
  justifyContent: [keyword],
  justifyItems: [keyword],
  justifySelf: [keyword],
  gap: [spacing],
  rowGap: [spacing],
  columnGap: [spacing],
  gridTemplateCols: [keyword, 'grid-template-columns'],
  gridTemplateRows: [keyword],
  col: [keyword, 'grid-column'],
  row: [keyword, 'grid-row'],
  colSpan: [span, 'grid-column'],
  rowSpan: [span, 'grid-row'],

  bg: [color, 'background'],
  backgroundImage: [keyword],
  border: [keyword],
  borderTop: [keyword],
  borderRight: [keyword],
  borderBottom: [keyword],
  borderLeft: [keyword],
  borderWidth: [lineWidth],
  borderStyle: [keyword],
  borderColor: [color],
  borderRadius: [radius],
  borderTopRadius: [radius, 'border-top-left-radius', 'border-top-right-radius'],
  borderBottomRadius: [radius, 'border-bottom-left-radius', 'border-bottom-right-radius'],
  borderTopLeftRadius: [radius],
  borderTopRightRadius: [radius],
  borderBottomLeftRadius: [radius],
  borderBottomRightRadius: [radius],
  shadow: [shadow, 'box-shadow'],
} satisfies Record<string, readonly [ValueKind, ...string[]]>;

type Properties = typeof styleProperties;
type Name = keyof Properties;

type ValueOf<N extends Name> =
  Properties[N][0] extends ValueKind<infer Value>
    ? Value extends 'as in CSS'
      ? N extends keyof CSSProperties
        ? CSSProperties[N]
        : CssText | number
      : Value
    : never;

type PlainProps = { [N in Name]?: ValueOf<N> };

/** Excludes special properties, which can't have a prefix. */
type Prefixable = Exclude<Name, 'animated' | 'shadow'>;
type Prefixed<Prefix extends string> = { [N in Prefixable as `${Prefix}${Capitalize<N>}`]?: ValueOf<N> };

export const stylePrefixes = ['hover', 'focus', 'sm', 'md', 'lg', 'xl', 'xxl'] as const;
export type StylePrefix = 'hover' | 'focus' | Breakpoint;

/** The style props of a box, such as `px`, `hoverBg`, `mdFlexDirection`, `darkBg` or `darkHoverBorderColor`. */
export interface StyleProps
  extends PlainProps,
    Prefixed<StylePrefix>,
    Prefixed<'dark'>,
    Prefixed<`dark${Capitalize<StylePrefix>}`> {
  hideScrollIndicator?: boolean;
}
