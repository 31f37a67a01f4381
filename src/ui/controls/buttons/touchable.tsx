import type { ComponentProps, CSSProperties } from 'react';
import './touchable.css';

export interface TouchableProps extends ComponentProps<'button'> {
  /** Takes the free room around it. */
  fluid?: boolean;
  /** A little room above and below that a finger may press as well. */
  addTouchheight?: boolean;
  /** For screen readers, where the content doesn't say it. */
  label?: string;
  testId?: string;
  /** Style variables for the button and what lies in it. */
  colorStyles?: CSSProperties;
}

/** A bare button. */
export function Touchable(props: TouchableProps) {
  const { fluid, addTouchheight = true, label, testId, colorStyles, className = '', style, onClick, ...button } = props;
  const frame = `Mur-TouchableFrame Mur-FlexCol${fluid ? ' fluid' : ''}${addTouchheight ? ' touchheight' : ''}`;
  return (
    <div className={frame} style={{ ...colorStyles, ...style }}>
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
