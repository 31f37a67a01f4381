import { type ComponentChildren, createContext } from 'preact';

/** The delay before a field takes the focus automatically, so that its step can slide in first. */
export const AUTO_FOCUS_DELAY_CONTEXT = createContext(0);

/** Sets the delay (in ms) for all fields in the content. */
export function setAutoFocusDelay(delay: number, content: ComponentChildren) {
  return <AUTO_FOCUS_DELAY_CONTEXT.Provider value={delay}>{content}</AUTO_FOCUS_DELAY_CONTEXT.Provider>;
}
