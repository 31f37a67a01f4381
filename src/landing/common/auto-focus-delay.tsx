import { type ComponentChildren, createContext } from 'preact';

/** How long a field waits before it takes the focus by itself, so that the step around it can slide in first. */
export const AUTO_FOCUS_DELAY_CONTEXT = createContext(0);

/** Sets the delay in milliseconds for every field in the given content. */
export function setAutoFocusDelay(delay: number, content: ComponentChildren) {
  return <AUTO_FOCUS_DELAY_CONTEXT.Provider value={delay}>{content}</AUTO_FOCUS_DELAY_CONTEXT.Provider>;
}
