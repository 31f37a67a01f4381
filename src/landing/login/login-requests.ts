import { statusOrigin } from '#shared/deployment.ts';
import { postForm } from '../common/post-form.ts';

export interface AccountLock {
  /** "Permanent", or anything else for a lock that ends. */
  lock_type: string;
  locked_until?: string | number;
  reason?: string[];
  /** Whom the member can turn to. */
  admin?: string;
  /** The locked nickname. */
  target: string;
}

export interface LoginAnswer {
  /** The device token. With it the login has succeeded, whatever else the answer holds. */
  jwt?: string;
  /** The message for the member, in German. */
  error?: string;
  errorDetails?: Partial<AccountLock>;
}

export interface LoginError {
  type: 'NICK_NOT_PRESENT' | 'WRONG_CREDENTIALS' | 'UNKNOWN';
  error: string;
}

/** A notice on a known disturbance of the service. */
export interface ServiceStatus {
  statusText: string;
  /** Milliseconds since 1970. */
  validUntil?: number;
}

export function requestLoginCheck(fields: { nick: string; pwd: string }): Promise<LoginAnswer> {
  return postForm('/logincheck.html', fields);
}

/** The service tells its errors apart only by their words. */
export function classifyLoginError(error: string): LoginError {
  if (error.includes('Nickname')) return { type: 'NICK_NOT_PRESENT', error };
  if (error.includes('Passwort')) return { type: 'WRONG_CREDENTIALS', error };
  return { type: 'UNKNOWN', error };
}

export async function fetchServiceStatus(): Promise<ServiceStatus> {
  const response = await fetch(`${statusOrigin}/status.json`);
  return response.json();
}
