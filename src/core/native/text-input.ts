import { isCoarsePointer } from './pointer.ts';

export const textInputs = 'input, textarea, [contenteditable="true"]';

/** Whether the keys that are pressed in it are meant for its text. */
export const isTextInput = (element: Element | null | undefined): boolean => element?.matches(textInputs) ?? false;

/** Whether the focus in the element opens the phone's keyboard, which would cover a screen that is only returned to. */
export const opensKeyboard = (element: Element | null | undefined): boolean =>
  isCoarsePointer() && isTextInput(element);
