import { errorResult, okResult, type Result } from '#core/foundation/result.ts';
import type { Mv3ApolloClientFactory } from '../client/client-factory.ts';
import type { Endpoint } from '../endpoints/endpoint.ts';
import { createDeviceToken as operation } from '../operations/session.ts';
import type { AuthFailure } from './auth-failure.ts';
import { AuthTokenProvider } from './auth-token-provider.ts';

const refusals: Readonly<Record<string, AuthFailure>> = {
  INVALID_CREDENTIALS: { kind: 'AuthError', details: 'InvalidCredentials' },
  UNKNOWN_USER: { kind: 'AuthError', details: 'UnknownUser' },
  NICK_SWITCH_IN_PROGRESS: { kind: 'AuthError', details: 'NickSwitchInProgress' },
};

/** Logs in with a nickname and a password. Returns a token for all further logins of this device. */
export async function createDeviceToken(
  clientFactory: Mv3ApolloClientFactory,
  endpoint: Endpoint,
  login: { username: string; password: string },
): Promise<Result<string, AuthFailure>> {
  const client = clientFactory.createClient({
    endpoint,
    authTokenProvider: AuthTokenProvider.empty,
    withSubscriptionClient: false,
  });
  const answer = await client.queryWithResultPromise(operation, login, 'no-cache');
  client.dispose();
  if (answer.isError()) return errorResult({ kind: 'CouldNotReachServer', error: answer.value });

  const created = answer.unwrap();
  if (created?.result === 'SUCCESS' && created.token) return okResult(created.token);
  return errorResult(refusals[created?.result] ?? { kind: 'InternalError' });
}
