/*
 * Renders a text field with a search icon in front and the clear button switched on.
 */
import { IconSearch } from '#ui/icons/icons.ts';
import { TextField, type TextFieldProps } from './text-field.tsx';

export function SearchInput(props: TextFieldProps) {
  return <TextField {...props} adornmentStart={<IconSearch />} showClearButton />;
}
