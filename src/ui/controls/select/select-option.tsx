import { Children, isValidElement, type ReactNode } from 'react';

export interface SelectOptionProps<Value = unknown> {
  /** An option without a value clears the field. */
  value: Value;
  /** The label. Anything but a plain text needs the select's `optionToString`. */
  children: ReactNode;
}

/** Declares an option of the `Select` around it, which draws it. */
export function SelectOption<Value>(_: SelectOptionProps<Value>): null {
  return null;
}

export function readSelectOptions(children: ReactNode): SelectOptionProps[] {
  return Children.toArray(children).flatMap(child =>
    isValidElement<SelectOptionProps>(child) && child.type === SelectOption ? [child.props] : [],
  );
}
