import { type ReactNode, type Ref, useImperativeHandle, useRef } from 'react';
import { Ripple } from '#ui/layout/ripple.tsx';
import { Text } from '#ui/text/text.tsx';
import { useContentClass, useTheme } from '#ui/theme/theme-scope.tsx';
import './button.css';
import { useButtonColors } from './button-colors.ts';

interface ButtonProps {
  type?: 'primary' | 'secondary';
  disabled?: boolean;
  onPress?: () => void;
  onFocus?: () => void;
  onBlur?: () => void;
  ariaLabel?: string;
  title?: string;
  testId?: string;
  innerRef?: Ref<HTMLButtonElement>;
  children: ReactNode;
}

/** A button that fills the width of its container. */
export function Button({ type = 'primary', disabled = false, onPress, innerRef, children, ...rest }: ButtonProps) {
  const element = useRef<HTMLButtonElement>(null);
  useImperativeHandle(innerRef, () => element.current as HTMLButtonElement, []);
  const contentClass = useContentClass(useTheme().buttons[type].colors.background);
  return (
    <button
      ref={element}
      type="button"
      className={`Mur-Button ${type} ${contentClass}`}
      style={useButtonColors()}
      disabled={disabled}
      onClick={event => {
        event.stopPropagation();
        onPress?.();
      }}
      onFocus={rest.onFocus}
      onBlur={rest.onBlur}
      aria-label={rest.ariaLabel}
      title={rest.title}
      data-test-id={rest.testId}
    >
      <Ripple containerRef={element} />
      {typeof children === 'string' ? (
        <Text bold numberOfLines={1} state={disabled ? 'tertiary' : type}>
          {children}
        </Text>
      ) : (
        children
      )}
    </button>
  );
}
