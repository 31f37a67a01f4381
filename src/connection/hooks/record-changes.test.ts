import { expect, test } from 'vitest';
import { Deferred } from '#core/foundation/deferred.ts';
import { RecordChanges } from './record-changes.ts';

interface Filter {
  readonly photo: boolean;
  readonly verified: boolean;
}

test('a field that is changed again while its first change is on its way is sent again afterwards', async () => {
  const filter = new RecordChanges<Filter>();
  filter.receive({ photo: false, verified: false });
  const sent: object[] = [];
  const firstAnswer = new Deferred<boolean>();
  const send = (change: Partial<Filter>, answer: Promise<boolean>) =>
    filter.send(change, () => {
      sent.push(change);
      return answer;
    });
  send({ photo: true }, firstAnswer.promise);
  const last = send({ photo: false }, Promise.resolve(true));
  await send({ verified: true }, Promise.resolve(true));
  expect(sent).toEqual([{ photo: true }, { verified: true }]);
  expect(filter.shown).toEqual({ photo: false, verified: true });
  firstAnswer.resolve(true);
  await last;
  expect(sent).toEqual([{ photo: true }, { verified: true }, { photo: false }]);
});
