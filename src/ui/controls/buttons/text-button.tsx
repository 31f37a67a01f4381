import type { CSSProperties } from 'react';
import { Text } from '#ui/text/text.tsx';
import { useContentClass, useTheme } from '#ui/theme/theme-scope.tsx';
import { useButtonColors } from './button-colors.ts';
import './text-button.css';
import { Touchable, type TouchableProps } from './touchable.tsx';

export interface TextButtonProps extends Omit<TouchableProps, 'colorStyles'> {
  text: string;
  kind?: 'primary' | 'ghost' | 'outline';
  textStyle?: CSSProperties;
}

/** A button as wide as its text. */
export function TextButton({ text, kind = 'primary', textStyle, className = '', children, ...props }: TextButtonProps) {
  const isPrimary = kind === 'primary';
  const primaryContent = useContentClass(useTheme().buttons.primary.colors.background);
  return (
    <Touchable
      {...props}
      className={`Mur-TextButton ${kind} ${isPrimary ? primaryContent : ''} ${className}`}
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
