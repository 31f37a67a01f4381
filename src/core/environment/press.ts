/** Number of actions by the member: left and right clicks, Enter, Escape and "back". */
let actionCount = 0;
let hasTyped = false;
/** The press whose result is currently being applied. */
let currentAnswer: Press | undefined;
let waiting: (() => void)[] = [];

/**
 * A press whose result arrives later. Only the member's last press may open or close something. The result of an
 * earlier one may be reported, but must not change the view.
 */
export class Press {
  private readonly countBefore = actionCount;

  /** Whether the member has done nothing else since the press. Typing and scrolling don't count. */
  get isLast(): boolean {
    return this.countBefore === actionCount;
  }

  /**
   * Runs `act` as the result of this press. Does nothing if the member has done something else in the meantime. Views
   * that `act` opens before its first `await` are shown above all others.
   */
  answer<T>(act: () => T): T | undefined {
    if (!this.isLast) return undefined;
    const outer = currentAnswer;
    currentAnswer = this;
    try {
      return act();
    } finally {
      currentAnswer = outer;
    }
  }
}

/** Returns the press that is currently handled, or a new one. Must be called before the first `await`. */
export const currentPress = (): Press => currentAnswer ?? new Press();

export const isAnsweringPress = (): boolean => currentAnswer !== undefined;

/**
 * Whether the member has typed since their last action. They may not have finished, so nothing that opens now may focus
 * a field or a button: the field would receive their text, and a blank would press the button.
 */
export const isMemberTyping = (): boolean => hasTyped;

/** Must be called for actions that send no DOM event, such as a phone's back button. */
export function noteMemberAction(): void {
  actionCount++;
  hasTyped = false;
  for (const resolve of waiting) resolve();
  waiting = [];
}

/** Resolves when the member does something else. */
export const nextMemberAction = (): Promise<void> => new Promise(resolve => waiting.push(resolve));

export function countMemberActions(page: Pick<Window, 'addEventListener'>): void {
  const isAction = ({ key, repeat }: KeyboardEvent) => !repeat && (key === 'Enter' || key === 'Escape');
  // Sent after Enter, also in fields of a single line, where nothing is inserted.
  const isLineBreak = ({ inputType }: InputEvent) => /LineBreak|Paragraph/.test(inputType);
  // Listens in the capture phase of the window, so that the press is counted before any other listener runs.
  page.addEventListener('click', noteMemberAction, true);
  page.addEventListener('contextmenu', noteMemberAction, true);
  page.addEventListener('popstate', noteMemberAction, true);
  page.addEventListener('keydown', event => isAction(event) && noteMemberAction(), true);
  page.addEventListener('beforeinput', event => (hasTyped ||= !isLineBreak(event)), true);
}
