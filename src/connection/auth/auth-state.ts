import type { Endpoint } from '../endpoints/endpoint.ts';
import type { AuthFailure } from './auth-failure.ts';
import type { AuthSession } from './auth-session.ts';

export interface LoggedInState {
  readonly kind: 'loggedIn';
  readonly sessionTokenProvider: AuthSession;
  readonly endpoint: Endpoint;
  readonly deviceToken: string;
}

export interface LoggedOutState {
  readonly kind: 'loggedOut';
  readonly error?: AuthFailure;
}

/** The state of the login. Replaced whenever the session is renewed. */
export type AuthState =
  | { readonly kind: 'initializing' }
  | {
      readonly kind: 'loggingIn';
      readonly reason: 'obtainingDeviceToken' | 'obtainingSessionToken';
      readonly endpoint: Endpoint;
    }
  | LoggedInState
  | { readonly kind: 'loggingOut' }
  | LoggedOutState;
