import type { CSSProperties } from 'react';
import { Text } from '#ui/text/text.tsx';
import { useContentClass, useTheme } from '#ui/theme/theme-scope.tsx';
import { useButtonColors } from './button-colors.ts';
import './text-button.css';
import { Touchable, type TouchableProps } from './touchable.tsx';

/** Kinds with a fixed background colour, the same in every theme. */
export const filledKinds = [
  'cta',
  'facebook',
  'plus',
  'flat-primary',
  'flat-highlighted-inactive',
  'flat-highlighted-active',
] as const;

type TextButtonKind = 'primary' | 'ghost' | 'outline' | 'onLight' | 'onDark' | (typeof filledKinds)[number];

export interface TextButtonProps extends Omit<TouchableProps, 'colorStyles' | 'addTouchheight'> {
  text: string;
  kind?: TextButtonKind;
  size?: 'large' | 'normal' | 'small' | 'mini' | 'big';
  circular?: boolean;
  /** Leaves out the additional space that reacts to a press, for rows that are too low for it. */
  disableTouchableHeight?: boolean;
  textStyle?: CSSProperties;
}

/** A button that is as wide as its text. */
export function TextButton({ text, kind = 'primary', size = 'normal', circular, ...others }: TextButtonProps) {
  const { disableTouchableHeight = false, textStyle, className = '', children, ...props } = others;
  const isPrimary = kind === 'primary';
  const primaryContent = useContentClass(useTheme().buttons.primary.colors.background);
  const isFilled = filledKinds.some(filled => filled === kind);
  const contentClass = isPrimary ? primaryContent : isFilled ? 'content-is-dark' : '';
  return (
    <Touchable
      {...props}
      addTouchheight={!disableTouchableHeight}
      className={`Mur-TextButton ${kind} ${size} ${circular ? 'circular' : ''} ${contentClass} ${className}`}
      colorStyles={useButtonColors()}
    >
      <span className="label" style={textStyle}>
        <Text bold state={props.disabled ? 'tertiary' : isPrimary ? 'primary' : 'secondary'}>
          {text}
        </Text>
      </span>
      {children}
    </Touchable>
  );
}
