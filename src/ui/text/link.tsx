import type { CSSProperties, MouseEvent, ReactNode } from 'react';
import { safeLinkTarget } from '#core/formatted-text/safe-link-target.ts';
import { clickByKey } from '#ui/layout/press.ts';
import { type Color, colorVariable } from '#ui/theme/color-variable.ts';
import type { TextState } from '#ui/theme/purpose-colors.ts';
import type { TextType } from '#ui/theme/tokens.ts';

interface LinkProps {
  /** The URL. If it is missing or not allowed, a press only calls `onPress`. */
  to?: string;
  openInLocation?: 'same' | 'new';
  onPress?: (event: MouseEvent<HTMLAnchorElement>) => void;
  disabled?: boolean;
  type?: TextType;
  state?: TextState;
  /** Overrides the colour of `state`. */
  color?: Color;
  bold?: boolean;
  italic?: boolean;
  /** Enlarges the area that reacts to a press. For links that stand on a line of their own. */
  fingerSized?: boolean;
  children?: ReactNode;
}

export function Link(props: LinkProps) {
  const { to, openInLocation = 'new', onPress, disabled, type = 'body2', state = 'highlighted', color } = props;
  const href = to && !disabled ? safeLinkTarget(to) : undefined;
  const style = color && ({ [`--text-colors-${state}-active`]: colorVariable(color) } as CSSProperties);

  const press = (event: MouseEvent<HTMLAnchorElement>) => {
    if (disabled) return;
    // Keeps the press from reaching the row around the link.
    event.stopPropagation();
    if (!href) event.preventDefault();
    onPress?.(event);
  };
  const isButton = !href && onPress && !disabled;
  return (
    <a
      className={`Mur-Text Mur-Link ${type} ${state}${props.bold ? ' bold' : ''}${props.italic ? ' italic' : ''}${props.fingerSized ? ' Mur-FingerSized' : ''}`}
      style={style || undefined}
      href={href}
      target={openInLocation === 'new' ? '_blank' : '_self'}
      rel="noopener noreferrer"
      aria-disabled={disabled}
      onClick={press}
      {...(isButton && { role: 'button', tabIndex: 0, onKeyDown: clickByKey })}
    >
      {props.children}
    </a>
  );
}
