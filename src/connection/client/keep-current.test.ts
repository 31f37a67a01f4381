import { expect, test, vi } from 'vitest';
import { Deferred } from '#core/foundation/deferred.ts';
import { startTestClient } from '#testing/test-client.ts';
import { getUserIdFromNick } from '../operations/user-data.ts';
import { type FollowOptions, keepCurrent } from './keep-current.ts';

function follow() {
  const client = startTestClient();
  const answers: (string | undefined)[] = [];
  let errors = 0;
  const start = (firstQuery?: FollowOptions<unknown>['firstQuery']) =>
    keepCurrent(
      client.connection.service,
      getUserIdFromNick,
      { nick: 'Ben' },
      { onAnswer: user => answers.push(user?.id), onFirstError: () => errors++, firstQuery },
    );
  return { ...client, answers, start, countErrors: () => errors };
}

test('sends a query at once and after each outage, and repeats it a few times without an answer', async () => {
  const { connection, pass, answers, start, countErrors } = follow();
  connection.fail(getUserIdFromNick);
  const current = start();
  await pass(2000);
  expect([answers, countErrors(), current.state]).toEqual([[], 1, 'failed']);
  connection.answer(getUserIdFromNick, { id: '2' });
  await pass(10_000);
  connection.answer(getUserIdFromNick, { id: '3' });
  await connection.reconnect();
  expect([answers, countErrors(), current.state]).toEqual([['2', '3'], 1, 'known']);

  connection.fail(getUserIdFromNick);
  await connection.reconnect();
  await pass(60_000);
  expect(connection.callsOf(getUserIdFromNick)).toHaveLength(7);
  current.dispose();
  await connection.reconnect();
  expect(connection.callsOf(getUserIdFromNick)).toHaveLength(7);
});

test('reports an error although the first query was replaced before its answer', async () => {
  const { connection, pass, start, countErrors } = follow();
  connection.answer(getUserIdFromNick, () => new Promise(() => {}));
  start();
  connection.fail(getUserIdFromNick);
  await connection.reconnect();
  await pass(60_000);
  expect(countErrors()).toBe(1);
});

test('makes the changes since a query again on its answer, also if it was repeated after errors', async () => {
  const { connection, pass, answers, start } = follow();
  connection.fail(getUserIdFromNick);
  const current = start();
  await pass(2000);
  const answer = new Deferred<{ id: string }>();
  connection.answer(getUserIdFromNick, () => answer.promise);
  await pass(10_000);
  current.change(() => answers.push('changed by an event'));
  answer.resolve({ id: 'before the event' });
  await pass(0);
  expect(answers).toEqual(['changed by an event', 'before the event', 'changed by an event']);
});

test.each<[string, (started: ReturnType<typeof follow>, current: ReturnType<typeof keepCurrent>) => unknown]>([
  ['an outage', ({ connection }) => connection.reconnect()],
  ['the answer to a mutation', (_started, current) => current.restart()],
])('%s replaces a running query, whose answer then changes nothing', async (_what, replace) => {
  const started = follow();
  const { connection, pass, answers, start } = started;
  const late = new Deferred<{ id: string }>();
  connection.answer(getUserIdFromNick, () => late.promise);
  const current = start();
  connection.answer(getUserIdFromNick, { id: 'new' });
  await replace(started, current);
  late.resolve({ id: 'late' });
  await pass(0);
  expect(answers).toEqual(['new']);
  const cached = { query: getUserIdFromNick.document, variables: { nick: 'Ben' } };
  expect(connection.currentClient.readQuery(cached)?.user.userFromNick?.id).toBe('new');

  await current.restart();
  expect(connection.callsOf(getUserIdFromNick)).toHaveLength(2);
});

test.each(['is answered', 'is no longer needed'])(
  'a refetch that an outage replaces lasts until the newer query %s',
  async end => {
    const { connection, pass, start } = follow();
    const answer = new Deferred<{ id: string }>();
    connection.answer(getUserIdFromNick, () => answer.promise);
    const current = start('never');
    const onEnd = vi.fn();
    current.refetch().then(onEnd);
    await connection.reconnect();
    expect(onEnd).not.toHaveBeenCalled();
    if (end === 'is answered') answer.resolve({ id: '2' });
    else current.dispose();
    await pass(0);
    expect(onEnd).toHaveBeenCalled();
  },
);

test('repeats an urgent query until it is answered, and again when events can be received', async () => {
  const { connection, pass, answers, start } = follow();
  connection.fail(getUserIdFromNick);
  start('urgent');
  await pass(60_000);
  connection.answer(getUserIdFromNick, { id: 'for the first screen' });
  await pass(30_000);
  connection.answer(getUserIdFromNick, { id: 'with the first events' });
  await connection.start();
  expect(answers).toEqual(['for the first screen', 'with the first events']);
});
