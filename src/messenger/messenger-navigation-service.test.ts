import { expect, test } from 'vitest';
import { conversationWithParticipants } from '#connection/operations/messenger.ts';
import { getUserIdFromNick } from '#connection/operations/user-data.ts';
import { $CommandService } from '#shell/service-ids.ts';
import { $MessengerNavigationService } from './service-ids.ts';
import { startMessenger } from './testing/start-messenger.ts';

const members: Record<string, { id: string } | null> = { Ben: { id: '2' }, Anna: { id: '1' } };

test.each([
  ['/m Ben', 'on top c2', undefined],
  ['/messenger  Ben ', 'on top c2', undefined],
  ['/p', 'on top messenger', undefined],
  ['/p Ben: Hallo', undefined, undefined],
  ['/m Niemand', undefined, 'userNotFound'],
  ['/m Anna', undefined, 'invalidUser'],
])('%s opens %s and says %s', async (command, expected, told) => {
  const { connection, get, opened, snackbars, pass } = startMessenger();
  connection.answer(getUserIdFromNick, ({ nick }) => members[nick] ?? (null as never));
  connection.answer(conversationWithParticipants, ({ ids }) => ({ id: `c${ids[0]}` }));
  get($MessengerNavigationService);
  await get($CommandService).parseAndInvokeCommand(command);
  await pass(0);
  expect([opened[0], snackbars[0]?.type]).toEqual([expected, told]);
});
