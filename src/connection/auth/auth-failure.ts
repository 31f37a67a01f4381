import type { CallError } from '../client/call-errors.ts';
import type { RefreshSessionErrorFragment } from '../operations/fragments/users.generated.ts';

/** The reason why a login failed or a session ended. */
export type AuthFailure =
  | {
      readonly kind: 'AuthError';
      readonly details: 'InvalidCredentials' | 'UnknownUser' | 'NickSwitchInProgress' | 'InvalidToken';
      readonly error?: unknown;
    }
  | { readonly kind: 'InternalError' }
  | { readonly kind: 'CouldNotReachServer'; readonly error: CallError }
  | { readonly kind: 'SessionConnectionError'; readonly data: RefreshSessionErrorFragment };

/** Whether the same login may succeed later, because the service hasn't rejected it. */
export function isTemporary(failure: AuthFailure | undefined): boolean {
  return failure?.kind === 'CouldNotReachServer' || failure?.kind === 'InternalError';
}
