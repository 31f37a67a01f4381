import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { dangerouslyInitMv3Container } from '../container/app-container.ts';
import { Mv3Container } from '../container/mv3-container.ts';
import { SimulatedPhone } from '../native/simulated-phone.ts';
import { $Mv3Firebase } from '../service-ids.ts';
import { LocalStorage } from '../storage/local-storage.ts';
import { createAnalyticsEvent } from './create-analytics-event.ts';
import { FirebaseAnalytics } from './firebase-analytics.ts';
import { Mv3Firebase } from './mv3-firebase.ts';
import { trackAnalytics } from './track-analytics.ts';

const calls: unknown[][] = [];

beforeAll(() => {
  const { shell } = new SimulatedPhone('android', (name, args) => calls.push([name, ...args]));
  const container = new Mv3Container();
  container.globalScope.bind($Mv3Firebase).toConstant(new Mv3Firebase(shell, new LocalStorage()));
  dangerouslyInitMv3Container(container);
});

beforeEach(() => {
  calls.length = 0;
});

const sent = async () => {
  await new Promise(resolve => setTimeout(resolve, 1));
  return calls;
};

test('a tracker reports its category and the label, but not synchronously', async () => {
  const tracker = createAnalyticsEvent('Chat_Nicklist', 'Nicklist_User');
  tracker.track('Anna');
  tracker.track({ a: 1 });
  expect(calls).toEqual([]);
  expect(await sent()).toEqual([
    ['analytics.logEvent', 'select_content', { content_type: 'Chat_Nicklist', item_id: 'Anna' }],
    ['analytics.logEvent', 'select_content', { content_type: 'Chat_Nicklist', item_id: '{"a":1}' }],
  ]);
});

const murvels = { id: '7', name: 'Murvel', category: 'shop', price: 5, transactionId: 't1', currency: 'EUR' };

test.each([
  ['timing_complete', { event_category: 'Login', value: 3 }, []],
  ['timing_complete', { name: 'form', event_category: 'Login' }, ['timing_complete', { name: 'form', value: 0 }]],
  ['pageview', { event_label: '/faq' }, ['page_view', { event_label: '/faq' }]],
  [
    'purchase',
    { value: 5, items: [murvels] },
    ['purchase', { value: 5, transaction_id: 't1', currency: 'EUR', items: [{ item_id: '7', item_name: 'Murvel' }] }],
  ],
])('the action %s with %j has its own event type', async (action, params, event) => {
  const event_callback = vi.fn();
  trackAnalytics('event', action, { ...params, event_callback });
  expect(event_callback).toHaveBeenCalledTimes(1);
  expect((await sent()).flat().slice(1)).toMatchObject(event);
});

test("an event that can't be sent affects neither the rest of its batch nor the next batch", async () => {
  const reached: unknown[] = [];
  const { shell } = new SimulatedPhone('android', (_name, [event]) => {
    if (event === 'broken') throw new Error(event);
    reached.push(event);
  });
  const analytics = new FirebaseAnalytics(shell.analytics);
  for (const name of ['a', 'broken', 'b']) analytics.logEvent(name, {});
  await sent();
  analytics.logEvent('c', {});
  await sent();
  expect(reached).toEqual(['a', 'b', 'c']);
});
