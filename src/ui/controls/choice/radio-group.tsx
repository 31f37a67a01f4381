import { createContext, type KeyboardEvent, type ReactNode, use, useLayoutEffect, useRef } from 'react';
import { FlexCol } from '#ui/layout/box.tsx';
import { KeyBinding } from '#ui/layout/press.ts';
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

/**
 * Lets the member choose one of the radio buttons inside it. The group is a single stop of the Tab key, and arrow keys
 * choose the next or previous button.
 */
export function RadioGroup<Value extends string>({ ariaLabelledBy, children, ...group }: RadioGroupProps<Value>) {
  const element = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => {
    const buttons = findButtons(element.current!);
    const stop = buttons.find(isChosen) ?? buttons[0];
    for (const button of buttons) button.tabIndex = button === stop ? 0 : -1;
  });
  return (
    <RadioGroupContext value={group}>
      <FlexCol innerRef={element} ariaRole="radiogroup" ariaLabelledBy={ariaLabelledBy} onKeyDown={chooseByArrows}>
        {children}
      </FlexCol>
    </RadioGroupContext>
  );
}

const findButtons = (group: HTMLElement) => [
  ...group.querySelectorAll<HTMLElement>('[role=radio]:not([aria-disabled=true])'),
];
const isChosen = (button: HTMLElement) => button.ariaChecked === 'true';

function chooseByArrows(event: KeyboardEvent<HTMLElement>): void {
  const buttons = findButtons(event.currentTarget);
  const move = (step: 1 | -1) => () => {
    const target = buttons.at((buttons.indexOf(event.target as HTMLElement) + step) % buttons.length);
    target?.focus();
    target?.click();
  };
  const keys = new KeyBinding();
  keys.map('ArrowDown').and('ArrowRight').to(move(1));
  keys.map('ArrowUp').and('ArrowLeft').to(move(-1));
  keys.handle(event);
}
