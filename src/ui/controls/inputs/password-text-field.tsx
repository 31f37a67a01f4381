/*
 * Shows a text field whose content switches between hidden and readable when the eye icon is
 * pressed.
 */
import { useState } from 'react';
import { IconHide, IconShow } from '#ui/icons/icons.ts';
import { useAriaLabel } from '../aria-label.ts';
import { TextField, type TextFieldProps } from './text-field.tsx';

export function PasswordTextField(props: TextFieldProps) {
  const [isRevealed, setRevealed] = useState(false);
  const Eye = isRevealed ? IconHide : IconShow;
  const label = useAriaLabel(isRevealed ? 'hide-password' : 'show-password');
  // The spread comes first, so that a type or adornmentEnd from the caller is overridden.
  return (
    <TextField
      {...props}
      type={isRevealed ? 'text' : 'password'}
      adornmentEnd={<Eye ariaLabel={label} onPress={() => setRevealed(!isRevealed)} />}
    />
  );
}
