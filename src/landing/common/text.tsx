import type { ComponentChildren, RefCallback } from 'preact';
import './text.css';

export type TextType = 'headline' | 'title' | 'subtitle' | 'body1' | 'body2' | 'tiny';
export type TextState =
  'primary' | 'secondary' | 'tertiary' | 'disabled' | 'highlighted' | 'success' | 'danger' | 'attention' | 'error';

export interface TextProps {
  type?: TextType;
  state?: TextState;
  /** The element that holds the text. Renders nothing if empty. */
  as?: 'span' | 'p' | 'div' | 'h1' | 'h2' | 'h3' | '';
  id?: string;
  italic?: boolean;
  bold?: boolean;
  uppercase?: boolean;
  underline?: boolean;
  hoverUnderline?: boolean;
  /** Truncates the text after this many lines. All lines are shown if it is 0 or negative. */
  numberOfLines?: number;
  ref?: RefCallback<HTMLElement>;
  children?: ComponentChildren;
}

export function Text({
  type = 'body1',
  state = 'primary',
  as: Element = 'span',
  id,
  numberOfLines = -1,
  ref,
  children,
  ...flags
}: TextProps) {
  if (!Element) return null;
  const classes = ['Mur-Text', type, state, ...Object.entries(flags).flatMap(([flag, set]) => (set ? flag : []))];
  if (numberOfLines === 1) classes.push('singleLine');
  if (numberOfLines > 0) classes.push('numberOfLines');
  return (
    <Element
      id={id}
      class={classes.join(' ')}
      style={numberOfLines > 0 ? { '--numberOfLines': numberOfLines } : undefined}
      ref={ref}
    >
      {children}
    </Element>
  );
}
