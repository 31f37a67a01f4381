import { waitForCondition } from '#core/container/reactions.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { disposableInterval } from '#core/foundation/timers.ts';
import { type AuthFailure, isPassing } from './auth-failure.ts';
import type { AuthSession } from './auth-session.ts';

const RETRY_INTERVAL_MS = 15_000;

/**
 * Tries a login again that ended only because the service was out of reach, while the page stays as it is.
 * Hands over the session that works, or the reason why there won't be one.
 */
export function retryStoredLogin(
  startSession: () => AuthSession,
  onEnd: (outcome: AuthSession | AuthFailure) => void,
): Disposable {
  const dispose = Disposable.fn();
  let pending: AuthSession | undefined;

  const attempt = async () => {
    if (pending) return;
    const session = startSession();
    pending = session;
    const state = await waitForCondition({ name: 'Wait for the outcome of a retried login' }, () => session.state, {
      resolveTest: state => state.kind !== 'requestingSessionToken' && state,
    });
    if (dispose.disposed) return;
    pending = undefined;
    if (state.kind === 'loggedIn') {
      dispose();
      onEnd(session);
      return;
    }
    session.dispose();
    if (isPassing(state.error)) return;
    dispose();
    onEnd(state.error);
  };

  window.addEventListener('online', attempt);
  dispose.track(() => window.removeEventListener('online', attempt));
  dispose.track(disposableInterval(RETRY_INTERVAL_MS, attempt));
  dispose.track(() => pending?.dispose());
  return dispose;
}
