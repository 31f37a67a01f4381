import { errorResult, okResult, type Result } from '#core/foundation/result.ts';
import type { CallError } from '../client/call-errors.ts';
import { HttpStatusError } from '../client/http-transport.ts';
import type { Mv3Client } from '../client/mv3-client.ts';
import { refreshSessionToken as operation } from '../operations/session.ts';
import type { SessionInfo } from '../schema.generated.ts';
import type { AuthFailure } from './auth-failure.ts';

export interface SessionTokenInfo {
  readonly token: string;
  readonly expiry: Date;
}

/** Requests a session token. The client must send the device token. */
export async function refreshSessionToken(
  client: Mv3Client,
  sessionInfo: SessionInfo,
  oldSessionToken: string | undefined,
): Promise<Result<SessionTokenInfo, AuthFailure>> {
  const result = await client.query(operation, { sessionInfo, oldSessionToken }, 'no-cache');
  if (result.isError()) return errorResult(failureOf(result.value));

  const { primaryData } = result.unwrap();
  // An incomplete answer counts as an error, because nothing works without a session.
  if (primaryData?.__typename === 'RefreshSessionError') {
    return errorResult({ kind: 'SessionConnectionError', data: primaryData });
  }
  const { token, expiry } = primaryData ?? {};
  const isComplete = token && Number(expiry);
  return isComplete ? okResult({ token, expiry: new Date(Number(expiry)) }) : errorResult({ kind: 'InternalError' });
}

function failureOf(error: CallError): AuthFailure {
  if (error.kind === 'NetworkError' && error.error instanceof HttpStatusError && error.error.statusError === 401) {
    return { kind: 'AuthError', details: 'InvalidToken', error: error.error };
  }
  return { kind: 'CouldNotReachServer', error };
}
