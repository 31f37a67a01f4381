/** Number of actions by the member: clicks, Enter, Escape and "back". */
let steps = 0;
let answered: Press | undefined;
let waiting: (() => void)[] = [];

/**
 * A press whose result arrives later. Only the member's last press may open or close something. The result of an
 * earlier one may be reported, but must not change the view.
 */
export class Press {
  private readonly step = steps;

  /** Whether the member has done nothing else since the press. Typing and scrolling don't count. */
  get isLast(): boolean {
    return this.step === steps;
  }

  /**
   * Runs `act` as the result of this press. Does nothing if the member has done something else in the meantime. Views
   * that `act` opens before its first `await` are shown above all others.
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

/** Returns the press that is currently handled, or a new one. Must be called before the first `await`. */
export const currentPress = (): Press => answered ?? new Press();

export const isAnsweringPress = (): boolean => answered !== undefined;

/** Must be called for actions that send no DOM event, such as a phone's back button. */
export function noteStep(): void {
  steps++;
  for (const goOn of waiting) goOn();
  waiting = [];
}

/** Resolves when the member does something else. */
export const nextStep = (): Promise<void> => new Promise(resolve => waiting.push(resolve));

export function countSteps(page: Pick<Window, 'addEventListener'>): void {
  const isStep = ({ key, repeat }: KeyboardEvent) => !repeat && (key === 'Enter' || key === 'Escape');
  // Listens in the capture phase of the window, so that the press is counted before any other listener runs.
  page.addEventListener('click', noteStep, true);
  page.addEventListener('popstate', noteStep, true);
  page.addEventListener('keydown', event => isStep(event) && noteStep(), true);
}
