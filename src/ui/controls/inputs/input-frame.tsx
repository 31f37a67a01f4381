import type { CSSProperties, MouseEvent, ReactNode } from 'react';
import { IconError } from '#ui/icons/icons.ts';
import { Flex } from '#ui/layout/box.tsx';
import { Text } from '#ui/text/text.tsx';
import { useContentClass } from '#ui/theme/theme-scope.tsx';
import { sizes } from '#ui/theme/tokens.ts';
import './input-frame.css';

export interface InputFrameProps {
  label?: string;
  /** Without one, the label lies in the empty field like a placeholder and moves onto the border when it is in the way. */
  labelStyle?: 'default' | 'never' | 'always-on-top';
  description?: string;
  /** Marks the field as wrong, even when it is empty. */
  error?: string;
  adornmentStart?: ReactNode;
  adornmentEnd?: ReactNode;
  /** False lets presses through to the field. */
  adornmentEndInteractive?: boolean;
}

interface OwnProps extends InputFrameProps {
  value: string;
  focused: boolean;
  height: number;
  /** The height is only the least: the frame follows the field. */
  grows?: boolean;
  /** The id of the note below, for the field to refer to. */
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
    // biome-ignore lint/a11y: it only keeps presses in the field from pressing what lies around it.
    <div className={`Mur-InputFrame ${listActive(states)}`} onClick={event => event.stopPropagation()}>
      <div
        className={`field ${contentClass}`}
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

/** An icon that was pressed by key may be gone after that. */
function returnFocus({ currentTarget }: MouseEvent) {
  const field = currentTarget.parentElement?.firstElementChild as HTMLElement;
  if (currentTarget.contains(document.activeElement)) field.focus();
}

function listActive(states: Record<string, boolean>): string {
  return Object.keys(states)
    .filter(name => states[name])
    .join(' ');
}
