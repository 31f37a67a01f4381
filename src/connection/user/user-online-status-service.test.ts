import { expect, test } from 'vitest';
import { observeEffect } from '#core/container/reactions.ts';
import { startTestClient } from '#testing/test-client.ts';
import { multipleUserOnlineOrChannelUpdated, userIsOnline, userIsOnlineInChannel } from '../operations/user-data.ts';
import { UserOnlineStatusService } from './user-online-status-service.ts';

test('updates the status of visible members after an outage, and of no others', async () => {
  const { connection, make, pass } = startTestClient();
  const presence = make(UserOnlineStatusService);
  connection.answer(userIsOnlineInChannel, ({ id }) => ({ id, isOnline: true, currentOnlineChannelName: 'Flirt' }));
  const ben = presence.getUserWithOnlineChannel('2');
  const seen: (string | null)[] = [];
  const hide = observeEffect({ name: 'Show Ben' }, () => {
    seen.push(ben.userWithOnlineChannelName.currentOnlineChannelName);
  });
  const stopDot = presence.subscribeToOnlineStatus('3');
  await pass(100);
  await connection.push(multipleUserOnlineOrChannelUpdated, { id: '2', isOnline: true, currentOnlineChannelName: '?' });

  connection.answer(userIsOnlineInChannel, ({ id }) => ({ id, isOnline: false }));
  await connection.reconnect();
  expect(seen).toEqual([null, 'Flirt', '?', null]);
  expect(connection.callsOf(userIsOnline)).toEqual([{ id: '3' }]);

  hide();
  stopDot();
  const before = connection.callsOf(userIsOnlineInChannel).length;
  await connection.reconnect();
  expect(connection.callsOf(userIsOnlineInChannel)).toHaveLength(before);
  expect(connection.callsOf(userIsOnline)).toHaveLength(1);
});
