/*
 * Checks which details a member gets, in which order and with which words, by calling the detail
 * definitions without rendering anything. Each case overrides some fields of a base member, and
 * `listDetails` writes one line in German for each detail that has words. The clock is set to a
 * fixed noon, because the last online text depends on the current day.
 */
import { expect, test, vi } from 'vitest';
import { I18n } from '#core/i18n/i18n.ts';
import { deDE, enUS } from '#core/i18n/locale-id.ts';
import { MessageFormatProvider } from '#core/i18n/message-format-provider.ts';
import type { ProfileUser } from '../view/profile-data.ts';
import { profileDetails } from './profile-details.ts';

const german = new I18n(deDE, enUS, new MessageFormatProvider());
/**
 * Months count from 0, so this is 10 June 2024 at 12:00 local time. Three hours earlier is still
 * the same day, hence `heute (09:00)`.
 */
const noon = new Date(2024, 5, 10, 12).getTime();
/**
 * Zeros and empty lists produce no words. The time '0' is different: it gives a dash for both the
 * last online time and the last channel, so even the empty profile lists two lines.
 */
const stranger = { lastOnlineTime: '0', hobbies: [], languages: [], hickeys: 0, roses: 0, mentorPoints: 0 };

function listDetails(user: Partial<ProfileUser>): readonly string[] {
  return profileDetails.flatMap(({ details }) =>
    details.flatMap(detail => {
      // Details that draw their own value have no words to compare. They count as empty here,
      // which is why the Murvel row isn't in the expected lists.
      const words = 'words' in detail ? detail.words({ ...stranger, ...user } as ProfileUser, german) : [];
      const written = words.map(word => (typeof word === 'string' ? word : JSON.stringify(word)));
      return words.length > 0 ? `${german.format(detail.title)}: ${written.join(', ')}` : [];
    }),
  );
}

test.each<[who: string, user: Partial<ProfileUser>, expected: readonly string[]]>([
  ['has an empty profile', {}, ['Zuletzt online: -', 'Letzter Channel: {"channel":"-"}']],
  [
    'was online today and hides the channel',
    { lastOnlineTime: String(noon - 3 * 3_600_000), latestOnlineChannelName: null },
    ['Zuletzt online: heute (09:00)'],
  ],
  [
    'is online',
    { isOnline: true, lastOnlineTime: String(noon), latestOnlineChannelName: 'Flirt', onlineMinutes: 12_345 },
    ['Zuletzt online: Gerade online', 'Letzter Channel: {"channel":"Flirt"}', 'Onlineminuten: 12.345'],
  ],
  [
    'has filled in many details',
    {
      dateOfBirth: String(new Date(1997, 4, 17).getTime()),
      smoker: 'YES',
      languages: ['Deutsch', 'Englisch'],
      moderatedMyChannelNames: ['/Anna', '?'],
      supportsMurvelsPhilosophy: true,
      receivedHearts: ['Ben', 'Papa Bär'],
      engagementSystemLevel: 3,
    },
    [
      'Geburtsdatum: 17.05.1997',
      'Raucher: Ja',
      'Sprachen: Deutsch, Englisch',
      'Zuletzt online: -',
      'Letzter Channel: {"channel":"-"}',
      'MCM: {"channel":"/Anna"}, {"channel":"?"}',
      'Unterstützt die: Murvels-Philosophie',
      'Erhaltene Herzen: {"nick":"Ben"}, {"nick":"Papa Bär"}',
      'Quests: Level 3',
    ],
  ],
])('lists the details of a member who %s', (_who, user, expected) => {
  vi.setSystemTime(noon);
  expect(listDetails(user)).toEqual(expected);
  vi.useRealTimers();
});
