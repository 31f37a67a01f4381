export interface AccountLock {
  /** "Permanent", or anything else for a lock that ends. */
  lock_type: string;
  locked_until?: string | number;
  reason?: string[];
  /** Whom the member can turn to. */
  admin?: string;
  /** The locked nickname. */
  target?: string;
}

/** What the service says to a nickname and a password. */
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

/** A token wins over whatever else the answer holds. */
export function readLoginAnswer({ jwt, error, errorDetails }: LoginAnswer): LoginOutcome {
  if (jwt) return { token: jwt };
  if (!error) throw new Error('Unexpected response from login api');
  const lockType = errorDetails?.lock_type;
  return lockType ? { lock: { ...errorDetails, lock_type: lockType } } : { error: classifyLoginError(error) };
}

/** The service tells its errors apart only by their words. */
function classifyLoginError(error: string): LoginError {
  if (error.includes('Nickname')) return { type: 'NICK_NOT_PRESENT', error };
  if (error.includes('Passwort')) return { type: 'WRONG_CREDENTIALS', error };
  return { type: 'UNKNOWN', error };
}
