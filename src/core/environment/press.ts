/** Counts what the member does: each click, Enter, Escape and step back. */
let steps = 0;
let answered: Press | undefined;
let waiting: (() => void)[] = [];

/**
 * A press whose answer takes a while. Only the member's last press may open, close or lead to something; the answer to
 * an earlier one may tell its result, and nothing else.
 */
export class Press {
  private readonly step = steps;

  /** Whether the member has done nothing else since. Typing and scrolling don't count. */
  get isLast(): boolean {
    return this.step === steps;
  }

  /**
   * Runs `act` as the answer to this press, or not at all once the member has gone on to something else. Views that
   * `act` opens before its first `await` are shown above all others.
   */
  answer<T>(act: () => T): T | undefined {
    if (!this.isLast) return undefined;
    const outer = answered;
    answered = this;
    try {
      return act();
    } finally {
      answered = outer;
    }
  }
}

/** Returns the press that is being answered, else a new one. Has to be called before the first `await`. */
export const currentPress = (): Press => answered ?? new Press();

export const isAnsweringPress = (): boolean => answered !== undefined;

/** Called when the member does something that no event of the page tells, like the back button of a phone. */
export function noteStep(): void {
  steps++;
  for (const goOn of waiting) goOn();
  waiting = [];
}

/** Resolves when the member does something next. */
export const nextStep = (): Promise<void> => new Promise(resolve => waiting.push(resolve));

export function countSteps(page: Pick<Window, 'addEventListener'>): void {
  const isStep = ({ key, repeat }: KeyboardEvent) => !repeat && (key === 'Enter' || key === 'Escape');
  // The window's capture phase comes first, so a press that is made in a listener is the latest one.
  page.addEventListener('click', noteStep, true);
  page.addEventListener('popstate', noteStep, true);
  page.addEventListener('keydown', event => isStep(event) && noteStep(), true);
}
