import { $Mv3Container, type Mv3Container } from '#core/container/mv3-container.ts';
import { watchTruthy } from '#core/container/reactions.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { forgetMember } from '#core/storage/member-memory.ts';
import type { AuthService } from './auth/auth-service.ts';
import { $AuthService } from './service-ids.ts';

/** Creates the services of each login and disposes them at the logout. */
export class LoggedInContainerBridge {
  static readonly inject = [$AuthService, $Mv3Container] as const;

  readonly dispose = Disposable.fn();

  constructor(auth: AuthService, container: Mv3Container) {
    this.dispose.track(
      watchTruthy(
        { name: 'Activate loggedIn container scope on login' },
        () => auth.state.kind === 'loggedIn',
        () => container.setLoggedInState(true),
      ),
    );
    this.dispose.track(
      watchTruthy(
        { name: 'Deactivate loggedIn container scope on logout' },
        () => auth.state.kind === 'loggedOut',
        () => {
          container.setLoggedInState(false);
          forgetMember();
        },
      ),
    );
  }
}
