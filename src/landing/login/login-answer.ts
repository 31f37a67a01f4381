export interface AccountLock {
  /** "Permanent", or any other value for a temporary lock. */
  lock_type: string;
  locked_until?: string | number;
  reason?: string[];
  /** The admin whom the member can contact. */
  admin?: string;
  /** The locked nickname. */
  target?: string;
}

/** The service's answer to a login attempt. */
export interface LoginAnswer {
  /** The device token. */
  jwt?: string;
  /** The message for the member, in German. */
  error?: string;
  errorDetails?: Partial<AccountLock>;
}

export interface LoginError {
  type: 'NICK_NOT_PRESENT' | 'WRONG_CREDENTIALS' | 'UNKNOWN';
  error: string;
}

type LoginOutcome = { token: string } | { lock: AccountLock } | { error: LoginError };

/** A token counts as success, whatever else the answer contains. */
export function readLoginAnswer({ jwt, error, errorDetails }: LoginAnswer): LoginOutcome {
  if (jwt) return { token: jwt };
  if (!error) throw new Error('Unexpected response from login api');
  const lockType = errorDetails?.lock_type;
  return lockType ? { lock: { ...errorDetails, lock_type: lockType } } : { error: classifyLoginError(error) };
}

/** The service's errors can only be told apart by their text. */
function classifyLoginError(error: string): LoginError {
  if (error.includes('Nickname')) return { type: 'NICK_NOT_PRESENT', error };
  if (error.includes('Passwort')) return { type: 'WRONG_CREDENTIALS', error };
  return { type: 'UNKNOWN', error };
}
