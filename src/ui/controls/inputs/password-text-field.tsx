import { useState } from 'react';
import { IconHide, IconShow } from '#ui/icons/icons.ts';
import { TextField, type TextFieldProps } from './text-field.tsx';

export function PasswordTextField(props: TextFieldProps) {
  const [isRevealed, setRevealed] = useState(false);
  const eye = isRevealed ? (
    <IconHide ariaLabel="Passwort verbergen" onPress={() => setRevealed(false)} />
  ) : (
    <IconShow ariaLabel="Passwort anzeigen" onPress={() => setRevealed(true)} />
  );
  return <TextField {...props} type={isRevealed ? 'text' : 'password'} adornmentEnd={eye} />;
}
