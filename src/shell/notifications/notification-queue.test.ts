/*
 * Checks the timing and order of the notification queue on a fake clock, and the mapping from
 * notification keys to analytics pairs. The queue test is one continuous story, so each step
 * depends on the time that has passed before it.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { NotificationQueue } from './notification-queue.ts';
import { notificationTrackingPair } from './notification-tracking-pair.ts';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

test('shows notifications one at a time, each for its whole time', () => {
  const queue = new NotificationQueue();
  const hidden: string[] = [];
  const add = (content: string, lifeTime?: number) =>
    queue.add({ renderContent: () => content, lifeTime, onHidden: () => hidden.push(content) });
  const first = add('first', 3000);
  const second = add('second');
  // A lifetime of 0 falls back to the default of 10,000 ms, just like a missing one.
  add('third', 0);
  add('fourth');

  // Closed while still waiting, so it is skipped without ever being shown. Its onHidden runs when
  // the queue moves on, which is before that of "first".
  second.controller.close();
  vi.advanceTimersByTime(2999);
  expect(first.controller.closed).toBe(false);
  vi.advanceTimersByTime(1);
  expect(first.controller.closed).toBe(true);
  expect(queue.current?.content).toBe('first'); // the first card is still sliding out

  vi.advanceTimersByTime(400);
  first.onComponentHidden();
  // By now "third" is current, so the repeated call is ignored and doesn't skip it.
  first.onComponentHidden();
  expect(queue.current?.content).toBe('third');
  expect(hidden).toEqual(['second', 'first']);

  // The timer of "third" only started when it became current, so 9999 + 1 ms are counted from
  // there.
  vi.advanceTimersByTime(9999);
  expect(queue.current?.controller.closed).toBe(false);
  vi.advanceTimersByTime(1);
  expect(queue.current?.controller.closed).toBe(true);
});

test.each([
  ['engagementsystem', ['EngagementSystem', 'TaskCompleted']],
  ['Contest:Won:2027', ['Contest', 'Won']],
  ['news', undefined],
  ['', undefined],
])('the key "%s" is counted as %j', (key, pair) => expect(notificationTrackingPair(key)).toEqual(pair));
