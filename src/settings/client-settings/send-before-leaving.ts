import type { AuthService } from '#connection/auth/auth-service.ts';
import type { CallContext } from '#connection/client/call-context.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import type { NativeShell } from '#core/native/native-shell.ts';

/** Sends delayed changes immediately when the member logs out or the client goes into the background. */
export function sendBeforeLeaving(
  auth: Pick<AuthService, 'onBeforeVoluntaryLogout'>,
  shell: NativeShell,
  send: (context?: CallContext) => Promise<unknown>,
): Disposable {
  const dispose = Disposable.fn();
  dispose.track(auth.onBeforeVoluntaryLogout.sub(({ waitOnPromise }) => waitOnPromise(send())));
  dispose.track(
    shell.app.onActiveChange.sub(isActive => {
      if (!isActive) send({ keepalive: true });
    }),
  );
  return dispose;
}
