import { expect, test, vi } from 'vitest';
import type { AuthenticatedClientService } from '#connection/client/authenticated-client-service.ts';
import { recentSmileys } from '#connection/operations/smileybox.ts';
import { Result, ResultPromise } from '#core/foundation/result.ts';
import { MessageFormatProvider } from '#core/i18n/message-format-provider.ts';
import { SmileyboxService } from './smileybox-service.ts';

const many = Array.from({ length: 15 }, (_, index) => ({ id: String(index) }));

test('one list that fails leaves the other and is asked for again; ten recent smileys are kept', async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  let push = (_event: object) => {};
  let isDown = true;
  const currentMv3Client = {
    queryWithResultPromise: (operation: unknown) =>
      new ResultPromise(
        Promise.resolve(isDown && operation !== recentSmileys ? Result.error('no answer') : Result.ok(many)),
      ),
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

  isDown = false;
  service.loadAgainIfEmpty();
  await vi.waitFor(() => expect(service.allSmileyIds.length).toBe(15));

  push({ listType: 'AllUsable', smileys: many.slice(1) });
  push({ listType: 'RecentlyUsed', smileys: [{ id: 'new' }, ...many] });
  expect([service.allSmileyIds.length, service.recentSmileyIds.length]).toEqual([14, 10]);
  expect(service.recentSmileyIds[0]).toBe('new');
});
