import { isCoarsePointer } from './pointer.ts';

export const textInputs = 'input, textarea, [contenteditable="true"]';

/** Whether the element is a field for typing text. */
export const isTextInput = (element: Element | null | undefined): boolean => element?.matches(textInputs) ?? false;

/** Whether focusing the element opens a phone's keyboard, which would cover the screen that the member returns to. */
export const opensKeyboard = (element: Element | null | undefined): boolean =>
  isCoarsePointer() && isTextInput(element);

/** Whether the element was focused by keyboard. Text fields are excluded, because browsers always show their focus. */
export const isFocusedByKey = (element: Element | null | undefined): boolean =>
  Boolean(element?.matches(':focus-visible')) && !isTextInput(element);
