import { okResult, type Result } from '#core/foundation/result.ts';
import type { Mv3ApolloClientFactory } from '../client/client-factory.ts';
import type { ClientInfoStore } from '../client-info/client-info-store.ts';

export const PASSWORD_CHECK_MS = 20_000;

interface ReceivedRequest {
  readonly oldSessionToken?: string;
  answer(result: Result<unknown, unknown>): Promise<void>;
}

/** A service for tests, which answer each request themselves. */
export class ScriptedService {
  readonly requests: ReceivedRequest[] = [];
  openClients = 0;

  readonly clientFactory = {
    createClient: () => {
      this.openClients++;
      return {
        query: (_operation: unknown, variables: { oldSessionToken?: string }) =>
          new Promise(resolve => {
            this.requests.push({
              oldSessionToken: variables.oldSessionToken,
              answer: async result => {
                resolve(result);
                await settle();
              },
            });
          }),
        /** Simulates the time that the service needs to check a password. */
        queryWithResultPromise: () =>
          new Promise(resolve => {
            setTimeout(() => resolve(okResult({ result: 'SUCCESS', token: 'other' })), PASSWORD_CHECK_MS);
          }),
        dispose: () => this.openClients--,
      };
    },
  } as unknown as Mv3ApolloClientFactory;

  readonly clientInfo = { createSessionInfo: async () => ({}) } as unknown as ClientInfoStore;

  get latest(): ReceivedRequest {
    return this.requests.at(-1)!;
  }
}

/** Waits until pending promises have settled. */
export async function settle(): Promise<void> {
  for (let turn = 0; turn < 20; turn++) await Promise.resolve();
}

export const grant = (token: string, life: number) =>
  okResult({
    primaryData: { __typename: 'RefreshSessionSuccess', token, expiry: String(Date.now() + life) },
  });
