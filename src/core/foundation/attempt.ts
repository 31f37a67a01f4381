/**
 * Runs a step that must not prevent the following ones. An error is reported as uncaught instead of being thrown to the
 * caller.
 */
export function attempt(step: () => void): void {
  try {
    step();
  } catch (error) {
    setTimeout(() => {
      throw error;
    });
  }
}
