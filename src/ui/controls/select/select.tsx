/*
 * Shows a read-only text field that opens a list of options and reports the chosen one. The
 * options are read from the children on each render, and their positions identify them in the
 * reducer, the key handling and the list. The field keeps the focus while the list is open, so
 * keys arrive at handleKey, which moves the active index or chooses. Choosing, pressing Tab and
 * dismissing the list end in close, which resets the state and calls the caller's onBlur.
 */
import { type ReactNode, useId, useReducer, useRef } from 'react';
import { isCoarsePointer } from '#core/native/pointer.ts';
import { IconSortDown, IconSortUp } from '#ui/icons/icons.ts';
import { KeyBinding } from '#ui/layout/press.ts';
import type { KeyPressEvent } from '../inputs/keyboard-event.ts';
import { TextField, type TextFieldProps } from '../inputs/text-field.tsx';
import { SelectDropdown } from './select-dropdown.tsx';
import { type ListedOption, readSelectOptions } from './select-option.tsx';
import { findOptionByLetter, reduceSelectState, selectInitialState } from './select-state.ts';

interface SelectProps<Value> extends Omit<TextFieldProps, 'value' | 'onChange' | 'children'> {
  value: Value;
  onChange: (change: { value: Value }) => void;
  optionToString?: (value: Value) => string;
  /** `SelectOption` elements, with `SelectDivider` elements between them. */
  children: ReactNode;
}

/** A field that opens a list to choose from. */
export function Select<Value>({ value, onChange, optionToString, children, ...field }: SelectProps<Value>) {
  const [state, dispatch] = useReducer(reduceSelectState, selectInitialState);
  const element = useRef<HTMLInputElement>(null);
  const listId = useId();
  const options = readSelectOptions(children) as ListedOption<Value>[];
  // Compares strictly, so an object value has to be the same reference as the option's. Without a
  // match this is -1: nothing is highlighted, and ArrowDown starts at the first option.
  const selectedIndex = options.findIndex(option => option.value === value);

  const write = (option: Value, label: ReactNode) => optionToString?.(option) ?? readPlainText(label);

  const open = () => dispatch({ type: 'OpenDropdown', index: selectedIndex });
  const close = () => {
    // Closing resets focused, so the DOM blur that follows a choice or Tab doesn't call the
    // caller's onBlur a second time.
    if (!state.focused) return;
    dispatch({ type: 'CloseDropdown' });
    field.onBlur?.();
  };
  const choose = (index: number) => {
    const option = options[index];
    // An index without an option, such as -1 when Enter is pressed before one is active, just
    // closes the list.
    if (option) onChange({ value: option.value });
    close();
  };
  // Ignores -1 from a letter without a match, and NaN from ArrowDown in an empty list.
  const activate = (index: number) => index >= 0 && dispatch({ type: 'ActivateIndex', index });

  const handleKey = (event: KeyPressEvent) => {
    const { open: isOpen, activeIndex } = state;
    const keys = new KeyBinding()
      .map('ArrowDown')
      .to(() => activate((activeIndex + 1) % options.length))
      .map('Enter')
      .and(' ')
      .to(() => (isOpen ? choose(activeIndex) : open()));
    if (isOpen) keys.map('ArrowUp').to(() => activate(activeIndex > 0 ? activeIndex - 1 : options.length - 1));
    keys.handle(event);
    if (event.key === 'Tab') close();
    // Matches single characters, not key names such as Enter. With Apple, Banana and Avocado, and
    // Apple active, "a" goes to index 2 and another "a" back to 0.
    if (isOpen && /^\S$/u.test(event.key) && !isCoarsePointer()) {
      activate(
        findOptionByLetter(
          options.map(option => write(option.value, option.children)),
          event.key,
          activeIndex,
        ),
      );
    }
  };

  const SortIcon = state.open ? IconSortUp : IconSortDown;
  // focused is undefined rather than false, so that the text field falls back to its own focus
  // state once the list has closed.
  return (
    <>
      <TextField
        {...field}
        innerRef={element}
        value={(value ?? '') === '' ? '' : write(value, options[selectedIndex]?.children)}
        onChange={() => undefined}
        readOnly
        hideCursor
        focused={state.focused || undefined}
        onPress={state.open ? close : open}
        onFocus={() => {
          dispatch({ type: 'Focus' });
          field.onFocus?.();
        }}
        onBlur={() => !state.open && close()}
        onKeyPress={handleKey}
        adornmentEnd={<SortIcon type={state.focused ? 'highlighted' : 'default'} />}
        adornmentEndInteractive={false}
        role="combobox"
        aria-haspopup="listbox"
        aria-expanded={state.open}
        aria-controls={listId}
        aria-activedescendant={state.activeIndex < 0 ? undefined : `${listId}-${state.activeIndex}`}
      />
      {state.open && (
        <SelectDropdown
          field={element}
          listId={listId}
          options={options}
          selectedIndex={selectedIndex}
          state={state}
          onHighlight={index => dispatch({ type: 'HighlightIndex', index })}
          onChoose={choose}
          onClose={close}
        />
      )}
    </>
  );
}

function readPlainText(label: ReactNode): string {
  // The value matches no option, so the field stays empty.
  if (label === undefined) return '';
  if (typeof label === 'string') return label;
  throw new Error(
    'Your option component does not contain a raw string. Consider using the optionToString prop of the dropdown component to format the value.',
  );
}
