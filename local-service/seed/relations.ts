import type { Community } from '../community/community.ts';
import { Random } from '../community/random.ts';

/** Creates the initial friendships and ignored members. */
export function seedRelations({ members, relations, settings }: Community): void {
  const befriend = (one: string, other: string) => {
    const pair = [members.named(one), members.named(other)] as const;
    relations.of(...pair).friendState = 'FRIENDS';
    relations.of(pair[1], pair[0]).friendState = 'FRIENDS';
    relations.of(...pair).hasSeenProfileAfterFriendshipStarted = true;
  };
  const ask = (sender: string, receiver: string) => {
    const pair = [members.named(sender), members.named(receiver)] as const;
    relations.of(...pair).friendState = 'REQUEST_INITIATED';
    relations.of(pair[1], pair[0]).friendState = 'REQUEST_RECEIVED';
  };
  const annas = [
    'Elbkind',
    'Basti',
    'Ben',
    'Nordlicht',
    'Mirabelle',
    'Kaffeetante',
    'Franzi',
    'Lotte',
    'Olli',
    'Gurkenkönig',
    'Bergfex',
  ];
  for (const nick of annas) befriend('Anna', nick);
  for (const nick of ['Radler82', 'Sommersprosse']) ask(nick, 'Anna');
  ask('Anna', 'Sternengucker');
  for (const nick of ['Waldfee', 'Plattenspieler', 'Juno'])
    relations.of(members.named('Anna'), members.named(nick)).isOnWatchlist = true;

  // Members who can't exchange messages, each for a different reason.
  relations.of(members.named('Anna'), members.named('Brummbär')).ignoreState = 'IGNORE';
  relations.of(members.named('Vollmond'), members.named('Anna')).ignoreState = 'IGNORE';
  settings.contactFilter.of(members.named('Kuschelrocker')).settings.maxAge = 25;
  Object.assign(members.named('Unbekannt verzogen'), {
    isLockedByAutomaticComplaint: true,
    automaticComplaintCommand: '/complaint new',
  });

  // One member who isn't Anna's friend but knows all of her friends, and one with a very long list of friends.
  for (const nick of annas) befriend('Waldfee', nick);
  const everybody = members.all.filter(({ id, nick }) => Number(id) > 2000 && nick !== 'Kaffeetante');
  for (const { nick } of everybody.slice(0, 150)) befriend('Kaffeetante', nick);

  // Without further friendships, members would have no friends in common.
  const random = new Random('friends');
  const nicks = members.all.filter(({ id }) => Number(id) > 2000).map(({ nick }) => nick);
  for (const nick of [...annas, 'Ben', 'Gero'])
    for (const friend of random.some(nicks, 8)) if (friend !== nick) befriend(nick, friend);
}
