import { useEffect, useId, useRef, useState } from 'react';
import type { Disposable } from '#core/foundation/disposable.ts';
import { disposableTimeout } from '#core/foundation/timers.ts';
import { IconClear } from '#ui/icons/icons.ts';
import { useAriaLabel } from '../aria-label.ts';
import type { InputFrameProps } from './input-frame.tsx';

export interface FieldProps extends InputFrameProps {
  value: string;
  onChange: (change: { value: string }) => void;
  onFocus?: () => void;
  onBlur?: () => void;
  /** Overrides whether the field looks focused. */
  focused?: boolean;
  showClearButton?: boolean;
}

/** Splits the props of a text field between its frame and the input element. */
export function useField<Props extends FieldProps>(props: Props, blurDelay = 0) {
  const { label, labelStyle, description, error, focused, showClearButton, ...others } = props;
  const { adornmentStart, adornmentEnd, adornmentEndInteractive, ...element } = others;
  const focus = useFocusState(props, blurDelay);
  const noteId = useId();

  const clear = () => props.onChange({ value: '' });
  const frame = {
    value: props.value,
    focused: focused ?? focus.hasFocus,
    label,
    labelStyle,
    description,
    error,
    noteId,
    adornmentStart,
    adornmentEnd: showClearButton && props.value !== '' ? <ClearButton onPress={clear} /> : adornmentEnd,
    adornmentEndInteractive,
  };
  const field = {
    ...element,
    ...focus.handlers,
    label,
    'aria-invalid': error !== undefined,
    'aria-describedby': error || description ? noteId : undefined,
  };
  return { frame, field };
}

/**
 * Tracks the focus. With `blurDelay`, the layout stays as it is for a moment after the focus is lost, so that the press
 * that took it still hits its target.
 */
function useFocusState({ onFocus, onBlur }: Pick<FieldProps, 'onFocus' | 'onBlur'>, blurDelay: number) {
  const [hasFocus, setHasFocus] = useState(false);
  const leaving = useRef<Disposable>(undefined);
  useEffect(() => () => leaving.current?.dispose(), []);

  const leave = () => {
    setHasFocus(false);
    onBlur?.();
  };
  const handlers = {
    onFocus: () => {
      leaving.current?.dispose();
      setHasFocus(true);
      onFocus?.();
    },
    onBlur: () => {
      if (blurDelay === 0) leave();
      else leaving.current = disposableTimeout(blurDelay, leave);
    },
  };
  return { hasFocus, handlers };
}

function ClearButton({ onPress }: { onPress: () => void }) {
  return <IconClear ariaLabel={useAriaLabel('clear')} onPress={onPress} />;
}
