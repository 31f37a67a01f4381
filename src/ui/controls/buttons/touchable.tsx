import type { ComponentProps, CSSProperties } from 'react';
import './touchable.css';

export interface TouchableProps extends ComponentProps<'button'> {
  /** Fills the available space. */
  fluid?: boolean;
  /** Adds space above and below that reacts to a press as well. */
  addTouchheight?: boolean;
  /** The accessible name. Needed if the content has no text. */
  label?: string;
  testId?: string;
  /** Style variables for the button and its content. */
  colorStyles?: CSSProperties;
}

/** A button without any look of its own. */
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
