import { expect, test } from 'vitest';
import { startTestClient } from '#testing/test-client.ts';
import { getUserIdFromNick } from '../operations/user-data.ts';
import { sharedQuery } from './use-shared-query.ts';

test('components with the same query share it until the last one is unmounted', async () => {
  const { connection, pass } = startTestClient();
  const client = connection.currentClient;
  const others = client.getObservableQueries().size;
  const showRow = (nick: string) => {
    const { subscribe, read } = sharedQuery(client, getUserIdFromNick.document, { nick });
    const row = { shown: '', leave: () => {} };
    row.leave = subscribe(() => {
      row.shown = read().error ? 'failed' : JSON.stringify(read().data ?? 'loading');
    });
    return row;
  };

  connection.fail(getUserIdFromNick);
  const rows = [showRow('Ben')];
  await pass(0);
  expect(rows[0]!.shown).toBe('failed');

  connection.answer(getUserIdFromNick, { id: '2' });
  rows.push(showRow('Ben'), showRow('Ben'), showRow('Clara'));
  await pass(0);
  expect(rows.map(({ shown }) => shown)).toEqual(Array(4).fill(expect.stringContaining('"id":"2"')));
  expect(connection.callsOf(getUserIdFromNick)).toEqual([{ nick: 'Ben' }, { nick: 'Ben' }, { nick: 'Clara' }]);
  expect(client.getObservableQueries().size - others).toBe(2);

  for (const { leave } of rows) leave();
  await pass(0);
  expect(client.getObservableQueries().size).toBe(others);
});
