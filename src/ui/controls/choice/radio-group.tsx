import { createContext, type ReactNode, use } from 'react';
import { FlexCol } from '#ui/layout/box.tsx';
import { ComponentUsageError } from '#ui/theme/usage-error.ts';

interface RadioGroupState<Value extends string> {
  value: Value | undefined;
  onChange(change: { value: Value }): void;
  onFocus?: () => void;
  onBlur?: () => void;
  disabled?: boolean;
}

const RadioGroupContext = createContext<RadioGroupState<string> | undefined>(undefined);

export function useRadioGroup(): RadioGroupState<string> {
  const group = use(RadioGroupContext);
  if (!group) {
    throw new ComponentUsageError(
      'The RadioButton component needs to be wrapped inside of a RadioGroup',
      'api/radiobutton',
    );
  }
  return group;
}

interface RadioGroupProps<Value extends string> extends RadioGroupState<Value> {
  ariaLabelledBy?: string;
  children: ReactNode;
}

/** Lets the member choose one of the radio buttons inside it. */
export function RadioGroup<Value extends string>({ ariaLabelledBy, children, ...group }: RadioGroupProps<Value>) {
  return (
    <RadioGroupContext value={group}>
      <FlexCol ariaRole="radiogroup" ariaLabelledBy={ariaLabelledBy}>
        {children}
      </FlexCol>
    </RadioGroupContext>
  );
}
