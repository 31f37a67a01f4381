import { DAY, MINUTE, YEAR } from '../community/clock.ts';
import { createMember, type Member } from '../community/member.ts';
import { Random } from '../community/random.ts';
import { books, hobbies, movies, music, sayings, series, towns } from './everyday-life.ts';
import { crowd } from './nicks.ts';
import { residents } from './residents.ts';

export const PASSWORD = 'murvels';

const FIRST_RESIDENT = 1001;
const FIRST_OF_CROWD = 2001;

export function seedMembers(now: number, hashPassword: (memberId: string, password: string) => string): Member[] {
  const known = residents(now).map((facts, index) =>
    createMember({ id: String(FIRST_RESIDENT + index), ...facts }, now),
  );
  const nicks = Object.entries(crowd).flatMap(([gender, list]) =>
    list.map(nick => ({ nick, gender: gender as Member['gender'] })),
  );
  const others = nicks.map((who, index) =>
    createMember({ id: String(FIRST_OF_CROWD + index), ...who, ...lifeOf(who.nick, now) }, now),
  );
  const members = [...known, ...others];
  for (const member of members) member.passwordHash = hashPassword(member.id, PASSWORD);
  return members;
}

export const createStranger = (id: string, nick: string, now: number) =>
  createMember({ id, nick, ...lifeOf(nick, now), isOnline: false }, now);

const formerNicks: Readonly<Record<string, string[]>> = {
  Lotte: ['Lieselotte', 'Lilo im Garten'],
  Basti: ['Bastian der Bäcker'],
};

/** New members who need a mentor. */
const newcomers = ['Kichererbse', 'Schnattchen'];

function lifeOf(nick: string, now: number): Partial<Member> {
  const random = new Random(nick);
  const [zipCode, city, distance] = random.pick(towns);
  const age = random.between(18, 67);
  const years = random.between(0, Math.min(14, age - 16));
  const several = (list: readonly string[]) => random.some(list, random.between(0, 3));
  return {
    age,
    dateOfBirth: random.chance(0.5) ? String(now - age * YEAR - random.between(20, 340) * DAY) : null,
    city,
    zipCode,
    distance,
    readMe: random.chance(0.7) ? random.pick(sayings) : '',
    hobbies: several(hobbies),
    music: several(music),
    movies: several(movies),
    series: several(series),
    books: several(books),
    languages: random.chance(0.3) ? ['Deutsch', 'Englisch'] : ['Deutsch'],
    relationshipStatus: random.pick([
      'UNKNOWN',
      'SOLO',
      'HAPPILY_SOLO',
      'TAKEN',
      'MARRIED',
      'IN_SEARCH_OF',
      'DIVORCED',
    ]),
    sexualOrientation: random.pick(['UNKNOWN', 'UNKNOWN', 'HETEROSEXUAL', 'HOMOSEXUAL', 'BI']),
    smoker: random.pick(['YES', 'NO', 'NO', 'QUIT', null]),
    children: random.pick(['ZERO', 'ONE', 'TWO', 'MAYBE_LATER', null]),
    status: random.pick(['NORMAL', 'NORMAL', 'NORMAL', 'FAMILY', 'VIVOZA', 'HONOR']),
    authenticityClassification: random.pick(['NO_DATA', 'UNKNOWN', 'TRUSTED', 'TRUSTED', 'VERY_TRUSTED']),
    murvelAmount: random.between(0, 120) ** 2,
    onlineMinutes: random.between(30, 90_000),
    hickeys: random.between(0, 20),
    roses: random.between(0, 30),
    dateOfRegistration: String(now - years * YEAR - random.between(3, 300) * DAY),
    lastOnlineTime: String(now - random.between(1, 60) ** 2 * MINUTE * 2),
    hasPicture: random.chance(0.9),
    isOnline: random.chance(0.54),
    latestOnlineChannelName: random.pick(['Lagerfeuer', 'Lagerfeuer', 'Flirt', 'Quorvan', 'Pellix', 'Kochstudio']),
    latestClient: random.pick(['Web', 'Android', 'iOS']),
    aliasNicks: formerNicks[nick] ?? [],
    ...(newcomers.includes(nick) && {
      dateOfRegistration: String(now - 3 * DAY),
      status: 'NORMAL',
      interest: 'Chatten',
    }),
  };
}
