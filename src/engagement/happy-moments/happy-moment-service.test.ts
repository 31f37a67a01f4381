/*
 * Plays events and conversation changes to HappyMomentService and checks when analytics hears of
 * them. An observable box plays the part of the messenger's open conversation.
 */
import { observable, runInAction } from 'mobx';
import { expect, test, vi } from 'vitest';
import { happyMomentEvents } from '#connection/operations/happy-moments.ts';
import { $FirebaseAnalyticsService } from '#core/service-ids.ts';
import { $MessengerService } from '#messenger/service-ids.ts';
import { startTestClient } from '../../testing/test-client.ts';
import { HappyMomentService } from './happy-moment-service.ts';

test('a long conversation is reported when the member leaves it, but not after a logout', async () => {
  const { connection, make, provide } = startTestClient();
  const open = observable.box<string | undefined>('c1');
  const logHappyMoment = vi.fn();
  provide($MessengerService, { getOpenConversationId: () => open.get() });
  provide($FirebaseAnalyticsService, { logHappyMoment });
  const service = make(HappyMomentService);
  const longTalk = (id: string) =>
    connection.push(happyMomentEvents, { __typename: 'LongConversationOccurred', conversation: { id } });
  const switchTo = (id: string | undefined) => runInAction(() => open.set(id));
  // Empties the mock's record while reading it, so each expectation sees only the reports since
  // the previous one.
  const readReports = () => logHappyMoment.mock.calls.splice(0).flat();

  // Two events for the open conversation are both held back and later give a single report. The
  // daily login doesn't wait for them.
  await longTalk('c1');
  await longTalk('c1');
  await connection.push(happyMomentEvents, { __typename: 'DailyLoginUsed' });
  expect(readReports()).toEqual(['DailyLoginUsed']);
  // This conversation isn't open, so it is reported at once, while c1 stays pending.
  await longTalk('elsewhere');
  expect(readReports()).toEqual(['LongConversation']);
  switchTo('c2');
  expect(readReports()).toEqual(['LongConversation']);

  await longTalk('c2');
  // Disposing comes before the conversation closes, so the pending c2 is dropped.
  service.dispose();
  switchTo(undefined);
  expect(readReports()).toEqual([]);
});
