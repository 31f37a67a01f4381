import { observable, runInAction } from 'mobx';
import { expect, test } from 'vitest';
import { $ActiveChannelService } from '#channel/service-ids.ts';
import {
  conversationWithParticipants,
  messengerOverview,
  messengerSubscription,
} from '#connection/operations/messenger.ts';
import { getUserIdFromNick, ignoreStateChanged } from '#connection/operations/user-data.ts';
import { $ClientSettingsService } from '#settings/service-ids.ts';
import { $CommandService, $OverlayService } from '#shell/service-ids.ts';
import { $MessengerMiniChatService, $MessengerService } from '../service-ids.ts';
import { startMessenger, textContent } from '../testing/start-messenger.ts';

const partner = (id: string) => ({ id: `u${id}`, nick: `Nick ${id}`, canReceiveMessages: true });

/** Conversations with higher ids have newer messages. */
function conversation(id: string) {
  const timestamp = String(Number(id) - 100);
  const latestConversationMessage = { id: `m${id}`, timestamp, sender: partner(id), content: textContent };
  return { id, visibility: 'VISIBLE' as const, otherParticipants: [partner(id)], latestConversationMessage };
}

async function startMiniChat(count: number, privateMessageReplyBehavior: 'MINI_CHAT' | 'MESSENGER' = 'MINI_CHAT') {
  const messenger = startMessenger();
  const { connection, get, provide, pass } = messenger;
  const settings = observable({ conversationListFilterType: 'ALL_MESSAGES' as const, privateMessageReplyBehavior });
  provide($ClientSettingsService, settings);
  provide($ActiveChannelService, { activeChannel: undefined });
  const conversations = Array.from({ length: count }, (_, index) => conversation(String(11 + index)));
  connection.answer(messengerOverview, { conversations, hasMore: false });
  get($MessengerService);
  const miniChat = get($MessengerMiniChatService);
  await pass(0);
  const open = async (id?: string) => {
    await miniChat.openConversation(id);
    await pass(0);
  };
  /** Returns the ids of the heads, with the open one in brackets. */
  const heads = () =>
    [miniChat.unlistedConversation?.id, ...miniChat.conversations.map(({ conversationId }) => conversationId)]
      .filter(id => id !== undefined)
      .map(id => (id === miniChat.activeConversationId ? `[${id}]` : id))
      .join(' ');
  return { ...messenger, settings, miniChat, open, heads };
}

test('a new message from somebody else never replaces the open conversation', async () => {
  const { heads, open, receive, pass } = await startMiniChat(11);
  await open('12');
  expect(heads()).toBe('21 20 19 18 17 16 15 14 13 [12]');
  await receive('11', partner('11'));
  await pass(0);
  expect(heads()).toMatch(/^\[12\] /);
  await receive('12', partner('12'));
  await pass(0);
  expect(heads()).toMatch(/^(?!.*12.*12).*\[12\]/);
});

test('archiving the open conversation opens the latest one, or closes the mini chat if there is none', async () => {
  const { connection, heads, miniChat, open } = await startMiniChat(2);
  const archive = (id: string) =>
    connection.push(messengerSubscription, {
      __typename: 'MessengerConversationVisibilityChanged',
      conversation: { id, visibility: 'ARCHIVED' },
    });
  await open('11');
  await archive('11');
  expect(heads()).toBe('[12]');
  await archive('12');
  expect(miniChat.isOverlayVisible).toBe(false);
});

test('a member who is ignored disappears from the mini chat, unless their conversation is open', async () => {
  const { connection, heads, open } = await startMiniChat(3);
  await open('12');
  for (const id of ['u13', 'u12']) {
    await connection.push(ignoreStateChanged, { id, ignoreState: 'IGNORE', canReceiveMessages: false });
  }
  expect(heads()).toBe('[12] 11');
});

test('the mini chat closes with all other overlays, and reopens with the same conversation', async () => {
  const { get, heads, miniChat, open } = await startMiniChat(3);
  await open('12');
  expect(miniChat.isOverlayVisible).toBe(true);
  get($OverlayService).closeAllOverlays();
  expect(miniChat).toMatchObject({ isOverlayVisible: false, activeConversationId: undefined });
  await open();
  expect(heads()).toBe('13 [12] 11');
});

test('the open conversation moves to the messenger when the mini chat is no longer available', async () => {
  const { miniChat, open, opened, settings } = await startMiniChat(3);
  await open('12');
  runInAction(() => {
    settings.privateMessageReplyBehavior = 'MESSENGER'; // as in a window that has become wide
  });
  expect(miniChat.isOverlayVisible).toBe(false);
  expect(opened).toEqual(['on top 12']);
});

test.each([
  ['a known nick', 'MINI_CHAT', '/pp Ben', { active: '12', opened: [] }],
  ['an unknown nick', 'MINI_CHAT', '/pp Niemand', { active: undefined, opened: [] }],
  ['a known nick, if the messenger is preferred', 'MESSENGER', '/pp Ben', { active: undefined, opened: ['on top 12'] }],
] as const)('the command "/pp" with %s', async (_name, behavior, command, expected) => {
  const { connection, get, miniChat, opened, pass } = await startMiniChat(2, behavior);
  connection.answer(getUserIdFromNick, ({ nick }) => (nick === 'Ben' ? { id: 'u12' } : (null as never)));
  connection.answer(conversationWithParticipants, { id: '12' });
  await get($CommandService).parseAndInvokeCommand(command);
  await pass(0);
  expect({ active: miniChat.activeConversationId, opened }).toEqual(expected);
});
