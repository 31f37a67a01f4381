/*
 * Checks which value is shown while changes are open, answered or overtaken by values from the
 * service. Each case starts with two open changes, photo and then verified, runs its steps and
 * compares only the fields it lists. `ends` holds the functions that answer these changes in the
 * same order, so `ends[0]` answers the photo change.
 */
import { expect, test } from 'vitest';
import { OwnChanges } from './own-changes.ts';

interface Filter {
  readonly photo: boolean;
  readonly verified: boolean;
  readonly tabs: readonly string[];
}

const remote: Filter = { photo: false, verified: false, tabs: ['friends'] };

function startWith(...fields: readonly Partial<Filter>[]) {
  const filter = new OwnChanges(remote);
  const open = (change: Partial<Filter>) => filter.open(value => ({ ...value, ...change }));
  return { filter, open, ends: fields.map(open) };
}

type Started = ReturnType<typeof startWith>;

test.each<[string, (started: Started) => void, Partial<Filter>]>([
  ['changes show at once', () => {}, { photo: true, verified: true }],
  ['a refusal only takes back its own change', ({ ends }) => ends[0]!(false), { photo: false, verified: true }],
  ['an accepted change stays until the service sends the value', ({ ends }) => ends[0]!(true), { photo: true }],
  [
    'changes from another device are shown together with open ones',
    ({ filter }) => filter.receive({ ...remote, tabs: ['mentees'] }),
    { photo: true, verified: true, tabs: ['mentees'] },
  ],
  [
    'a later change from another device overrides an accepted one',
    ({ filter, ends }) => {
      ends[0]!(true);
      // Replaces the confirmed photo value with false. The verified change is still open and is
      // applied on top.
      filter.receive(remote);
    },
    { photo: false, verified: true },
  ],
  [
    'a refusal keeps a field that has been changed again',
    ({ open, ends }) => {
      open({ photo: false })(true);
      ends[0]!(false);
    },
    { photo: false },
  ],
  [
    'another device can undo a change before its answer arrives',
    ({ filter, open }) => {
      const end = open({ tabs: ['watchlist'] });
      filter.receive({ ...remote, tabs: ['watchlist'] });
      filter.receive({ ...remote, tabs: ['latest'] });
      // Has no effect: the first received value already contained 'watchlist', which closed the
      // change.
      end(true);
    },
    { tabs: ['latest'] },
  ],
  [
    'the event of an earlier change doesn’t undo a later one of the same field',
    ({ filter, open, ends }) => {
      const end = open({ photo: false });
      // Closes the first photo change, which this value contains. The later one would still turn
      // true into false, so it stays open.
      filter.receive({ ...remote, photo: true });
      ends[0]!(true);
      end(true);
    },
    { photo: false },
  ],
])('%s', (_name, act, shown) => {
  const started = startWith({ photo: true }, { verified: true });
  act(started);
  expect(started.filter.shown).toMatchObject(shown);
});
