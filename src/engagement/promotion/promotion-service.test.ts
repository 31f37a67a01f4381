/*
 * Checks how the active happy hour follows the list, the events, reconnects and its own timer, and
 * how the countdown is written. Each test starts a service on a test connection and moves the time
 * forward with `pass`.
 */
import { expect, test, vi } from 'vitest';
import { activePromotions, promotionEvents } from '#connection/operations/notifications.ts';
import { startTestClient } from '../../testing/test-client.ts';
import { formatRemainingTime } from './countdown.ts';
import { PromotionService } from './promotion-service.ts';

const MINUTE = 60_000;
/**
 * The end is relative to the current time of the test, so the same number gives another timestamp
 * after time has passed.
 */
const endingIn = (milliseconds: number) => ({
  __typename: 'HappyHourPromotion' as const,
  endTimestamp: String(Date.now() + milliseconds),
});

/**
 * Returns a `start` function rather than a service, so that each test can choose the list with
 * which its service begins.
 */
function startService() {
  const { connection, make, pass } = startTestClient();
  const start = async (...minutes: readonly number[]) => {
    // The answer has to be in place before the service is made, because its constructor already
    // asks for the list.
    connection.answer(
      activePromotions,
      minutes.map(count => endingIn(count * MINUTE)),
    );
    const service = make(PromotionService);
    // Lets the first answer arrive without moving the clock.
    await pass(0);
    // Counts from now and not from the start: a happy hour of 3 minutes matches 1 once 2 minutes
    // have passed.
    const showsOneEndingIn = (count: number) =>
      service.activeHappyHour?.endTimestamp === endingIn(count * MINUTE).endTimestamp;
    return { service, showsOneEndingIn };
  };
  return { connection, pass, start };
}

test('the last happy hour in the list is active until it ends', async () => {
  const { pass, start } = startService();
  const { service, showsOneEndingIn } = await start(1, 5);
  expect(showsOneEndingIn(5)).toBe(true);
  // Stops 1 ms before the end, so that the next step proves the exact moment.
  await pass(5 * MINUTE - 1);
  expect(service.activeHappyHour).toBeDefined();
  await pass(1);
  expect(service.activeHappyHour).toBeUndefined();
});

test('a new happy hour replaces the current one, and any end event stops it', async () => {
  const { connection, pass, start } = startService();
  const { service, showsOneEndingIn } = await start(1);
  await connection.push(promotionEvents, { __typename: 'PromotionStartedEvent', newPromotion: endingIn(3 * MINUTE) });
  // The first happy hour would have ended after 1 minute. That the new one is still shown after 2
  // proves that the old timer was cleared.
  await pass(2 * MINUTE);
  expect(showsOneEndingIn(1)).toBe(true);
  // The ended promotion has another timestamp than the active one, and still stops it.
  await connection.push(promotionEvents, { __typename: 'PromotionEndedEvent', promotion: endingIn(0) });
  expect(service.activeHappyHour).toBeUndefined();
});

test('happy hours that started or ended during an outage are known after it', async () => {
  const { connection, start } = startService();
  const { service, showsOneEndingIn } = await start();
  connection.answer(activePromotions, [endingIn(MINUTE)]);
  await connection.reconnect();
  expect(showsOneEndingIn(1)).toBe(true);
  connection.answer(activePromotions, []);
  await connection.reconnect();
  expect(service.activeHappyHour).toBeUndefined();
});

test('an expired happy hour ends at once, and a logout leaves no timer', async () => {
  const { connection, pass, start } = startService();
  // An end one minute in the past gives the timer a negative delay, so it runs as soon as time
  // moves.
  const { service } = await start(-1);
  await pass(1);
  expect(service.activeHappyHour).toBeUndefined();
  // Starts a timer of one minute, so that there is something for the disposal to clear.
  await connection.push(promotionEvents, { __typename: 'PromotionStartedEvent', newPromotion: endingIn(MINUTE) });
  service.dispose();
  expect(vi.getTimerCount()).toBe(0);
});

// 3,725,000 ms are 1 hour, 2 minutes and 5 seconds, or 62 minutes and 5 seconds without hours.
// Started seconds are cut off, hours may have three digits, and a negative time counts as zero.
test.each<[number, string, 'mm:ss'?]>([
  [3_725_000, '01:02:05'],
  [3_725_000, '62:05', 'mm:ss'],
  [59_999, '00:00:59'],
  [360_000_000, '100:00:00'],
  [-5, '00:00:00'],
])('%d ms are shown as %s', (milliseconds, text, format) => {
  expect(formatRemainingTime(milliseconds, format)).toBe(text);
});
