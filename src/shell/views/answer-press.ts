let answeredPresses = 0;

/**
 * For commands, links and notifications that do what the member has pressed them for. Whatever view opens meanwhile is
 * seen: what lies over it closes. What opens by itself closes nothing.
 */
export async function answerPress<T>(answer: () => T | Promise<T>): Promise<T> {
  answeredPresses++;
  try {
    return await answer();
  } finally {
    answeredPresses--;
  }
}

export const isAnsweringPress = (): boolean => answeredPresses > 0;
