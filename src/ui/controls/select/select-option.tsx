import { Children, isValidElement, type ReactNode } from 'react';

interface SelectOptionProps<Value = unknown> {
  /** An option without a value clears the field. */
  value: Value;
  /** The label. Anything but a plain text needs the select's `optionToString`. */
  children: ReactNode;
}

/** Declares an option of the surrounding `Select`. It renders nothing itself. */
export function SelectOption<Value>(_: SelectOptionProps<Value>): null {
  return null;
}

/** A line between two options. */
export function SelectDivider(): null {
  return null;
}

export interface ListedOption<Value = unknown> extends SelectOptionProps<Value> {
  readonly isAfterDivider: boolean;
}

export function readSelectOptions(children: ReactNode): ListedOption[] {
  const entries = Children.toArray(children).filter(child => isValidElement<SelectOptionProps>(child));
  return entries.flatMap(({ type, props }, place) =>
    type === SelectOption ? [{ ...props, isAfterDivider: entries[place - 1]?.type === SelectDivider }] : [],
  );
}
