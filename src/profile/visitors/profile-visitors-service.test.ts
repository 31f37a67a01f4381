/*
 * Tests how visitors gain and lose their new mark, and what the navigation badge shows. The
 * visitor tests run the real service on a test client whose answers, events and clock they
 * control. The badge test needs no visitors, because it hands the count and status straight to the
 * badge service.
 */
import { autorun } from 'mobx';
import { expect, test } from 'vitest';
import { profileVisitors, profileVisitorsEvents } from '#connection/operations/profile.ts';
import { startTestClient } from '../../testing/test-client.ts';
import { ProfileVisitorsBadgeService } from './profile-visitors-badge-service.ts';
import { ProfileVisitorsService } from './profile-visitors-service.ts';

const MINUTE = 60_000;

/**
 * Each character becomes one visitor id, so 'ab' stands for the visitors a and b, in that order.
 */
const listOf = (ids: string) => ({ visibilityStatus: 'VISIBLE' as const, visitors: [...ids].map(id => ({ id })) });

async function startService() {
  const client = startTestClient();
  client.connection.answer(profileVisitors, listOf('ab'));
  const service = client.make(ProfileVisitorsService);
  // Lets the first answer arrive, so that the tests begin with a filled list in which nobody is
  // new.
  await client.pass(0);
  return {
    ...client,
    service,
    // Writes the list as text, with "!" after new visitors: "b! a" means that b is new and a
    // isn't.
    shown: () => service.visitors.map(({ id, isNew }) => (isNew ? `${id}!` : id)).join(' '),
    visit: (id: string) =>
      client.connection.push(profileVisitorsEvents, { __typename: 'ProfileVisitorAdded', visitor: { id } }),
  };
}

test('a visitor is marked as new, but not again within half an hour after the member has seen them', async () => {
  const { service, shown, visit, pass } = await startService();
  expect(shown()).toBe('a b');
  await visit('b');
  expect(shown()).toBe('b! a');
  service.markVisitorAsNotNew('b');
  await visit('a');
  // 20 minutes after b was marked as seen, a visit moves b to the front without a mark. After 40
  // minutes, the next visit marks b again.
  await pass(20 * MINUTE);
  await visit('b');
  expect(shown()).toBe('b a!');
  await pass(20 * MINUTE);
  await visit('b');
  expect(shown()).toBe('b! a!');
  service.markAllAsNotNew();
  expect(shown()).toBe('b a');
});

test('visitors from an outage are marked as new, and the others keep their marks', async () => {
  const { connection, shown, visit } = await startService();
  await visit('b');
  // c is unknown and arrives in a later answer, so it becomes new. b keeps its mark from the
  // visit, and a stays without one.
  connection.answer(profileVisitors, listOf('cba'));
  await connection.reconnect();
  expect(shown()).toBe('c! b! a');
});

test.each([
  ['MALE', 3, 'VISIBLE', '3'],
  ['NONBINARY_HE', 150, 'VISIBLE', '·'],
  ['FEMALE', 3, 'VISIBLE', '·'],
  ['FEMALE', 0, 'VISIBLE', undefined],
  ['UNKNOWN', 3, 'VISIBLE', undefined],
  ['MALE', 3, 'DISABLED', undefined],
] as const)(
  'for %s, %d new visitors, %s, the badge shows %s',
  async (gender, newVisitorCount, visibilityStatus, badge) => {
    const { pass } = startTestClient();
    const badges = new ProfileVisitorsBadgeService({ newVisitorCount, visibilityStatus }, {
      currentUser: { gender },
    } as never);
    expect(badges.getNavBadgeCount()).toBe(badge);
    badges.startFemaleBadgeVisibilityCooldown();
    expect(badges.getNavBadgeCount()).toBe(gender === 'FEMALE' ? undefined : badge);

    // The end of the pause is observable.
    const shown: (string | undefined)[] = [];
    // autorun records the badge at once and again on each observable change. For 'FEMALE' with 3
    // new visitors, the first entry is undefined and the last must be '·'.
    const stop = autorun(() => shown.push(badges.getNavBadgeCount()));
    await pass(15 * MINUTE);
    expect(shown.at(-1)).toBe(badge);
    stop();
  },
);
