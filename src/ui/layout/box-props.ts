import type {
  AriaAttributes,
  AriaRole,
  CSSProperties,
  KeyboardEventHandler,
  ReactNode,
  Ref,
  UIEventHandler,
  WheelEventHandler,
} from 'react';
import type { Color } from '#ui/theme/color-variable.ts';
import type { StyleProps } from '#ui/theme/style-properties.ts';
import type { LayoutHandler } from './measure.tsx';
import type { PressHandler } from './press.ts';

interface AccessibilityProps extends AriaAttributes {
  id?: string;
  tabIndex?: number;
  ariaRole?: AriaRole;
  ariaLabel?: string;
  ariaDisabled?: boolean;
  ariaLabelledBy?: string;
  ariaDescribedBy?: string;
  ariaControls?: string;
  ariaSelected?: boolean;
  ariaHidden?: boolean;
  ariaChecked?: boolean;
  ariaValueNow?: number;
  ariaValueMin?: number;
  ariaValueMax?: number;
  ariaOrientation?: 'horizontal' | 'vertical';
  ariaLive?: 'off' | 'polite' | 'assertive';
}

interface PointerProps {
  onPress?: PressHandler;
  onSecondaryPress?: PressHandler;
  onHover?: PressHandler;
  onHoverEnd?: PressHandler;
  onPointerDown?: PressHandler;
  onPointerUp?: PressHandler;
  onPointerMove?: PressHandler;
  onPointerCancel?: PressHandler;
  onMouseMove?: PressHandler;
  onTouchStart?: PressHandler;
  onTouchMove?: PressHandler;
  onTouchEnd?: PressHandler;
  onFocus?: PressHandler;
  onBlur?: PressHandler;
}

export interface BoxProps extends StyleProps, AccessibilityProps, PointerProps {
  className?: string;
  style?: CSSProperties;
  title?: string;
  inert?: boolean;
  'data-test-id'?: string;
  innerRef?: Ref<HTMLDivElement>;
  onLayout?: LayoutHandler;
  onScroll?: UIEventHandler;
  onWheel?: WheelEventHandler;
  /** Called on `keydown`, because browsers send no `keypress` for arrow keys and Escape. */
  onKeyPress?: KeyboardEventHandler;
  onKeyDown?: KeyboardEventHandler;
  onKeyUp?: KeyboardEventHandler;
  /** The colour of the surface below the box. Used for shadows and to decide whether the `dark…` props apply. */
  parentBg?: Color;
  /**
   * Applies the `dark…` props whenever the box stands on a dark surface. Checks this after every layout, so don't use
   * it in list rows.
   */
  handleDarkProps?: boolean;
  children?: ReactNode;
}
