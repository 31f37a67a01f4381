import { beforeEach, expect, test, vi } from 'vitest';
import type { AuthenticatedClientService } from '#connection/client/authenticated-client-service.ts';
import { okResult } from '#core/foundation/result.ts';
import { ProfileVisitorsBadgeService } from './profile-visitors-badge-service.ts';
import { ProfileVisitorsService } from './profile-visitors-service.ts';

const MINUTE = 60_000;
let visit: (id: string) => void;
let service: ProfileVisitorsService;

beforeEach(async () => {
  vi.useFakeTimers();
  const answer = okResult({ visitors: [{ id: 'a' }, { id: 'b' }], visibilityStatus: 'VISIBLE' });
  const currentMv3Client = {
    subscribeToPrimaryData: (_operation: unknown, _variables: unknown, { next }: { next: (event: object) => void }) => {
      visit = id => next({ __typename: 'ProfileVisitorAdded', visitor: { id } });
      return { dispose() {} };
    },
    queryWithResultPromise: async () => answer,
  };
  vi.stubGlobal('window', { devicePixelRatio: 1 });
  service = new ProfileVisitorsService({ currentMv3Client } as unknown as AuthenticatedClientService, {} as never);
  await vi.advanceTimersByTimeAsync(0);
  return () => {
    vi.useRealTimers();
    vi.unstubAllGlobals();
  };
});

const shown = () => service.visitors.map(({ id, isNew }) => (isNew ? `${id}!` : id)).join(' ');

test('a visitor is news, but not again within half an hour after the member has seen it', () => {
  expect(shown()).toBe('a b');
  visit('b');
  expect(shown()).toBe('b! a');
  service.markVisitorAsNotNew('b');
  visit('a');
  vi.advanceTimersByTime(20 * MINUTE);
  visit('b');
  expect(shown()).toBe('b a!');
  vi.advanceTimersByTime(20 * MINUTE);
  visit('b');
  expect(shown()).toBe('b! a!');
  service.markAllAsNotNew();
  expect(shown()).toBe('b a');
});

test.each([
  ['MALE', 3, 'VISIBLE', '3'],
  ['NONBINARY_HE', 150, 'VISIBLE', '·'],
  ['FEMALE', 3, 'VISIBLE', '·'],
  ['FEMALE', 0, 'VISIBLE', undefined],
  ['UNKNOWN', 3, 'VISIBLE', undefined],
  ['MALE', 3, 'DISABLED', undefined],
] as const)('for %s, %d new visitors, %s, the badge shows %s', (gender, newVisitorCount, visibilityStatus, badge) => {
  const badges = new ProfileVisitorsBadgeService({ newVisitorCount, visibilityStatus }, {
    currentUser: { gender },
  } as never);
  expect(badges.getNavBadgeCount()).toBe(badge);
  badges.startFemaleBadgeVisibilityCooldown();
  expect(badges.getNavBadgeCount()).toBe(gender === 'FEMALE' ? undefined : badge);
});
