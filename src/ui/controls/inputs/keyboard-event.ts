import type { KeyboardEvent } from 'react';

/** The event that the key handlers of all text fields receive. */
export interface KeyPressEvent {
  readonly key: string;
  preventDefault(): void;
  stopPropagation(): void;
  readonly originalEvent: KeyboardEvent;
}
export type KeyPressHandler = (event: KeyPressEvent) => void;

const toKeyboardEvent = (event: KeyboardEvent): KeyPressEvent => ({
  key: event.key,
  preventDefault: () => event.preventDefault(),
  stopPropagation: () => event.stopPropagation(),
  originalEvent: event,
});

export function adaptKeyHandler(handler: KeyPressHandler | undefined) {
  return handler && ((event: KeyboardEvent) => handler(toKeyboardEvent(event)));
}
