/*
 * Starts one local service and checks it from outside, through forms, GraphQL requests and
 * WebSockets. All tests share this service and reset it beforehand, so they depend on running one
 * after another. The control client does what an ordinary client can't, such as issuing device
 * tokens, moving the clock, ending sessions and planting faults. Most tests obtain a session token
 * through sessionOf and pass it to ask, or use it to open a socket.
 */
import { createClient } from 'graphql-ws';
import { afterAll, beforeEach, describe, expect, test } from 'vitest';
import WebSocket from 'ws';
import { ControlClient } from './control-client.ts';
import { startLocalService } from './start-local-service.ts';

const { origin, close } = await startLocalService();
const control = new ControlClient(origin);
afterAll(close);
// Members registered, faults planted and connections opened by one test are gone in the next.
beforeEach(() => control.reset());

/**
 * With URLSearchParams as the body, fetch sets the content type of a form by itself.
 */
const submit = async (path: string, fields: Record<string, string>) =>
  (await fetch(origin + path, { method: 'POST', body: new URLSearchParams(fields) })).json();

/**
 * Doesn't throw on a refusal such as 401, but returns the status next to the fields of the answer.
 * It only rejects if the connection breaks or the body isn't JSON.
 */
async function ask(query: string, token?: string) {
  const response = await fetch(`${origin}/api-gateway/graphql`, {
    method: 'POST',
    headers: { 'content-type': 'application/json', ...(token && { authorization: `Bearer ${token}` }) },
    body: JSON.stringify({ query }),
  });
  return { status: response.status, ...(await response.json()) };
}

/**
 * Exchanges a device token for a session token. Both outcomes are requested, so the same query
 * serves the tests of locked members.
 */
const renewal = `{ login { refreshSession(sessionInfo: { type: Mv3GraphQl, clientVersion: { major: 1, minor: 0, patch: 0 }, deviceIdentifiers: [] }) {
  ... on RefreshSessionSuccess { token } ... on RefreshSessionError { formattedErrorMessage user { nick lockInfo { __typename } } }
} } }`;
const whoAmI = '{ user { currentUser { nick } } }';

/**
 * Yields undefined for a member who is refused a session, because the error has no token.
 */
async function sessionOf(nick: string): Promise<string> {
  const { data } = await ask(renewal, await control.order('deviceToken', { nick }));
  return data.login.refreshSession.token;
}

describe('login', () => {
  test.each([
    ['Anna', 'murvels', { jwt: expect.stringMatching(/^[\w.-]+$/) }],
    ['Anna', 'falsch', { error: expect.stringContaining('Passwort') }],
    ['Niemand', 'murvels', { error: expect.stringContaining('Nickname') }],
    ['Sperrfall', 'murvels', { jwt: expect.any(String) }],
    ['Formsperre', 'murvels', { errorDetails: { lock_type: 'Permanent', target: 'Formsperre' } }],
    ['Formpause', 'murvels', { errorDetails: { lock_type: 'Temporary', locked_until: expect.any(Number) } }],
  ])('the login form answers %s with the password %s', async (nick, pwd, answer) => {
    // Only the listed fields are compared; the answer may contain more.
    expect(await submit('/logincheck.html', { nick, pwd })).toMatchObject(answer);
  });

  test.each([
    ['Sperrfall', 'PermanentLockInfo'],
    ['Auszeit', 'TemporaryLockInfo'],
    ['Abgelehnt', 'UnlockedLockInfo'],
  ])('%s can log in by the form, but gets no session', async (nick, lock) => {
    const { data } = await ask(renewal, await control.order('deviceToken', { nick }));
    expect(data.login.refreshSession.user).toEqual({ nick, lockInfo: { __typename: lock } });
  });

  test('a new member whose account was lost in a restart sees the reason', async () => {
    const newcomer = { submitElement: 'fullRegV1', nick: 'Eintagsfliege', password: 'geheim', age: '25' };
    await submit('/registration/registration_submit.html', newcomer);
    const { jwt } = await submit('/logincheck.html', { nick: 'Eintagsfliege', pwd: 'geheim' });
    // The reset discards the community together with the new member, while the test still holds
    // the device token.
    await control.reset();
    const { data } = await ask(renewal, jwt);
    expect(data.login.refreshSession.formattedErrorMessage).toContain('Eintagsfliege');
  });

  test('each token only allows certain operations', async () => {
    const device = await control.order('deviceToken', { nick: 'Anna' });
    const session = await sessionOf('Anna');
    const statuses = async (query: string) => {
      // The answers keep this order: no token, a damaged device token, a valid device token, a
      // session token.
      const answers = await Promise.all([undefined, `${device}x`, device, session].map(token => ask(query, token)));
      return answers.map(({ status }) => status);
    };
    // Reading data takes a session token, renewing takes a device token, and creating a device
    // token works even with a damaged one.
    expect(await statuses(whoAmI)).toEqual([401, 401, 401, 200]);
    expect(await statuses(renewal)).toEqual([401, 401, 200, 401]);
    expect(await statuses('{ login { createDeviceToken(username: "x", password: "y") { result } } }')).toEqual([
      200, 200, 200, 200,
    ]);
    // Access depends on the requested fields, not on the name of the operation.
    expect((await ask(`query CreateDeviceToken ${whoAmI}`)).status).toBe(401);
    // One hour in milliseconds, enough for the session token to expire.
    await control.order('clock', { offset: 3_600_000 });
    expect((await ask(whoAmI, session)).status).toBe(401);
  });
});

test('a new member verifies their phone number, logs in, and can be found by others', async () => {
  const newcomer = {
    submitElement: 'fullRegV1',
    nick: 'Handy Hugo',
    password: 'geheim',
    age: '25',
    gender: 'male',
    category: 'chat',
  };
  const path = '/registration/registration_submit.html';
  // The same registration is sent three times: without a code, with a wrong one and with the right
  // one. Only the last creates the member.
  expect(await submit(path, newcomer)).toEqual({ errors: [{ errorType: 'VERIFICATION_REQUIRED' }] });
  const { regId } = await submit(path, {
    submitElement: 'phone-verify',
    phoneNumber: '+4915112345670',
    regionCode: 'DE',
  });
  const [letter] = await control.order('mailbox', {});
  // The message starts with the four digits of the code.
  const pin = letter?.text.slice(0, 4) ?? '';
  const verified = { ...newcomer, phoneVerificationRegId: regId };
  // The wrong code must never match the real one by chance: if that is 0000, 1111 is sent instead.
  const wrong = await submit(path, { ...verified, phoneVerificationCode: pin === '0000' ? '1111' : '0000' });
  expect(wrong).toEqual({ errors: [{ errorType: 'VERIFICATION_CODE_WRONG' }] });
  expect(await submit(path, { ...verified, phoneVerificationCode: pin })).toHaveProperty('JSONData.photoauthtoken');
  expect(await submit('/logincheck.html', { nick: 'Handy Hugo', pwd: 'geheim' })).toHaveProperty('jwt');
  // The nick counts as taken although its case differs.
  expect(await submit(path, { submitElement: 'nick', nick: 'handy hugo' })).toHaveProperty(
    'FormData.errors.nick.suggestions.length',
    3,
  );
  // The form sent the age as text and the gender in lower case; the API returns a number and an
  // enum value.
  const found = await ask('{ user { userFromNick(nick: "Handy Hugo") { age gender } } }', await sessionOf('Anna'));
  expect(found.data.user.userFromNick).toEqual({ age: 25, gender: 'MALE' });
});

test("a socket accepts a new token, sends its member's events, and closes when its token expires", async () => {
  const token = await sessionOf('Anna');
  const sockets: WebSocket[] = [];
  const closings: number[] = [];
  // Without retries, because a reconnection with the ended token could add further codes to the
  // closings.
  const client = createClient({
    url: `${origin.replace('http', 'ws')}/api-gateway/subscriptions`,
    webSocketImpl: WebSocket,
    connectionParams: { authToken: token },
    retryAttempts: 0,
    on: {
      connected: socket => sockets.push(socket as WebSocket),
      closed: event => closings.push((event as CloseEvent).code),
    },
  });
  const events = client.iterate({
    query: 'subscription Typing { messengerEvent { ... on MessengerUserTypingStarted { user { nick } } } }',
  });
  const first = events.next();
  // Waits until the service has registered the subscription. An event sent earlier would be lost,
  // and the test would wait for it in vain.
  await expect.poll(() => control.order('connections', {})).toEqual([{ member: 'Anna', subscriptions: ['Typing'] }]);

  // The old token is invalid from here on. The new one has to arrive before the check that runs
  // every second closes the socket.
  await control.order('sessions', { end: 'Anna' });
  const fresh = await sessionOf('Anna');
  sockets[0]?.send(JSON.stringify({ type: 'update_token', payload: { token: fresh } }));
  const typing = (conversationId: string) =>
    `mutation { messenger { notifyTyping(conversationId: "${conversationId}") { error } } }`;
  // Gero types first, in a conversation without Anna. If his event reached her socket, it would be
  // the first one and the comparison with Ben would fail.
  await control.order('act', { as: 'Gero', query: typing('1002-1004') });
  await control.order('act', { as: 'Ben', query: typing('1001-1002') });
  expect((await first).value).toEqual({ data: { messengerEvent: { user: { nick: 'Ben' } } } });

  await control.order('sessions', { end: 'Anna' });
  // No new token follows this time, so the next check closes the socket with 4403. Three seconds
  // leave room for a check every second.
  await expect.poll(() => closings, { timeout: 3000 }).toEqual([4403]);
});

test('only one of two windows is in the channel, apps open in the window that requested them, and closing one window keeps the other', async () => {
  const heard: string[] = [];
  const open = async (name: string) => {
    // Each window has its own session, which is how the service can tell two windows of the same
    // member apart.
    const token = await sessionOf('Anna');
    const client = createClient({
      url: `${origin.replace('http', 'ws')}/api-gateway/subscriptions`,
      webSocketImpl: WebSocket,
      connectionParams: { authToken: token },
    });
    for (const event of [
      'systemEvent { ... on ChannelConnectionDisconnected { reason } }',
      'appEvent { ... on AppOpenEvent { appId } }',
    ]) {
      client.subscribe(
        { query: `subscription { ${event} }` },
        {
          // Notes the window and the content of the first field, so that one list shows who heard
          // what and in which order.
          next: ({ data }) => heard.push(`${name} ${JSON.stringify(Object.values(data ?? {})[0])}`),
          error: fail => heard.push(String(fail)),
          complete() {},
        },
      );
    }
    const change = (field: string) => ask(`mutation { ${field} }`, token);
    return {
      join: () => change('channel { joinByName(name: "Flirt", confirmed: true) { error { type } } }'),
      say: async () =>
        (await change('channel { sendMessage(id: "12", text: "Huhu") { error } }')).data.channel.sendMessage,
      openShop: () => change('apps { sendSlashCommand(event: { command: "/buymurvel" }) { __typename } }'),
      close: () => change('user { setOffline }'),
    };
  };
  const [first, second] = [await open('first'), await open('second')];
  // Two windows with two subscriptions each. Events sent before all four are registered could be
  // missed.
  await expect
    .poll(async () => (await control.order('connections', {})).flatMap(each => each.subscriptions))
    .toHaveLength(4);
  await first.openShop();
  // Empties the list while reading it, so the later check only sees what was heard after this.
  await expect.poll(() => heard.splice(0)).toEqual(['first {"appId":"MurvelShopApp"}']);
  await first.join();
  expect(await first.say()).toEqual({ error: null });
  await second.join();
  // Joining in the second window pushes the first one out, and only the first is told.
  await expect.poll(() => heard).toEqual(['first {"reason":"OTHER_SESSION_CONNECTED"}']);
  expect(await first.say()).toEqual({ error: 'NOT_IN_CHANNEL' });
  await first.close();
  // Going offline in the first window must not remove the second from the channel.
  expect(await second.say()).toEqual({ error: null });
});

test("a message that is sent again isn't duplicated, even if the first answer was lost", async () => {
  const send = `mutation Send { messenger { sendMessage(conversationId: "1001-1002", text: "Nur einmal", messageCorrelationId: "a") { error { type } } } }`;
  const count = `{ messenger { conversation(id: "1001-1002") { conversationMessages(limit: 99) { messages { content { ... on ConversationTextMessageContent { formattedText } } } } } } }`;
  const token = await sessionOf('Anna');
  // With this value the service carries out the mutation and then cuts the connection, so the
  // message is stored although the sender sees a failure.
  await control.order('fault', { operation: 'Send', hangUp: 'afterwards' });
  await expect(ask(send, token)).rejects.toThrow();
  // The repetition carries the same messageCorrelationId and is answered like a success.
  expect((await ask(send, token)).data.messenger.sendMessage).toEqual({ error: null });
  const { data } = await ask(count, token);
  // Splitting gives one part more than there are occurrences: two parts mean one message, three
  // would mean a duplicate.
  expect(JSON.stringify(data).split('Nur einmal')).toHaveLength(2);
});

test('an error can affect a single field, or all paths with the same beginning', async () => {
  // Only this field is refused; commonFriends in the same operation is still answered.
  await control.order('fault', { operation: 'Two', field: 'friends', refusal: true });
  const two = await ask(
    'query Two { contacts { friends(userId: "1002") { __typename } commonFriends(userId: "1002") { __typename } } }',
    await sessionOf('Anna'),
  );
  expect(two.data.contacts).toEqual({
    friends: { __typename: 'InternalError' },
    commonFriends: { __typename: 'FriendList' },
  });
  // A beginning of a path also matches longer paths, here /upload/whatever. A refusal given as
  // text becomes the body unchanged.
  await control.order('fault', { operation: '/upload/', refusal: 'FALSE|FakeSuspect' });
  const upload = () => fetch(`${origin}/upload/whatever`, { method: 'POST', body: new FormData() });
  expect(await (await upload()).text()).toBe('FALSE|FakeSuspect');
  // The first request used up the fault, so this one reaches the actual route.
  expect((await upload()).status).toBe(403);
});

test('a command fails if its message is rejected', async () => {
  const write = { from: 'Vollmond', to: 'Anna' };
  await expect(control.order('write', write)).rejects.toThrow('INVALID_USER');
  const birthday = { __typename: 'ConversationBirthdayMessageContent' } as const;
  // The birthday isn't among the contents that members send themselves, so it gets through between
  // the same two members.
  const id = await control.order('write', { ...write, content: birthday, onlyFor: 'Anna' });
  const latest = '{ messenger { conversations(limit: 1) { conversations { id } } } }';
  const { data } = await ask(latest, await sessionOf('Anna'));
  expect(data.messenger.conversations).toEqual({ conversations: [{ id }] });
});
