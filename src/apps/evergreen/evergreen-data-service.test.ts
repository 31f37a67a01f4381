import { observable, runInAction } from 'mobx';
import { beforeEach, expect, test, vi } from 'vitest';
import type { AuthenticatedClientService } from '#connection/client/authenticated-client-service.ts';
import type { UserService } from '#connection/user/user-service.ts';
import type { AppService } from '../app-service.ts';
import { EvergreenDataService } from './evergreen-data-service.ts';

const updateEvergreenData = vi.fn();
const subscribeToPrimaryData = vi.fn();
let changeAmount: (amount: number) => void;
let service: EvergreenDataService;

const currentUser = observable({ id: '1', nick: 'Anna', murvelAmount: 12, evergreenData: '' });

const users = {
  currentUser,
  getCurrentUser: async () => currentUser,
  addMurvelAmountChangedListener: (listener: typeof changeAmount) => {
    changeAmount = listener;
    return () => {};
  },
};

beforeEach(() => {
  vi.useFakeTimers();
  runInAction(() => {
    currentUser.evergreenData = '{"loyalty":{"currentLevel":3}}';
  });
  subscribeToPrimaryData.mockReset().mockReturnValue({ dispose() {} });
  updateEvergreenData.mockReset();
  service = new EvergreenDataService(
    { currentMv3Client: { subscribeToPrimaryData } } as unknown as AuthenticatedClientService,
    async () => users as unknown as UserService,
    async () => ({ getAllApps: () => [{ updateEvergreenData }] }) as unknown as AppService,
  );
  return () => vi.useRealTimers();
});

test('a renewed session adds no second subscription', async () => {
  await Promise.all([service.init(), service.init()]);
  await service.init();
  expect(subscribeToPrimaryData).toHaveBeenCalledTimes(1);
});

test('updates that arrive together are merged and sent to the apps once', async () => {
  await service.init();
  changeAmount(20);
  const { next } = subscribeToPrimaryData.mock.calls[0]![2];
  next({ evergreenData: '{"loyalty":{"state":"LEVEL_LOSS","card":null},"streak":{"days":4}}' });
  next({ evergreenData: 'no record' });
  await vi.advanceTimersByTimeAsync(200);

  const merged = {
    loyalty: { currentLevel: 3, state: 'LEVEL_LOSS', card: 'NONE' },
    user: { nick: 'Anna', murvelAmount: 20 },
    streak: { days: 4 },
  };
  expect(service.data).toEqual(merged);
  expect(updateEvergreenData.mock.calls).toEqual([[merged]]);
});

test('changes from an outage are contained in the next answer about the member', async () => {
  await service.init();
  await vi.advanceTimersByTimeAsync(200);
  runInAction(() => {
    currentUser.evergreenData = '{"loyalty":{"currentLevel":4}}';
  });
  await vi.advanceTimersByTimeAsync(200);
  expect(service.data.loyalty.currentLevel).toBe(4);
});
