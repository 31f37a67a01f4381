import { observable, runInAction } from 'mobx';
import { expect, test } from 'vitest';
import { observeEffect } from '#core/container/reactions.ts';
import { startTestClient } from '#testing/test-client.ts';
import {
  multipleUserOnlineOrChannelUpdated,
  multipleUserOnlineUpdated,
  userIsOnline,
  userIsOnlineInChannel,
} from '../operations/user-data.ts';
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

test('a member who comes online is shown as online in a list that is opened later', async () => {
  const { connection, make, pass } = startTestClient();
  connection.answer(userIsOnline, { id: '3', isOnline: false });
  const isOnline = async () =>
    (await connection.currentMv3Client.queryWithResultPromise(userIsOnline, { id: '3' })).unwrap()?.isOnline;
  const list = observable.box([{ id: '2' }]);
  make(UserOnlineStatusService).followList(() => list.get());
  runInAction(() => list.set([{ id: '2' }, { id: '3' }]));
  await pass(100);
  expect(await isOnline()).toBe(false);
  await connection.push(multipleUserOnlineUpdated, { id: '3', isOnline: true });
  expect(await isOnline()).toBe(true);
});
