/*
 * Builds icon components that wrap a fixed drawing in a `div` with state classes, an optional
 * ripple and accessibility attributes. The drawing is created once and shared by all instances of
 * an icon. Handlers and label together decide whether an instance is plain, a picture or a button,
 * while colours reach the drawing through style variables.
 */
import { type CSSProperties, type HTMLAttributes, memo, useRef } from 'react';
import { adaptPressHandler, clickByKey, type PressHandler } from '#ui/layout/press.ts';
import { Ripple } from '#ui/layout/ripple.tsx';
import { type Color, colorVariable } from '#ui/theme/color-variable.ts';
import type { IconSize } from '#ui/theme/tokens.ts';
import type { Glyph } from './glyph.tsx';

export interface IconProps {
  size?: IconSize;
  type?: 'default' | 'highlighted' | 'error' | 'success' | 'danger' | 'attention';
  /** Overrides the colour that follows from the surface and the state. Ignored unless `type` is "default". */
  color?: Color;
  disabled?: boolean;
  active?: boolean;
  onPress?: PressHandler;
  onPointerDown?: PressHandler;
  onPointerUp?: PressHandler;
  ripple?: boolean;
  /** The accessible name. Only needed if the icon stands alone, without a text or a button around it. */
  ariaLabel?: string;
}

/** Creates an icon component from a drawing. Its colour follows the surface below it through style variables alone. */
/* @__NO_SIDE_EFFECTS__ */
export function createIcon(drawing: Glyph, displayName: string) {
  function Icon({ size = 'base', type = 'default', color, active, ripple = true, ...press }: IconProps) {
    const element = useRef<HTMLDivElement>(null);
    // Doesn't depend on `disabled`, so a disabled icon keeps the `clickable` class next to
    // `disabled`.
    const clickable = isClickable(press);
    const states = `${clickable ? ' clickable' : ''}${press.disabled ? ' disabled' : ''}${active ? ' active' : ''}`;
    return (
      <div
        ref={element}
        className={`Mur-Svg ${size} ${type}${states}`}
        style={color === undefined ? undefined : iconColorStyle(color)}
        {...pressAttributes(press)}
      >
        {clickable && ripple && (
          <div className="Mur-FlexCol RippleWrapper overflow-hidden position-absolute alignItems-center borderRadius-circle">
            <Ripple containerRef={element} />
          </div>
        )}
        {drawing}
      </div>
    );
  }
  // Without this, every icon would be called "Icon" in the developer tools.
  Icon.displayName = displayName;
  // Props are compared shallowly, so a handler created anew on each render makes the icon render
  // again.
  return memo(Icon);
}

/**
 * Each state becomes a variable such as `--icons-colors-hover-active`. Types such as "error" are
 * not listed, which is why `color` has no effect on them.
 */
const overriddenStates = ['default', 'hover', 'active', 'static', 'disabled'];

function iconColorStyle(color: Color): CSSProperties {
  const value = colorVariable(color);
  return Object.fromEntries(overriddenStates.map(state => [`--icons-colors-${state}-active`, value]));
}

type PressProps = Pick<IconProps, 'disabled' | 'onPress' | 'onPointerDown' | 'onPointerUp' | 'ariaLabel'>;

const isClickable = ({ onPress, onPointerDown, onPointerUp }: PressProps) =>
  Boolean(onPress || onPointerDown || onPointerUp);

function pressAttributes(props: PressProps): HTMLAttributes<HTMLElement> {
  const { disabled = false, ariaLabel } = props;
  // `disabled` removes the click handler, but the two pointer handlers stay attached.
  const handlers = {
    onClick: disabled ? undefined : adaptPressHandler(props.onPress),
    onPointerDown: adaptPressHandler(props.onPointerDown),
    onPointerUp: adaptPressHandler(props.onPointerUp),
  };
  // An unlabelled icon gets no role and no tab stop, even if it is clickable. An empty label
  // counts as none.
  if (!ariaLabel) return handlers;
  if (!isClickable(props)) return { role: 'img', 'aria-label': ariaLabel };
  // `aria-disabled` is used because a `div` has no native disabled state. `clickByKey` is needed
  // as a `div` doesn't turn key presses into clicks by itself.
  return {
    ...handlers,
    role: 'button',
    'aria-label': ariaLabel,
    'aria-disabled': disabled,
    tabIndex: disabled ? -1 : 0,
    onKeyDown: clickByKey,
  };
}
