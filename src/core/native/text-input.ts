import { isCoarsePointer } from './pointer.ts';

export const textInputs = 'input, textarea, [contenteditable="true"]';

/** Whether the keys that are pressed in it are meant for its text. */
export const isTextInput = (element: Element | null | undefined): boolean => element?.matches(textInputs) ?? false;

/** The focus in it would bring up the phone's keyboard: not what somebody wants who only comes back to a screen. */
export const opensKeyboard = (element: Element | null | undefined): boolean =>
  isCoarsePointer() && isTextInput(element);
