import type { CSSProperties, MouseEvent, ReactNode } from 'react';
import { IconError } from '#ui/icons/icons.ts';
import { Flex } from '#ui/layout/box.tsx';
import { Text } from '#ui/text/text.tsx';
import { useContentClass } from '#ui/theme/theme-scope.tsx';
import { sizes } from '#ui/theme/tokens.ts';
import './input-frame.css';

export interface InputFrameProps {
  label?: string;
  /**
   * By default, the label lies in the empty field like a placeholder and moves onto the border when the field has text
   * or the focus.
   */
  labelStyle?: 'default' | 'never' | 'always-on-top';
  description?: string;
  /** The error message. Even an empty string marks the field as wrong. */
  error?: string;
  adornmentStart?: ReactNode;
  adornmentEnd?: ReactNode;
  /** With false, presses on the end adornment reach the field below it. */
  adornmentEndInteractive?: boolean;
}

interface OwnProps extends InputFrameProps {
  value: string;
  focused: boolean;
  height: number;
  /** Treats `height` as the minimum, so that the frame grows with a text of several lines. */
  grows?: boolean;
  /** The id of the note below the field, for its `aria-describedby`. */
  noteId: string;
  additionalInfo?: ReactNode;
  /** The field itself. It fills the frame, so that a press anywhere reaches it. */
  children: ReactNode;
}

/** The border, the label and the notes that all text fields share. */
export function InputFrame(props: OwnProps) {
  const { value, focused, height, grows, label, labelStyle = 'default', description, error, additionalInfo } = props;
  const { adornmentStart, adornmentEnd, adornmentEndInteractive = true, noteId, children } = props;
  const isWrong = error !== undefined;
  const hasLabel = !!label && labelStyle !== 'never';
  const isLabelOnTop = focused || value !== '' || labelStyle === 'always-on-top';
  const end = adornmentEnd ?? (isWrong && <IconError type="error" />);

  const states = {
    focused,
    grows: !!grows,
    wrong: isWrong,
    hasStart: !!adornmentStart,
    hasEnd: !!end,
    hidesPlaceholder: hasLabel && !isLabelOnTop,
  };
  const contentClass = useContentClass('inputFieldBg');
  const lineHeight = Math.min(height, sizes.input.default);

  return (
    // biome-ignore lint/a11y: it only keeps presses in the field from reaching the elements around it.
    <div className={`Mur-InputFrame ${listActive(states)}`} onClick={event => event.stopPropagation()}>
      <div
        className={`field ${contentClass}`}
        data-text={grows ? value : undefined}
        style={{ '--height': `${height}px`, '--line': `${lineHeight}px` } as CSSProperties}
      >
        {children}
        {adornmentStart && <div className="adornment start">{adornmentStart}</div>}
        {hasLabel && (
          <div className={`label ${isLabelOnTop ? 'onTop' : ''}`} aria-hidden>
            <Text state={focused ? 'highlighted' : isWrong ? 'error' : 'tertiary'} numberOfLines={1}>
              {label}
            </Text>
          </div>
        )}
        {end && (
          // biome-ignore lint/a11y: it only lets the field keep the focus.
          <div
            className={`adornment end ${adornmentEndInteractive ? 'interactive' : ''}`}
            onMouseDown={event => event.preventDefault()}
            onClick={returnFocus}
          >
            {end}
          </div>
        )}
      </div>
      {(error || description || additionalInfo) && (
        <Flex pl="minor" pr="tiny" pt="tiny" gap="small" justifyContent="space-between">
          <Text id={noteId} type="tiny" state={error ? 'error' : 'tertiary'}>
            {error || description}
          </Text>
          {additionalInfo}
        </Flex>
      )}
    </div>
  );
}

/** Moves the focus back to the field, because an adornment pressed by keyboard may disappear. */
function returnFocus({ currentTarget }: MouseEvent) {
  const field = currentTarget.parentElement?.firstElementChild as HTMLElement;
  if (currentTarget.contains(document.activeElement)) field.focus();
}

function listActive(states: Record<string, boolean>): string {
  return Object.keys(states)
    .filter(name => states[name])
    .join(' ');
}
