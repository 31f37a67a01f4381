import { useState } from 'preact/hooks';
import { DOUBLE_CLICK_MS } from '#shared/double-press.ts';

/**
 * Tells whether the current content of a form is being sent, so that a repeated press can be ignored, also if the answer
 * arrives before the second press of a double press. Changed content can be sent at once, although an earlier answer is
 * pending.
 */
export function useSending() {
  const [submission, setSubmission] = useState<symbol>();
  return {
    isSending: submission !== undefined,
    /** Returns a function that must be called after the answer. */
    start() {
      const started = Symbol();
      const doubleClick = new Promise(resolve => setTimeout(resolve, DOUBLE_CLICK_MS));
      setSubmission(started);
      return () => doubleClick.then(() => setSubmission(latest => (latest === started ? undefined : latest)));
    },
    /** Must be called when the content changes. */
    onInput: () => setSubmission(undefined),
  };
}
