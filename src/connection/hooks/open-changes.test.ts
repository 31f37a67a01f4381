import { expect, test } from 'vitest';
import { Deferred } from '#core/foundation/deferred.ts';
import { OpenChanges } from './open-changes.ts';

interface Filter {
  readonly photo: boolean;
  readonly verified: boolean;
  readonly tabs: readonly string[];
}

const remote: Filter = { photo: false, verified: false, tabs: ['friends'] };

function startWith(...fields: readonly Partial<Filter>[]) {
  const filter = new OpenChanges<Filter>();
  filter.receive(remote);
  for (const change of fields) filter.open(change);
  return filter;
}

const photo = { photo: true };
const verified = { verified: true };
const noPhoto = { photo: false };
const tabs = { tabs: ['watchlist'] };

test.each<[string, (filter: OpenChanges<Filter>) => void, Partial<Filter>]>([
  ['changes show at once', () => {}, { photo: true, verified: true }],
  ['a refusal only resets its own field', f => f.close(photo, false), { photo: false, verified: true }],
  ['an accepted change stays until the service sends the record', f => f.close(photo, true), { photo: true }],
  [
    'changes from another device are shown together with pending ones',
    f => f.receive({ ...remote, tabs: ['mentees'] }),
    { photo: true, verified: true, tabs: ['mentees'] },
  ],
  [
    'a later change from another device overrides an accepted one',
    f => {
      f.close(photo, true);
      f.receive(remote);
    },
    { photo: false, verified: true },
  ],
  [
    'a refusal keeps a field that has been changed again',
    f => {
      f.open(noPhoto);
      f.close(noPhoto, true);
      f.close(photo, false);
    },
    { photo: false },
  ],
  [
    'an event between a change and its answer overrides the change',
    f => {
      f.open(tabs);
      f.receive({ ...remote, tabs: ['watchlist'] });
      f.receive({ ...remote, tabs: ['latest'] });
      f.close(tabs, true);
    },
    { tabs: ['latest'] },
  ],
])('%s', (_name, answer, shown) => {
  const filter = startWith(photo, verified);
  answer(filter);
  expect(filter.shown).toMatchObject(shown);
});

test('a field that is changed again while its first change is on its way is sent again afterwards', async () => {
  const filter = startWith();
  const sent: object[] = [];
  const firstAnswer = new Deferred<boolean>();
  const send = (change: Partial<Filter>, answer: Promise<boolean>) =>
    filter.send(change, () => {
      sent.push(change);
      return answer;
    });
  send(photo, firstAnswer.promise);
  const last = send(noPhoto, Promise.resolve(true));
  await send(verified, Promise.resolve(true));
  expect(sent).toEqual([photo, verified]);
  expect(filter.shown).toMatchObject({ photo: false, verified: true });
  firstAnswer.resolve(true);
  await last;
  expect(sent).toEqual([photo, verified, noPhoto]);
});
