import { useState } from 'preact/hooks';

/**
 * Tells whether the current content of a form is being sent, so that a repeated press can be ignored. Changed content
 * can be sent at once, although an earlier answer is pending.
 */
export function useSending() {
  const [submission, setSubmission] = useState<symbol>();
  return {
    isSending: submission !== undefined,
    /** Returns a function that must be called after the answer. */
    start() {
      const started = Symbol();
      setSubmission(started);
      return () => setSubmission(latest => (latest === started ? undefined : latest));
    },
    /** Must be called when the content changes. */
    onInput: () => setSubmission(undefined),
  };
}
