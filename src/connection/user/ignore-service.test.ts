/*
 * Checks what the member is told after each kind of answer to a change of the ignore state. A fake
 * client returns the given answer to every mutation, and a fake snackbar service records the type
 * of each message. A success must call `onSuccess` and show nothing, a failure the reverse.
 */
import { expect, test, vi } from 'vitest';
import { errorResult, okResult } from '#core/foundation/result.ts';
import type { SnackbarService } from '#ui/feedback/snackbar-service.ts';
import type { AuthenticatedClientService } from '../client/authenticated-client-service.ts';
import { IgnoreService } from './ignore-service.ts';

const done = okResult({ error: null });
const refused = errorResult({ kind: 'DomainError', error: 'NOT_IGNORABLE' });
const failed = errorResult({ kind: 'DomainError', error: 'INTERNAL' });

// The third column is the expected message, undefined for a success. A refusal has its own message
// for ignoring and blocking, but undoing them falls back to the generic one, as for `unblock` with
// `refused`.
test.each([
  ['ignore', done, undefined],
  ['ignore', refused, 'changeIgnoreStateProtectedUser_ignore'],
  ['privateIgnore', refused, 'changeIgnoreStateProtectedUser_ignore'],
  ['block', done, undefined],
  ['block', refused, 'changeIgnoreStateProtectedUser_block'],
  ['block', failed, 'generic'],
  ['unblock', done, undefined],
  ['unblock', refused, 'generic'],
] as const)('%s with the answer %o shows the message %s', async (change, answer, told) => {
  const currentMv3Client = { subscribeToPrimaryData: () => {}, mutateWithResultPromise: async () => answer };
  const snackbars: string[] = [];
  const service = new IgnoreService(
    { currentMv3Client } as unknown as AuthenticatedClientService,
    {
      showSnackbar: ({ type }: { type: string }) => snackbars.push(type),
      showGenericError: () => snackbars.push('generic'),
    } as unknown as SnackbarService,
  );
  const onSuccess = vi.fn();
  await service[change]('1', onSuccess);
  expect(snackbars).toEqual(told ? [told] : []);
  expect(onSuccess).toHaveBeenCalledTimes(told ? 0 : 1);
});
