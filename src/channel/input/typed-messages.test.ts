/*
 * Checks how typed lines wait, get sent or return to the input when the connection drops, answers
 * fail, the input is replaced or the page is hidden. One setup function builds the real
 * TypedMessages, SentLines and CommandService around a fake channel and a fake join service, and
 * hands back functions that type, leave, come back and deliver events. The tests share no state,
 * since each call of the setup makes its own client, answers and list of sent texts. Restored
 * texts are joined with "|", so a single string shows both which lines came back and their order.
 */
import { expect, test, vi } from 'vitest';
import { $AuthService } from '#connection/service-ids.ts';
import { Deferred } from '#core/foundation/deferred.ts';
import type { EventEmitter } from '#core/foundation/event-emitter.ts';
import { errorResult, okResult } from '#core/foundation/result.ts';
import { CommandService } from '#shell/commands/command-service.ts';
import { $CommandService } from '#shell/service-ids.ts';
import { startTestClient } from '../../testing/test-client.ts';
import { $ActiveChannelService, $JoinChannelService, $SentLines } from '../service-ids.ts';
import type { SpokenMessage } from '../session/channel-message.ts';
import { SentLines } from './sent-lines.ts';
import { TypedMessages } from './typed-messages.ts';

const unreached = errorResult({ kind: 'NetworkError', error: 'no text' });

async function startTyping() {
  const client = startTestClient();
  // TypedMessages gets this same singleton injected, so an event passed to `hear` reaches the
  // object that is waiting for an answer.
  client.container.loggedInScope.bind($SentLines).toSingleton(SentLines);
  const sent: string[] = [];
  /** Messages whose events were lost. */
  const missed: SpokenMessage[] = [];
  const hear = (message: SpokenMessage) => client.container.getService($SentLines).hear('Flirt', message);
  const answers: Record<string, unknown> = {};
  const createChannel = () => ({
    id: 'Flirt',
    // A text is recorded before its answer is looked up, so rejected lines show up in `sent` too.
    // Because the function is async, an entry in `answers` may also be a promise that settles
    // later.
    send: async (text: string) => {
      sent.push(text);
      return answers[text] ?? okResult({});
    },
    async loadMissedMessages() {
      for (const message of missed) hear(message);
      return true;
    },
  });
  const channel = createChannel() as never;
  const active = { joinedChannel: channel };
  // Replaced by `leave()`, because a resolved Deferred can't make anyone wait again. `joins` reads
  // the variable at each call and so returns the current promise.
  let absence = new Deferred();
  const joins = { isAway: true, waitForReturn: () => absence.promise };
  client.provide($ActiveChannelService, active);
  client.provide($JoinChannelService, joins);
  client.provide($CommandService, new CommandService());
  const messages = client.make(TypedMessages);
  // Lets the current user's id arrive before the input is registered. Without the id, no draft
  // would be stored.
  await client.pass(0);
  let text = 'neu';
  const restoreTexts = (texts: readonly unknown[]) => {
    // New texts go before the current one and empty texts are dropped: 'eins' and 'zwei' restored
    // above 'neu' give 'eins|zwei|neu'.
    text = [...texts, text].filter(Boolean).join('|');
  };
  const field = messages.registerField({ getText: () => text, restoreTexts });
  let lastId = 0;
  const say = (text: string, isMissed = false) => {
    const formattedText = JSON.stringify({ text: { text } });
    // The sender has the id of the logged-in member, which the stored drafts show as '1', so the
    // event counts as one of the member's own messages.
    const message = { __typename: 'ChannelMsgPublic', id: `${++lastId}`, sender: { id: '1' }, formattedText };
    if (isMissed) missed.push(message as SpokenMessage);
    else hear(message as SpokenMessage);
  };
  const type = (...typed: string[]) => {
    // Not awaited, so several lines can be under way at once. Each call still runs synchronously
    // up to its first await, which keeps the typing order.
    for (const each of typed) messages.send({ typed: each, channel });
  };
  return {
    ...client,
    ...{ answers, sent, field, messages, say, type },
    getText: () => text,
    /** Closes the input, and opens an empty one 5 s later. */
    async replaceField() {
      // Disposing keeps the current text as a draft, so the text can be emptied below and is
      // filled in again when the next input registers.
      field.dispose();
      await client.pass(5000);
      text = '';
      messages.registerField({ getText: () => text, restoreTexts });
    },
    leave() {
      joins.isAway = true;
      absence = new Deferred();
    },
    async comeBack(isInOtherChannel = false) {
      // The new object has the same id, but TypedMessages compares channels by identity, so the
      // member counts as being elsewhere.
      if (isInOtherChannel) active.joinedChannel = createChannel() as never;
      joins.isAway = false;
      absence.resolve();
      await client.pass(0);
    },
  };
}

// The wait is counted from 'eins', so after 29 s there is still one second left and 'drei' shares
// it. 'zwei' is rejected but returns only once 'drei' has its answer.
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

test('a message typed during an outage isn’t sent after a logout', async () => {
  const { type, sent, comeBack, container } = await startTyping();
  type('eins');
  (container.getService($AuthService).onBeforeVoluntaryLogout as EventEmitter<[object]>).emit({ logoutOptions: {} });
  await comeBack();
  expect(sent).toEqual([]);
});

// After 30 s the first line gives up. The second finds the shared time used up and fails without
// another wait, so both return together.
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

// The arrived text lacks the smiley and still counts as the line, whereas 'Hallo' without the
// mention doesn't. The mention returns without its braces.
test.each([
  ['has arrived', false, 'Hallo @Basti', 'neu'],
  ['has arrived, with its event lost too,', true, 'Hallo @Basti', 'neu'],
  ['hasn’t arrived', false, 'Hallo', 'Hallo @Basti :lol:|neu'],
])('a line without an answer that %s returns only if it is missing', async (_case, isMissed, words, expected) => {
  const { answers, say, type, comeBack, getText, pass } = await startTyping();
  await comeBack();
  answers['Hallo {@Basti} :lol:'] = unreached;
  type('Hallo {@Basti} :lol:');
  say(words, isMissed);
  await pass(1000);
  expect(getText()).toBe(expected);
});

// The single event is taken for the earlier line, so only ':heart:' comes back.
test('of two smileys without answers, the one that hasn’t arrived returns', async () => {
  const { answers, say, type, comeBack, getText, pass } = await startTyping();
  await comeBack();
  answers[':lol:'] = unreached;
  answers[':heart:'] = unreached;
  type(':lol:', ':heart:');
  say('');
  await pass(1000);
  expect(getText()).toBe(':heart:|neu');
});

// The 30 s start when 'drei' has to wait, at 1 s, and so end at 31 s: at 30 s nothing has returned
// yet. 'zwei' fails before 'eins', but the typing order decides.
test('lines sent before the loss was noticed and lines typed later return together and in order', async () => {
  const { answers, leave, type, comeBack, getText, pass } = await startTyping();
  await comeBack();
  const wait = (ms: number) => new Promise(resolve => setTimeout(() => resolve(unreached), ms));
  answers.eins = wait(3500);
  answers.zwei = wait(3000);
  type('eins', 'zwei');
  await pass(1000);
  leave();
  type('drei');
  await pass(29_000);
  expect(getText()).toBe('neu');
  await pass(1000);
  expect(getText()).toBe('eins|zwei|drei|neu');
});

// The next input opens after 5 s. A failure at 3 s is held until then, and one at 6 s goes
// straight into the open input, which already shows 'neu' again.
test.each([
  ['before', 3000, 'eins|neu'],
  ['after', 6000, 'neu'],
])('a line that fails %s the next input opens returns above the half-typed text', async (_case, ms, expected) => {
  const { answers, type, comeBack, getText, pass, replaceField } = await startTyping();
  await comeBack();
  answers.eins = new Promise(resolve =>
    setTimeout(() => resolve(errorResult({ kind: 'DomainError', error: 'FORBIDDEN' })), ms),
  );
  type('eins');
  await replaceField();
  expect(getText()).toBe(expected);
  await pass(2000);
  expect(getText()).toBe('eins|neu');
});

// The returned texts are remembered as separate messages, so the first input is split at its line
// breaks even though the private one was edited. The second input has no such memory and stays one
// message, its line break sent as '#'.
test('a private message that has returned with other lines isn’t sent to the channel', async () => {
  const { comeBack, container, pass, sent, type } = await startTyping();
  const commands: string[] = [];
  // `push` returns the new length, so the handler resolves to true and the command counts as
  // successful.
  const invoke = async (...call: unknown[]) => commands.push(call.join(' ')) > 0;
  container.getService($CommandService).setFallbackCommandHandler({ invoke });
  type('eins', '/p Basti:geheim', 'zwei');
  await pass(30_000);
  await comeBack();
  type('eins\n/p Basti:sehr geheim\nzwei\nneu', 'Ein Text\neins');
  await pass(0);
  expect([sent, commands]).toEqual([['eins', 'zwei', 'neu', 'Ein Text#eins'], ['p Basti:sehr geheim channel']]);
});

/** Returns the drafts that are stored from now on. */
function watchStoredDrafts() {
  const stored = new Map<string, string>();
  vi.stubGlobal('sessionStorage', {
    getItem: (key: string) => stored.get(key) ?? null,
    setItem: (key: string, text: string) => stored.set(key, text),
    removeItem: (key: string) => stored.delete(key),
  });
  return () => [...stored.values()].map(draft => JSON.parse(draft));
}

// 'eins' is answered at once and leaves the list, so only 'zwei' is stored. Its late answer stores
// the draft again, because the page is still hidden.
test.each([
  ['typed during an outage', false],
  ['without an answer', true],
])('a message %s is kept for the next page, and removed when it arrives meanwhile', async (_case, isBack) => {
  const { answers, comeBack, pass, type } = await startTyping();
  const getDrafts = watchStoredDrafts();
  const answer = new Deferred<unknown>();
  answers['zwei {@Basti}'] = answer.promise;
  if (isBack) await comeBack();
  type('eins', 'zwei {@Basti}');
  await comeBack();
  Object.assign(document, { hidden: true });
  window.dispatchEvent(new Event('visibilitychange'));
  expect(getDrafts()).toEqual([{ userId: '1', text: ['zwei @Basti', 'neu'] }]);
  answer.resolve(okResult({}));
  await pass(0);
  expect(getDrafts()).toEqual([{ userId: '1', text: ['neu'] }]);
});

// Both commands are already marked as sent when the event fires, as typing runs synchronously up
// to the call. Only the gift is left out of the draft.
test('a gift without an answer isn’t kept, because Enter would repeat it', async () => {
  const { comeBack, container, type } = await startTyping();
  const getDrafts = watchStoredDrafts();
  container.getService($CommandService).setFallbackCommandHandler({ invoke: () => new Promise(() => {}) });
  await comeBack();
  type('/murvel Basti:20', '/p Basti:Hallo');
  window.dispatchEvent(new Event('pagehide'));
  expect(getDrafts()).toEqual([{ userId: '1', text: ['/p Basti:Hallo', 'neu'] }]);
});
