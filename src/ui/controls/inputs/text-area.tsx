/*
 * Shows a multi-line text field in an input frame, with a character counter if the length is
 * limited.
 */
import { Text } from '#ui/text/text.tsx';
import { sizes } from '#ui/theme/tokens.ts';
import { InputFrame } from './input-frame.tsx';
import { StyledTextArea, type StyledTextAreaProps } from './styled-input.tsx';
import { type FieldProps, useField } from './use-field.tsx';

interface TextAreaProps extends FieldProps, Omit<StyledTextAreaProps, keyof FieldProps> {
  height?: number;
  /** Grows with the number of lines. */
  autoResize?: boolean;
}

/**
 * Keeps the focused look, and holds back the caller's onBlur, for this long after the focus is
 * lost. Focusing again in the meantime cancels both.
 */
const blurDelay = 100;

export function TextArea({ height = sizes.input.textarea, autoResize, ...props }: TextAreaProps) {
  const { frame, field } = useField(props, blurDelay);
  const { value, maxLength } = props;
  // Compared with undefined, so a limit of 0 still shows a counter.
  const counter = maxLength !== undefined && <Text type="tiny" state="tertiary">{`${value.length}/${maxLength}`}</Text>;
  return (
    <InputFrame {...frame} height={height} grows={autoResize} additionalInfo={counter}>
      <StyledTextArea {...field} />
    </InputFrame>
  );
}
