import type { ComponentProps, CSSProperties } from 'react';
import './touchable.css';

export interface TouchableProps extends ComponentProps<'button'> {
  /** Takes the free room around it. */
  fluid?: boolean;
  /** For screen readers, where the content doesn't say it. */
  label?: string;
  testId?: string;
  /** Style variables for the button and what lies in it. */
  colorStyles?: CSSProperties;
}

/** A bare button. It keeps a little room above and below that a finger may press as well. */
export function Touchable(props: TouchableProps) {
  const { fluid, label, testId, colorStyles, className = '', style, onClick, ...button } = props;
  return (
    <div className={`Mur-TouchableFrame Mur-FlexCol${fluid ? ' fluid' : ''}`} style={{ ...colorStyles, ...style }}>
      <button
        type="button"
        {...button}
        className={`Mur-Touchable Mur-Pressable ${className}`}
        style={style}
        onClick={event => {
          event.stopPropagation();
          onClick?.(event);
        }}
        aria-label={label}
        data-test-id={testId}
      />
    </div>
  );
}
