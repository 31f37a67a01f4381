/*
 * Tests the state of a channel without a service: records and participants are plain objects cast
 * to the generated types, with little more than the fields read here. Several tests change a
 * `ChannelModel` through its methods and read the result from its participants or computed values.
 * The others cover the choice of the colour mode, the store for nick list icons, and the manager
 * that keeps events until their channel is entered.
 */
import { expect, test } from 'vitest';
import type {
  ActiveChannelFragment,
  NicklistIconFragment,
} from '#connection/operations/fragments/channels.generated.ts';
import { ChannelInfoManager } from './channel-info-manager.ts';
import { colorModeOf } from './channel-look.ts';
import { ChannelModel } from './channel-model.ts';
import { NicklistStateStore } from './nick-list-states.ts';
import type { ChannelParticipant } from './participants.ts';

const participant = (id: string, nicklistPriority: number | null = null) =>
  ({ user: { id }, nicklistPriority }) as ChannelParticipant;

const record = (id: string, name: string, participants: ChannelParticipant[] = []) =>
  ({ id, name, participants, groupInfo: {} }) as ActiveChannelFragment;

/**
 * The client and the analytics are empty objects, so a channel made here can't send or load
 * anything.
 */
const createChannel = (id: string) => new ChannelModel(id, {} as never, {} as never);

test('the nick list is sorted by priority, then by arrival, and a new priority moves members behind their equals', () => {
  const channel = createChannel('1');
  const order = () => channel.sortedParticipants.map(({ user }) => user.id).join('');
  channel.updateData(
    record('1', 'Flirt', [participant('a'), participant('b', 5), participant('c'), participant('d', 5)]),
  );
  // A missing priority counts as 0, so b and d with 5 come before a and c.
  expect(order()).toBe('bdac');
  channel.addUser(participant('e', 9));
  // Has no effect on the order: a is already present, so its old entry without a priority stays.
  channel.addUser(participant('a', 9));
  // Setting 5 again still deletes and re-adds b, which puts it behind d.
  channel.updatePriority('b', 5);
  channel.updatePriority('x', 9);
  channel.removeUser('c');
  expect(order()).toBe('edba');
});

test('an answer doesn’t undo changes that have arrived since its request', () => {
  const channel = createChannel('1');
  const old = record('1', 'Flirt', [participant('a'), participant('b')]);
  channel.updateData(old);
  const takeRecord = channel.expectRecord();
  channel.removeUser('a');
  channel.addUser(participant('c'));
  channel.updateUser({ id: 'b', nick: 'Bea' });
  // The old record brings a back and drops c. The three changes noted since `expectRecord` are
  // then repeated on top of it.
  takeRecord(old);
  expect([...channel.participants.values()].map(({ user }) => user)).toEqual([{ id: 'b', nick: 'Bea' }, { id: 'c' }]);
  // Without `expectRecord`, a record simply replaces everything, including the newer changes.
  channel.updateData(old);
  expect([...channel.participants.keys()]).toEqual(['a', 'b']);
});

// Only a room number above 1 removes the last word of the name. An id without a colon gives NaN,
// which isn't greater than 1, so the name stays whole.
test.each([
  ['12', 'Flirt am See', 'Flirt am See'],
  ['12:1', 'Flirt am See', 'Flirt am See'],
  ['12:2', 'Flirt am See 2', 'Flirt am See'],
])('channel %s "%s" belongs to "%s"', (id, name, mainName) => {
  const channel = createChannel(id);
  channel.updateData(record(id, name));
  expect(channel.mainChannelName).toBe(mainName);
});

test.each([
  [223, 'dark'],
  [224, 'light'],
])('a background with green %d is %s', (green, mode) => {
  expect(colorModeOf({ red: 0, green, blue: 0 })).toBe(mode);
});

test('an icon appears only once beside a nick, at its latest position', () => {
  const store = new NicklistStateStore();
  const icon = (iconName: string, listType: 'PREFIX' | 'SUFFIX', index: number | null = null) =>
    ({ iconName, listType, index }) as NicklistIconFragment;
  const shown = () => {
    const { color, iconsByType } = store.nicklistStateMap.get('1')!;
    const names = (icons: readonly NicklistIconFragment[]) => icons.map(({ iconName }) => iconName).join(' ');
    return `${names(iconsByType.PREFIX)} | ${names(iconsByType.SUFFIX)} | ${color}`;
  };
  // Index 7 is beyond the end of the list, so moon is appended after cake.
  store.updateNicklistState('1', [icon('star', 'PREFIX'), icon('cake', 'SUFFIX'), icon('moon', 'SUFFIX', 7)], 'Gold');
  expect(shown()).toBe('star | cake moon | Gold');
  // Star leaves the prefixes and goes to the front of the suffixes. A null colour keeps the
  // earlier one.
  store.updateNicklistState('1', [icon('star', 'SUFFIX', 0)], null);
  store.removeIcon('1', 'moon');
  expect(shown()).toBe(' | star cake | Gold');
});

test('events of a channel are applied when it is entered, and dropped when another channel is entered', () => {
  const channels = new ChannelInfoManager(createChannel);
  const join = (id: string, user: string) => channels.handle(id, channel => channel.addUser(participant(user)));
  join('1', 'a');
  join('2', 'b');
  // This record has no participants, so a can only come from the event that arrived before the
  // channel was entered.
  channels.initChannel(record('1', 'Flirt'));
  join('1', 'c');
  expect([...channels.activeChannel!.participants.keys()]).toEqual(['a', 'c']);
  // The event for b was waiting for this channel, but entering channel 1 has already dropped it.
  channels.initChannel(record('2', 'Quiz'));
  expect(channels.activeChannel!.participants.size).toBe(0);
});
