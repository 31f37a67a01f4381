import { expect, test } from 'vitest';
import { observeEffect } from '#core/container/reactions.ts';
import { Deferred } from '#core/foundation/deferred.ts';
import { startTestClient } from '#testing/test-client.ts';
import { getContacts } from '../operations/contacts.ts';
import { multipleUserOnlineUpdated } from '../operations/user-data.ts';

test("an answer doesn't undo changes by events that have arrived since its request", async () => {
  const { connection, pass } = startTestClient();
  const { currentMv3Client: client } = connection;
  const variables = { pixelDensity: 1 };
  const before = [
    { id: '2', isOnline: false },
    { id: '3', isOnline: false },
  ];
  connection.answer(getContacts, before);
  client.subscribeToPrimaryData(multipleUserOnlineUpdated, { ids: ['2'] });
  const watched = client.watchQuery(getContacts, variables);
  const shown: string[] = [];
  observeEffect({ name: 'Note the contacts' }, () => {
    if (typeof watched.value !== 'object') return;
    const { contacts } = watched.value.user.contactList;
    shown.push(contacts.map(({ id, isOnline }) => `${id} is ${isOnline ? 'online' : 'offline'}`).join());
  });
  await pass(0);

  const late = new Deferred<typeof before>();
  connection.answer(getContacts, () => late.promise);
  const result = client.queryWithResultPromise(getContacts, variables, 'network-only');
  await connection.push(multipleUserOnlineUpdated, { id: '2', isOnline: true });
  client.changeAnswer(getContacts, variables, contacts => contacts.filter(({ id }) => id !== '3'));
  late.resolve(before);
  expect((await result).unwrap()).toMatchObject([{ id: '2', isOnline: true }]);
  await pass(0);
  expect(shown).toEqual(['2 is offline,3 is offline', '2 is online,3 is offline', '2 is online']);
});
