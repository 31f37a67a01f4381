import { expect, test, vi } from 'vitest';
import type { AuthenticatedClientService } from '#connection/client/authenticated-client-service.ts';
import { recentSmileys } from '#connection/operations/smileybox.ts';
import { Result, ResultPromise } from '#core/foundation/result.ts';
import { MessageFormatProvider } from '#core/i18n/message-format-provider.ts';
import { SmileyboxService } from './smileybox-service.ts';

const many = Array.from({ length: 15 }, (_, index) => ({ id: String(index) }));

test('one list that fails leaves the other; later lists replace them, ten of the recent ones at most', async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  let push = (_event: object) => {};
  const currentMv3Client = {
    queryWithResultPromise: (operation: unknown) =>
      new ResultPromise(Promise.resolve(operation === recentSmileys ? Result.ok(many) : Result.error('no answer'))),
    subscribeToPrimaryData: (_operation: unknown, _variables: unknown, { next }: { next: typeof push }) => {
      push = next;
    },
  };
  const service = new SmileyboxService(new MessageFormatProvider(), {
    currentMv3Client,
  } as unknown as AuthenticatedClientService);
  expect(service.isLoading).toBe(true);
  await vi.waitFor(() => expect(service.isLoading).toBe(false));
  expect([service.allSmileyIds.length, service.recentSmileyIds.length]).toEqual([0, 10]);

  push({ listType: 'AllUsable', smileys: many });
  push({ listType: 'RecentlyUsed', smileys: [{ id: 'new' }, ...many] });
  expect([service.allSmileyIds.length, service.recentSmileyIds.length]).toEqual([15, 10]);
  expect(service.recentSmileyIds[0]).toBe('new');
});
