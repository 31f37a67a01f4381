import { type CSSProperties, type MouseEventHandler, memo, type ReactNode, type RefObject, useRef } from 'react';
import { limitMarks } from '#core/formatted-text/limit-marks.ts';
import { useIsOnDarkContent } from '#ui/layout/content-class.ts';
import { clickByKey } from '#ui/layout/press.ts';
import { type Color, colorVariable } from '#ui/theme/color-variable.ts';
import type { TextState } from '#ui/theme/purpose-colors.ts';
import { StyleWriter } from '#ui/theme/style-engine.ts';
import type { StyleProps } from '#ui/theme/style-properties.ts';
import type { TextType } from '#ui/theme/tokens.ts';

type WrittenProps = Pick<StyleProps, 'm' | 'mx' | 'my' | 'mt' | 'mr' | 'mb' | 'ml' | 'textAlign'>;

export interface TextProps extends WrittenProps {
  type?: TextType;
  state?: TextState;
  id?: string;
  /** Ids of elements that are read out after the text. Only for texts with `onPress`. */
  describedBy?: string;
  bold?: boolean;
  extraBold?: boolean;
  italic?: boolean;
  underline?: boolean;
  hoverUnderline?: boolean;
  selectable?: boolean;
  onPress?: MouseEventHandler<HTMLSpanElement>;
  /**
   * Makes the text a heading for screen readers: 1 for the title of a view or dialog, 2 for the title of a group in it.
   */
  heading?: 1 | 2;
  /** Maximum number of lines. 0 means no limit. */
  numberOfLines?: number;
  /** Overrides the primary colour. Texts in other states keep theirs. */
  color?: Color;
  /** Overrides `color` on dark surfaces. Checks the surface after every layout, so don't use it in list rows. */
  darkColor?: Color;
  className?: string;
  style?: CSSProperties;
  children?: ReactNode;
}

/** Text in the library's typography. Its colour adapts to the surface without rendering again. */
export const Text = memo(function Text(props: TextProps) {
  return props.darkColor ? <TextOnAnySurface {...props} /> : drawText(props);
});

function TextOnAnySurface({ color, darkColor, ...props }: TextProps) {
  const element = useRef<HTMLSpanElement>(null);
  const isOnDark = useIsOnDarkContent(element);
  return drawText({ ...props, color: isOnDark ? darkColor : color }, element);
}

const writers = (['m', 'mx', 'my', 'mt', 'mr', 'mb', 'ml', 'textAlign'] as const).map(
  name => [name, StyleWriter.for(name)] as const,
);

function drawText(props: TextProps, ref?: RefObject<HTMLSpanElement | null>) {
  const { type = 'body1', state = 'primary', numberOfLines = 0, color, onPress, heading, children } = props;
  const style: Record<string, string | number> = {};
  if (color) style['--text-colors-primary-active'] = colorVariable(color);
  if (numberOfLines > 1) style['--numberOfLines'] = numberOfLines;

  let className = `Mur-Text ${type} ${state}`;
  if (props.className) className += ` ${props.className}`;
  if (onPress) className += ' clickable';
  if (props.bold) className += ' bold';
  if (props.extraBold) className += ' extraBold';
  if (props.italic) className += ' italic';
  if (props.underline) className += ' underline';
  if (props.hoverUnderline) className += ' hoverUnderline';
  if (props.selectable) className += ' selectable';
  if (numberOfLines) className += ' numberOfLines';
  if (numberOfLines === 1) className += ' singleLine';
  for (const [name, writer] of writers) {
    if (props[name] !== undefined) className += ` ${writer?.write(props[name], style)}`;
  }

  const pressable = onPress && {
    onClick: onPress,
    onKeyDown: clickByKey,
    role: 'button',
    tabIndex: 0,
    'aria-describedby': props.describedBy,
  };
  const headed = heading && { role: 'heading', 'aria-level': heading };
  return (
    <span ref={ref} id={props.id} className={className} style={{ ...style, ...props.style }} {...headed} {...pressable}>
      {withLimitedMarks(children)}
    </span>
  );
}

function withLimitedMarks(children: ReactNode): ReactNode {
  if (typeof children === 'string') return limitMarks(children);
  return Array.isArray(children) ? children.map(withLimitedMarks) : children;
}
