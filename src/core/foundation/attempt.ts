/** For a step that must not keep the next ones from being done: its error goes to the page's reports, not to the caller. */
export function attempt(step: () => void): void {
  try {
    step();
  } catch (error) {
    setTimeout(() => {
      throw error;
    });
  }
}
