import { expect, test, vi } from 'vitest';
import { Deferred } from '#core/foundation/deferred.ts';
import { errorResult, okResult } from '#core/foundation/result.ts';
import { CommandService } from '#shell/commands/command-service.ts';
import { $CommandService } from '#shell/service-ids.ts';
import { startTestClient } from '../../testing/test-client.ts';
import { $ActiveChannelService, $JoinChannelService } from '../service-ids.ts';
import { TypedMessages } from './typed-messages.ts';

const unreached = errorResult({ kind: 'NetworkError', error: 'no text' });

async function startTyping() {
  const client = startTestClient();
  const sent: string[] = [];
  const heard: object[] = [];
  const answers: Record<string, unknown> = {};
  const createChannel = () => ({
    getMessages: () => [...heard],
    send: async (text: string) => {
      sent.push(text);
      return answers[text] ?? okResult({});
    },
  });
  const channel = createChannel() as never;
  const active = { joinedChannel: channel };
  const absence = new Deferred();
  const joins = { isAway: true, waitForReturn: () => absence.promise };
  client.provide($ActiveChannelService, active);
  client.provide($JoinChannelService, joins);
  client.provide($CommandService, new CommandService());
  const messages = client.make(TypedMessages);
  await client.pass(0);
  let text = 'neu';
  const restoreTexts = (texts: readonly unknown[]) => {
    text = [...texts, text].join('|');
  };
  const field = messages.registerField({ getText: () => text, restoreTexts });
  const type = (...typed: string[]) => {
    for (const each of typed) messages.send({ typed: each, channel });
  };
  return {
    ...client,
    ...{ answers, heard, sent, field, messages, type },
    getText: () => text,
    async comeBack(isInOtherChannel = false) {
      if (isInOtherChannel) active.joinedChannel = createChannel() as never;
      joins.isAway = false;
      absence.resolve();
      await client.pass(0);
    },
  };
}

test('messages typed during an outage are sent in order once the member has returned, and a rejected one comes back', async () => {
  const { answers, type, sent, comeBack, getText, pass } = await startTyping();
  answers.zwei = errorResult({ kind: 'DomainError', error: 'FORBIDDEN' });
  type('eins', 'zwei');
  await pass(29_000);
  type('drei');
  expect(sent).toEqual([]);
  await comeBack();
  expect([sent, getText()]).toEqual([['eins', 'zwei', 'drei'], 'zwei|neu']);
});

test.each([
  ['another channel', 0, true],
  ['an outage of half a minute', 30_000, false],
])('after %s all messages return to the input instead of being sent', async (_case, wait, isInOtherChannel) => {
  const { type, sent, comeBack, getText, pass } = await startTyping();
  type('eins', 'zwei');
  await pass(wait);
  if (isInOtherChannel) await comeBack(true);
  expect([sent, getText()]).toEqual([[], 'eins|zwei|neu']);
});

test.each([
  ['has arrived nevertheless isn’t returned', 'Hallo @Basti', 'neu'],
  ['hasn’t arrived is returned', 'Hallo', 'Hallo @Basti :lol:|neu'],
])('a message without an answer that %s', async (_case, words, expected) => {
  const { answers, heard, type, comeBack, getText, pass } = await startTyping();
  await comeBack();
  answers['Hallo {@Basti} :lol:'] = unreached;
  type('Hallo {@Basti} :lol:');
  const formattedText = JSON.stringify({ text: { text: words } });
  heard.push({ __typename: 'ChannelMsgPublic', sender: { id: '1' }, formattedText });
  await pass(1000);
  expect(getText()).toBe(expected);
});

test('messages sent before the loss was noticed return together and in order', async () => {
  const { answers, type, comeBack, getText, pass } = await startTyping();
  await comeBack();
  const wait = (ms: number) => new Promise(resolve => setTimeout(() => resolve(unreached), ms));
  answers.eins = wait(3000);
  answers.zwei = wait(3500);
  type('eins', 'zwei');
  await pass(4000);
  expect(getText()).toBe('neu');
  await pass(500);
  expect(getText()).toBe('eins|zwei|neu');
});

test.each([
  ['typed during an outage', false],
  ['without an answer', true],
])('a message %s is kept for the next input and for the next page', async (_case, isBack) => {
  const stored = new Map<string, string>();
  const { answers, comeBack, field, messages, type } = await startTyping();
  vi.stubGlobal('sessionStorage', {
    getItem: (key: string) => stored.get(key) ?? null,
    setItem: (key: string, text: string) => stored.set(key, text),
    removeItem: (key: string) => stored.delete(key),
  });
  answers['zwei {@Basti}'] = new Promise(() => {});
  if (isBack) await comeBack();
  type('eins', 'zwei {@Basti}');
  await comeBack();
  window.dispatchEvent(new Event('pagehide'));
  expect([...stored.values()]).toEqual([JSON.stringify({ userId: '1', text: 'zwei @Basti\nneu' })]);
  stored.clear();
  field.dispose();
  const taken: unknown[] = [];
  messages.registerField({ getText: () => '', restoreTexts: texts => taken.push(...texts) });
  expect(taken).toEqual(['neu']);
});
