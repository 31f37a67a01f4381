import { expect, test } from 'vitest';
import { $AppService } from '#apps/service-ids.ts';
import { channelEvents } from '#connection/operations/channel.ts';
import { $AuthenticatedClientService, $FirstLoginStorage, $UserService } from '#connection/service-ids.ts';
import { $KeyboardService } from '#core/service-ids.ts';
import { CommandService } from '#shell/commands/command-service.ts';
import {
  $CommandService,
  $CommandWithoutChannelService,
  $DeepLinkingService,
  $OverlayService,
  $ViewService,
} from '#shell/service-ids.ts';
import { randomFrom } from '../../testing/random-from.ts';
import { startTestClient } from '../../testing/test-client.ts';
import { ChannelCommandsService } from '../commands/channel-commands-service.ts';
import { ChannelMessageFilterService } from '../commands/channel-message-filter-service.ts';
import { JoinChannelService } from '../join/join-channel-service.ts';
import {
  $ActiveChannelService,
  $ChannelMessageFilterService,
  $ChannelSubscriptionService,
  $JoinChannelService,
  $SentLines,
} from '../service-ids.ts';
import { ActiveChannelService } from '../session/active-channel-service.ts';
import { ChannelEventsService } from '../session/channel-events-service.ts';
import { ChannelSubscriptionService } from '../session/channel-subscription-service.ts';
import { anna, SimulatedChannels } from '../testing/simulated-channels.ts';
import { SentLines } from './sent-lines.ts';
import { TypedMessages } from './typed-messages.ts';

const EVENINGS = 300;

/** After this time without an answer, a line returns to the input although it may be stored. */
const LONGEST_WAIT_MS = 30_000;

/** Starts Anna's client in a channel, without its screen. Others talk while it connects. */
async function enterChannel(service: SimulatedChannels) {
  const { container, make, pass, provide } = startTestClient();
  provide($AuthenticatedClientService, service.connection);
  provide($UserService, {
    currentUser: anna as never,
    getCurrentUser: async () => anna as never,
    isCurrentUser: id => id === anna.id,
  });
  provide($AppService, { closeAllAppsExceptForChannel() {} });
  provide($FirstLoginStorage, { resetFirstLoginAfterRegistration() {} });
  provide($ViewService, {
    findMainView: () => ({ state: { channelId: service.current.id } }) as never,
    openView: () => ({}) as never,
  });
  provide($OverlayService, { closeAllOverlays() {} });
  provide($KeyboardService, { dismissKeyboard() {} });
  provide($DeepLinkingService, { registerDeeplinkHandler: () => () => {}, takeStoredLink: () => undefined });
  provide($CommandWithoutChannelService, {});
  provide($CommandService, new CommandService());
  const { loggedInScope } = container;
  loggedInScope.bind($ChannelMessageFilterService).toSingleton(ChannelMessageFilterService);
  loggedInScope.bind($SentLines).toSingleton(SentLines);
  loggedInScope.bind($ChannelSubscriptionService).toSingleton(ChannelSubscriptionService);
  loggedInScope.bind($ActiveChannelService).toSingleton(ActiveChannelService);
  loggedInScope.bind($JoinChannelService).toSingleton(JoinChannelService);
  make(ChannelEventsService);
  make(ChannelCommandsService);
  const joins = container.getService($JoinChannelService);
  const active = container.getService($ActiveChannelService);
  const messages = make(TypedMessages);
  service.connect();
  for (let said = 0; !active.activeChannel || !service.isQuiet; said++) {
    if (said < 20) service.current.say('Hallo');
    await pass(500);
  }
  return { active, joins, messages, pass };
}

/** Divides a text into what Anna has typed. To her client, all lines without words look the same. */
const partsOf = (text: string): readonly string[] =>
  text.replace(/:lol:|!!!/g, 'wortlos').match(/(Zeile|geheim)\d+|ja|wortlos/g) ?? [];

const countOf = (parts: readonly string[], part: string) => parts.filter(other => other === part).length;

/**
 * Plays an evening on which Anna types lines, equal lines, smileys and private messages. Others talk, come and go. She
 * changes the channel or is removed from it, and her connection breaks. Returns what went wrong.
 */
async function playEvening(seed: number): Promise<readonly string[]> {
  const random = randomFrom(seed);
  const service = new SimulatedChannels(random);
  const { active, joins, messages, pass } = await enterChannel(service);
  service.lostShare = 8;
  const faults = new Set<string>();

  const typed: string[] = [];
  /** When each part was last sent, in this order. */
  const sentAt = new Map<string, number>();
  /** Parts that have returned to the input although they may be stored. */
  const uncertain: string[] = [];

  let text = '';
  const restoreTexts = (returned: readonly unknown[]) => {
    text = [...returned, text].filter(Boolean).join('\n');
    for (const message of returned.map(String)) {
      // During an outage, later lines share the time of the first one.
      const outage = joins.isAway ? service.brokenSince : Number.POSITIVE_INFINITY;
      const hasWaited = (part: string) => Date.now() - Math.min(sentAt.get(part) ?? 0, outage) >= LONGEST_WAIT_MS;
      uncertain.push(...partsOf(message).filter(part => message.startsWith('/') || hasWaited(part)));
    }
  };
  const openField = () => messages.registerField({ getText: () => text, restoreTexts });
  let field = openField();

  const add = (line: string) => {
    typed.push(...partsOf(line));
    text = [text, line].filter(Boolean).join('\n');
  };
  const pressEnter = () => {
    // Without a unique line, the client would take some of these texts for others: ":lol:" and "ja" for "ja".
    if (partsOf(text).length > 1 && !/\d/.test(text)) add(`Zeile${typed.length}`);
    for (const part of partsOf(text)) {
      sentAt.delete(part);
      sentAt.set(part, Date.now());
    }
    const sent = text;
    text = '';
    messages.send({ typed: sent, channel: active.activeChannel! });
  };
  const type = async (line: string) => {
    // Nobody types a command below another text, but other texts may return above it.
    if (!text || !line.startsWith('/')) {
      add(line);
      await pass(random(1000));
    }
    pressEnter();
  };

  const shownIds = () => active.activeChannel!.getMessages().map(({ id }) => id);
  const isBack = () => !joins.isAway && active.activeChannel!.id === service.current.id;
  const checkScreen = () => {
    const { countBefore, current } = service;
    const shown = shownIds();
    const ids = current.messages.map(({ id }) => id);
    if (`${shown}` !== `${ids.slice(ids.length - Math.max(shown.length, ids.length - countBefore))}`) {
      faults.add('messages are missing or out of order');
    }
    const present = [...active.activeChannel!.participants.keys()];
    if (`${present.sort()}` !== `${[...current.participants.keys()].sort()}`) faults.add('the nick list is wrong');
  };
  service.connection.currentMv3Client.subscribeToPrimaryData(
    channelEvents,
    { pixelDensity: 1 },
    {
      next(event) {
        const { activeChannel: channel } = active;
        if (event.__typename !== 'ChannelMessageReceived') return;
        const sender = service.channels.find(({ id }) => id === event.channel.id)!;
        // Anna has left this channel in the meantime, so her client couldn't ask whether the line was stored.
        if (sender !== service.current) {
          uncertain.push(...partsOf(sender.messages.find(({ id }) => id === event.msg.id)!.text));
        }
        if (event.channel.id !== channel!.id || !isBack()) return;
        const isHidden = () => channel === active.activeChannel && !shownIds().includes(event.msg.id);
        setTimeout(() => isBack() && isHidden() && faults.add('a message was held up'), 100);
      },
    },
  );

  const steps: readonly (() => unknown)[] = [
    () => type(`Zeile${typed.length}`),
    () => type(`Zeile${typed.length}`),
    () => type('ja'),
    () => type(random(2) ? ':lol:' : '!!!'),
    () => type(`/p Basti:geheim${typed.length}`),
    () => service.current.say('Hallo'),
    () => service.current.say('Hallo'),
    () => service.current.say('Hallo'),
    () => service.channels[random(2)]!.comeOrGo(random(3)),
    () => service.channels[random(2)]!.comeOrGo(random(3)),
    () => service.isQuiet && isBack() && random(4) === 0 && void service.breakLine(),
    () => {
      if (!service.isQuiet || !isBack() || text || random(4)) return;
      service.countBefore = service.current.messages.length;
      messages.send({ typed: '/clear', channel: active.activeChannel! });
    },
    async () => {
      if (!service.isQuiet || !isBack() || random(4)) return;
      joins.joinChannelById(service.channels.find(channel => channel !== service.current)!.id);
      await pass(10_000);
    },
    () => void joins.joinChannelByName('Voll', { disableErrorHandling: true }),
    async () => {
      const { current } = service;
      if (!service.isQuiet || !isBack() || random(4)) return;
      service.removeAnna();
      active.setState({ kind: 'disconnected-by-server' });
      current.say('Hallo');
      if (random(2)) void service.breakLine();
      await pass(random(20_000));
      joins.joinChannelById(current.id);
      while (!active.joinedChannel || !isBack()) await pass(random(500));
    },
    async () => {
      if (random(4)) return;
      field.dispose();
      text = '';
      await pass(random(3000));
      field = openField();
    },
  ];
  for (let step = 0; step < 60; step++) {
    await steps[random(steps.length)]!();
    await pass(400 + random(1200));
    if (service.isQuiet && isBack()) checkScreen();
  }
  await pass(120_000);
  checkScreen();
  messages.dispose();

  const stored = service.channels.map(({ messages: all }) =>
    all.filter(({ sender }) => sender === anna).flatMap(message => partsOf(message.text)),
  );
  const found = [...stored.flat(), ...service.whispered.flatMap(partsOf), ...partsOf(text)];
  for (const part of new Set(typed)) {
    const surplus = countOf(found, part) - countOf(typed, part);
    if (surplus < 0) faults.add(`"${part}" was lost`);
    if (surplus > countOf(uncertain, part)) faults.add(`"${part}" was doubled`);
  }
  if (stored.flat().some(part => part.startsWith('geheim'))) faults.add('a private message is public');
  const order = [...sentAt.keys()];
  for (const parts of stored) {
    const places = parts.filter(part => /\d/.test(part) && !uncertain.includes(part)).map(part => order.indexOf(part));
    if (places.some((place, index) => place < places[index - 1]!)) faults.add('lines are out of order');
  }
  return [...faults];
}

test.each([
  ['soon after a change of the channel', 'Quiz', 5000],
  ['after 30 s if the service still doesn’t answer', undefined, 34_000],
])('a line without an answer returns %s', async (_case, nextChannel, wait) => {
  const service = new SimulatedChannels(limit => limit - 1);
  const { active, joins, messages, pass } = await enterChannel(service);
  const returned: unknown[] = [];
  messages.registerField({ getText: () => '', restoreTexts: texts => returned.push(...texts) });
  service.lostShare = 100;
  messages.send({ typed: 'Hallo', channel: active.activeChannel! });
  await pass(1000);
  if (nextChannel) {
    service.lostShare = 0;
    joins.joinChannelById(nextChannel);
  }
  await pass(wait);
  expect(returned).toEqual(['Hallo']);
});

test.each([
  ['changes the channel', (joins: JoinChannelService) => joins.joinChannelById('Quiz')],
  [
    'finds a channel full',
    (joins: JoinChannelService) => joins.joinChannelByName('Voll', { disableErrorHandling: true }),
  ],
])('no message is missed if the member %s at any time of an outage', async (_case, join) => {
  for (let joinTime = 0; joinTime < 45_000; joinTime += 500) {
    const service = new SimulatedChannels(limit => limit - 1);
    const { active, joins, messages, pass } = await enterChannel(service);
    service.breakLine();
    for (let time = 0; time < 60_000; time += 250) {
      if (time === joinTime) join(joins);
      // The line is repaired after 40 s, and the client knows this 2.5 s later.
      if (time >= 39_000 && time < 44_000) for (const channel of service.channels) channel.say('Hallo');
      await pass(250);
    }
    messages.dispose();
    const idsOf = (all: readonly { readonly id: string }[]) => all.map(({ id }) => id);
    const { activeChannel: shown } = active;
    const { current } = service;
    const expected = [current.id, idsOf(current.messages)];
    expect([shown!.id, idsOf(shown!.getMessages())], `joined after ${joinTime} ms`).toEqual(expected);
  }
});

test('a line is sent soon after an outage, even if an earlier join still has no answer', async () => {
  const service = new SimulatedChannels(limit => limit - 1);
  const { active, joins, messages, pass } = await enterChannel(service);
  service.breakLine();
  joins.joinChannelById('Quiz');
  await pass(43_000);
  messages.send({ typed: 'Bin wieder da', channel: active.activeChannel! });
  await pass(5000);
  expect(service.current.messages.at(-1)).toMatchObject({ sender: anna, text: 'Bin wieder da' });
});

test('an event that arrives after the member has left a channel doesn’t change it when they return', async () => {
  const service = new SimulatedChannels(limit => limit - 1);
  const { active, joins, pass } = await enterChannel(service);
  const [flirt] = service.channels;
  joins.joinChannelById('Quiz');
  await pass(100);
  flirt!.comeOrGo(0);
  await pass(1000);
  flirt!.comeOrGo(0);
  joins.joinChannelById('Flirt');
  await pass(1000);
  expect([...active.activeChannel!.participants.keys()].sort()).toEqual([...flirt!.participants.keys()].sort());
});

test('the last channel that the member chooses during an outage stays open, and lacks no message', async () => {
  for (let seed = 1; seed <= 300; seed++) {
    const random = randomFrom(seed);
    const service = new SimulatedChannels(random);
    const { active, joins, messages, pass } = await enterChannel(service);
    service.breakLine();
    const choices = [random(25_000), 25_000 + random(25_000)].slice(random(2));
    let chosen: string | undefined;
    for (let time = 0; time < 130_000; time += 500) {
      if (time >= choices[0]!) {
        choices.shift();
        chosen = service.channels.find(({ id }) => id !== active.activeChannel!.id)!.id;
        joins.joinChannelById(chosen);
      }
      if (time < 100_000 && time % 2000 === 0) for (const channel of service.channels) channel.say('Hallo');
      await pass(500);
    }
    messages.dispose();
    const { current } = service;
    const { activeChannel: shown } = active;
    const shownIds = shown!.getMessages().map(({ id }) => id);
    const latestIds = current.messages.slice(-shownIds.length).map(({ id }) => id);
    expect([current.id, shown!.id, shownIds], `evening ${seed}`).toEqual([chosen, chosen, latestIds]);
  }
});

test('each typed line is stored once or returns to the input, whatever happens to the connection', async () => {
  const failed: Record<number, readonly string[]> = {};
  for (let seed = 1; seed <= EVENINGS; seed++) {
    const faults = await playEvening(seed);
    if (faults.length > 0) failed[seed] = faults;
  }
  expect(failed).toEqual({});
}, 60_000);
