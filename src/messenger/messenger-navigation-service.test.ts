import { expect, test } from 'vitest';
import { conversationWithParticipants } from '#connection/operations/messenger.ts';
import { getUserIdFromNick } from '#connection/operations/user-data.ts';
import { noteMemberAction } from '#core/environment/press.ts';
import { delay } from '#core/foundation/delay.ts';
import { $CommandService } from '#shell/service-ids.ts';
import { $MessengerNavigationService } from './service-ids.ts';
import { startMessenger } from './testing/start-messenger.ts';

const members: Record<string, { id: string } | null> = { Ben: { id: '2' }, Anna: { id: '1' } };

test('a conversation that is found late opens only if the member has done nothing else since', async () => {
  const { connection, get, opened, pass } = startMessenger();
  connection.answer(conversationWithParticipants, async ({ ids }) => {
    await delay(1000);
    return { id: `c${ids[0]}` };
  });
  const navigation = get($MessengerNavigationService);
  navigation.openConversationByUserId('2');
  noteMemberAction();
  navigation.openConversationByUserId('3');
  await pass(1000);
  expect(opened).toEqual(['on top c3']);
});

test.each([
  ['/m Ben', 'on top c2', undefined],
  ['/messenger  Ben ', 'on top c2', undefined],
  ['/p', 'on top messenger', undefined],
  ['/p Ben: Hallo', undefined, undefined],
  ['/m Niemand', undefined, 'userNotFound'],
  ['/m Anna', undefined, 'invalidUser'],
])('%s opens %s and shows %s', async (command, expected, told) => {
  const { connection, get, opened, snackbars, pass } = startMessenger();
  connection.answer(getUserIdFromNick, ({ nick }) => members[nick] ?? (null as never));
  connection.answer(conversationWithParticipants, ({ ids }) => ({ id: `c${ids[0]}` }));
  get($MessengerNavigationService);
  await get($CommandService).parseAndInvokeCommand(command);
  await pass(0);
  expect([opened[0], snackbars[0]?.type]).toEqual([expected, told]);
});
