import { expect, test } from 'vitest';
import { Deferred } from '#core/foundation/deferred.ts';
import { startTestClient } from '#testing/test-client.ts';
import { getUserIdFromNick } from '../operations/user-data.ts';
import { keepCurrent } from './keep-current.ts';

function follow() {
  const client = startTestClient();
  const answers: (string | undefined)[] = [];
  let errors = 0;
  const start = (isUrgent = false) =>
    keepCurrent(
      client.connection.service,
      getUserIdFromNick,
      { nick: 'Ben' },
      { onAnswer: user => answers.push(user?.id), onFirstError: () => errors++, isUrgent },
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

test('ignores an answer that may be older than an event or than the latest query', async () => {
  const { connection, pass, answers, start } = follow();
  const answer = new Deferred<{ id: string }>();
  connection.answer(getUserIdFromNick, () => answer.promise);
  const current = start();
  current.noteEvent();
  connection.answer(getUserIdFromNick, { id: 'after the event' });
  answer.resolve({ id: 'before the event' });
  await pass(0);
  expect(answers).toEqual(['after the event']);

  const late = new Deferred<{ id: string }>();
  connection.answer(getUserIdFromNick, () => late.promise);
  await connection.reconnect();
  connection.answer(getUserIdFromNick, { id: 'after two outages' });
  await connection.reconnect();
  late.resolve({ id: 'after one outage' });
  await pass(0);
  expect(answers).toEqual(['after the event', 'after two outages']);
});

test('repeats an urgent query when events can be received, but not before its answer', async () => {
  const { connection, pass, answers, start } = follow();
  const answer = new Deferred<{ id: string }>();
  connection.answer(getUserIdFromNick, () => answer.promise);
  start(true);
  await connection.start();
  connection.answer(getUserIdFromNick, { id: 'with the first events' });
  answer.resolve({ id: 'for the first screen' });
  await pass(0);
  expect(answers).toEqual(['for the first screen', 'with the first events']);
});
