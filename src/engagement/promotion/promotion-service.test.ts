import { beforeEach, expect, test, vi } from 'vitest';
import type { AuthenticatedClientService } from '#connection/client/authenticated-client-service.ts';
import { okResult } from '#core/foundation/result.ts';
import { MessageFormatProvider } from '#core/i18n/message-format-provider.ts';
import { formatRemainingTime } from './countdown.ts';
import { type HappyHour, PromotionService } from './promotion-service.ts';

const MINUTE = 60_000;
const endingIn = (milliseconds: number) =>
  ({ __typename: 'HappyHourPromotion', endTimestamp: String(Date.now() + milliseconds) }) as HappyHour;

let push: (event: object) => void;

async function startService(running: readonly HappyHour[]) {
  const currentMv3Client = {
    subscribeToPrimaryData: (_operation: unknown, _variables: unknown, { next }: { next: typeof push }) => {
      push = next;
      return { dispose() {} };
    },
    queryWithResultPromise: async () => okResult(running),
  };
  const service = new PromotionService(
    { currentMv3Client } as unknown as AuthenticatedClientService,
    new MessageFormatProvider(),
  );
  await vi.advanceTimersByTimeAsync(0);
  return service;
}

beforeEach(() => {
  vi.useFakeTimers({ now: 1_700_000_000_000 });
  return () => vi.useRealTimers();
});

test('the last happy hour of the list counts, until its own end', async () => {
  const [first, second] = [endingIn(MINUTE), endingIn(5 * MINUTE)];
  const service = await startService([first, second]);
  vi.advanceTimersByTime(5 * MINUTE - 1);
  expect(service.activeHappyHour).toBe(second);
  vi.advanceTimersByTime(1);
  expect(service.activeHappyHour).toBeUndefined();
});

test('a new happy hour takes the place of the running one, and any end ends it', async () => {
  const service = await startService([endingIn(MINUTE)]);
  const newPromotion = endingIn(3 * MINUTE);
  push({ __typename: 'PromotionStartedEvent', newPromotion });
  vi.advanceTimersByTime(2 * MINUTE);
  expect(service.activeHappyHour).toBe(newPromotion);
  push({ __typename: 'PromotionEndedEvent', promotion: endingIn(0) });
  expect(service.activeHappyHour).toBeUndefined();
});

test('what arrives after its end is over at once, and a logout leaves no timer', async () => {
  const service = await startService([endingIn(-MINUTE)]);
  await vi.advanceTimersByTimeAsync(1);
  expect(service.activeHappyHour).toBeUndefined();
  push({ __typename: 'PromotionStartedEvent', newPromotion: endingIn(MINUTE) });
  service.dispose();
  expect(vi.getTimerCount()).toBe(0);
});

test.each([
  [3_725_000, '01:02:05'],
  [59_999, '00:00:59'],
  [360_000_000, '100:00:00'],
  [-5, '00:00:00'],
])('%d ms are shown as %s', (milliseconds, text) => {
  expect(formatRemainingTime(milliseconds)).toBe(text);
});
