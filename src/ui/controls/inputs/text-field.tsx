/*
 * Shows a single-line input in a frame, with useField dividing the props between the two.
 */
import { sizes } from '#ui/theme/tokens.ts';
import { InputFrame } from './input-frame.tsx';
import { StyledInput, type StyledInputProps } from './styled-input.tsx';
import { type FieldProps, useField } from './use-field.tsx';

export interface TextFieldProps extends FieldProps, Omit<StyledInputProps, keyof FieldProps> {
  size?: 'default' | 'condensed';
}

export function TextField({ size = 'default', ...props }: TextFieldProps) {
  const { frame, field } = useField(props);
  // The type stands before the spread, so that a type in the props, such as password, replaces it.
  return (
    <InputFrame {...frame} height={sizes.input[size]}>
      <StyledInput type="text" {...field} />
    </InputFrame>
  );
}
