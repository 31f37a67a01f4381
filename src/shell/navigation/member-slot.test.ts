import { expect, test, vi } from 'vitest';
import type { NavBarItem } from '#core/modules/nav-bar-item.ts';
import type { LocalStorage } from '#core/storage/local-storage.ts';
import { MemberSlot } from './member-slot.ts';

const items = [{ title: 'Aufgaben' } as NavBarItem];
const storage = { getEntry: () => ({ get: () => undefined }) } as unknown as LocalStorage;

test.each([
  { what: 'no choice, as long as the default is unknown', slot: null, isPending: true, atFirst: true, later: true },
  { what: 'no choice, and a known default', slot: null, isPending: false, atFirst: false, later: false },
  { what: 'a chosen entry that exists', slot: 'Aufgaben', isPending: true, atFirst: false, later: false },
  { what: 'a chosen entry that may still be added', slot: 'Spiel', isPending: false, atFirst: true, later: false },
])('with $what, the slot is empty at first: $atFirst, after 5 seconds: $later', ({ slot, isPending, ...isEmpty }) => {
  vi.useFakeTimers();
  const settings = { navIconSlot: slot, setNavIconSlot: () => {} };
  const place = new MemberSlot(
    settings,
    storage,
    { currentUser: undefined },
    () => items,
    () => isPending,
  );
  expect(place.isAwaited).toBe(isEmpty.atFirst);
  vi.advanceTimersByTime(5000);
  expect(place.isAwaited).toBe(isEmpty.later);
  vi.useRealTimers();
});
