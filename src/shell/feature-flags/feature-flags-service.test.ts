import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { AuthenticatedClientService } from '#connection/client/authenticated-client-service.ts';
import { FeatureService } from '#core/feature-flags/feature-service.ts';
import { nickSwitchFlag, smileyTradeFlag } from '#core/feature-flags/flags.ts';
import { delay } from '#core/foundation/delay.ts';
import { errorResult, okResult } from '#core/foundation/result.ts';
import { FeatureFlagsService } from './feature-flags-service.ts';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

function logIn(features: FeatureService, answerTime: number, answer: unknown = okResult([{ id: 610 }, { id: 1 }])) {
  const queryWithResultPromise = () => delay(answerTime).then(() => answer);
  const connection = { currentMv3Client: { queryWithResultPromise } };
  return new FeatureFlagsService(connection as unknown as AuthenticatedClientService, features);
}

test.each([
  { name: 'a quick answer', answerTime: 200, readyAfter: 200, isOn: true },
  { name: 'a late answer', answerTime: 3000, readyAfter: 1000, isOn: false },
  { name: 'a failure', answerTime: 200, answer: errorResult(), readyAfter: 200, isOn: false },
])('with $name, the client is shown after $readyAfter ms', async ({ answerTime, answer, readyAfter, isOn }) => {
  const features = new FeatureService();
  const { deferredReady } = logIn(features, answerTime, answer);
  await vi.advanceTimersByTimeAsync(readyAfter - 1);
  expect(deferredReady.state).toBe('none');
  await vi.advanceTimersByTimeAsync(1);
  expect(deferredReady.state).toBe('resolved');
  expect(features.hasSomeFlagsEnabled([smileyTradeFlag])).toBe(isOn);
});

test('the next member gets no flags of the previous one, not even from a late answer', async () => {
  const features = new FeatureService();
  const first = logIn(features, 0);
  await vi.advanceTimersByTimeAsync(0);
  first.dispose();
  expect(features.hasSomeFlagsEnabled([smileyTradeFlag])).toBe(false);

  const second = logIn(features, 3000);
  second.dispose();
  logIn(features, 0, okResult([{ id: 594 }]));
  await vi.advanceTimersByTimeAsync(3000);
  expect(features.hasSomeFlagsEnabled([smileyTradeFlag])).toBe(false);
  expect(features.hasSomeFlagsEnabled([nickSwitchFlag])).toBe(true);
});
