import { reportFailure } from '#core/failures/report-failure.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { disposableTimeout } from '#core/foundation/timers.ts';

const FIRST_WAIT_MS = 5000;
const LONGEST_WAIT_MS = 5 * 60_000;

/** Runs each request only once at a time, and repeats failed ones after a delay. */
export class OpenQuestions {
  readonly dispose = Disposable.fn();
  private readonly asked = new Map<string, Promise<boolean>>();

  /**
   * `question` resolves to true if it was answered. While it runs, further calls with the same name share its result.
   */
  ask(name: string, question: () => Promise<boolean>, wait = FIRST_WAIT_MS): Promise<boolean> {
    const running = this.asked.get(name);
    if (running) return running;
    const answered = question()
      .catch(error => {
        reportFailure('An answer could not be read', error);
        return false;
      })
      .then(isAnswered => {
        this.asked.delete(name);
        if (!isAnswered && !this.dispose.disposed) this.askLater(name, question, wait);
        return isAnswered;
      });
    this.asked.set(name, answered);
    return answered;
  }

  private askLater(name: string, question: () => Promise<boolean>, wait: number): void {
    const timer = this.dispose.track(
      disposableTimeout(wait, () => {
        this.dispose.untrack(timer);
        this.ask(name, question, Math.min(2 * wait, LONGEST_WAIT_MS));
      }),
    );
  }
}
