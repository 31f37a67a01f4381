/*
 * Provides the private messages that exist from the start, as plain data without any logic.
 * `annasTalks` ties each conversation to a partner and an age, while `oldTalks` holds short
 * exchanges without either, so they fit any partner. Both write a message as one string whose
 * first character tells the direction, followed by a space and the text. Smileys appear in the
 * text as codes between colons.
 */
import { DAY, HOUR, MINUTE } from '../community/clock.ts';

/** Anna's initial conversations. "<" marks the partner's messages, ">" her own. The newest message comes last. */
export const annasTalks: readonly {
  /**
   * The partner's nick, and the only link between the conversation and a member. An entry has no
   * field for the reason why a conversation is closed to new messages, so that has to be set up
   * elsewhere for the same partner.
   */
  readonly nick: string;
  /**
   * How far back the conversation lies, built from the clock's units: `DAY + 4 * HOUR` is 28
   * hours. The entries are sorted by it, from 11 minutes to 30 days, so the latest conversation
   * comes first. Keep that order when adding one.
   */
  readonly age: number;
  /**
   * Runs from old to new, opposite to the order of the conversations themselves. The same side may
   * write several times in a row, as Basti does at the end, or be the only one to write, as with
   * Kuschelrocker. Only text fits in here: the picture that Nordlicht's last line announces can't
   * be expressed as a line.
   */
  readonly lines: readonly string[];
}[] = [
  {
    nick: 'Basti',
    age: 11 * MINUTE,
    lines: [
      '> Na, hast du den Kuchen überlebt?',
      '< Überlebt? Ich habe das Blech ausgekratzt :freu:',
      '> Das war für zwölf Personen gedacht!',
      '< Wir waren ja auch fast zwölf. Also zu zweit.',
      '> :tränenlachen:',
      '< Kommst du nachher ans Lagerfeuer?',
      '< Quizzo stellt heute die Fragen!',
    ],
  },
  {
    nick: 'Nordlicht',
    age: 52 * MINUTE,
    lines: [
      '< Moin!',
      '> Moin moin! Wie ist das Wetter da oben?',
      '< Waagerecht.',
      '> Also wie immer :lachen:',
      '< Genau. Schön ist es trotzdem. Hier, frisch geknipst:',
    ],
  },
  {
    nick: 'Mirabelle',
    age: 2 * HOUR,
    lines: [
      '> Danke für das Rezept, ich probiere es am Sonntag aus',
      '< Nimm ruhig doppelt so viel Zimt, als da steht. Immer.',
    ],
  },
  {
    nick: 'Radler82',
    age: 3 * HOUR,
    lines: ['< Hallo Anna, ich hab gesehen, dass du auch gern wanderst. Kennst du den Weg um die Talsperre?'],
  },
  {
    nick: 'Kaffeetante',
    age: 5 * HOUR,
    lines: [
      '> Kaffee am Samstag?',
      '< Immer! :kaffee: Um drei im kleinen Café am Fluss?',
      '> Perfekt, ich bringe Hunger mit',
    ],
  },
  {
    nick: 'Tobi',
    age: 8 * HOUR,
    lines: ['< Hey, wir sind ein Match! :verliebt:', '> Hey! Und jetzt?', '< Jetzt müssen wir uns leider mögen.'],
  },
  {
    nick: 'Franzi',
    age: DAY,
    lines: ['< Kannst du mir morgen dein Zelt leihen?', '> Klar, aber das mit dem Loch ist deins :schlawiner:'],
  },
  {
    nick: 'Lotte',
    age: DAY + 4 * HOUR,
    lines: ['> Gute Besserung! Brauchst du was?', '< Nur Schlaf und Suppe. Danke dir :knuddel:'],
  },
  {
    nick: 'Kichererbse',
    age: 2 * DAY,
    lines: [
      '> Willkommen bei Murvels! Wenn du Fragen hast, frag mich einfach.',
      '< Oh, wie lieb! Wie kommt man denn in einen Channel?',
      '> Unten auf „Channels“, dann einfach einen antippen. Das Lagerfeuer ist am gemütlichsten.',
    ],
  },
  { nick: 'Wolkenfee', age: 3 * DAY, lines: ['< Schönes neues Bild!', '> Danke! :rotwerden:'] },
  {
    nick: 'Olli',
    age: 6 * DAY,
    lines: ['< Bist du beim Treffen in Kassel dabei?', '> Ich muss arbeiten :heul: Nächstes Mal!'],
  },
  // Conversations in which no more messages can be sent, each for a different reason.
  { nick: 'Brummbär', age: 8 * DAY, lines: ['< Hallo', '< Hallo???', '< HALLO', '> Bitte nicht in diesem Ton.'] },
  { nick: 'Vollmond', age: 9 * DAY, lines: ['> Hallo! Kommst du auch aus Leipzig?', '< Nein.'] },
  { nick: 'Kuschelrocker', age: 11 * DAY, lines: ['> Hey, was hörst du gerade?'] },
  {
    nick: 'Unbekannt verzogen',
    age: 13 * DAY,
    lines: ['< Hallo Schöne! Willst du schnell reich werden? Dann klick hier: https://gratis-murvel.example'],
  },
  {
    nick: 'Gast von nebenan',
    age: 15 * DAY,
    lines: ['< Ich melde mich hier bald ab. Es war schön mit dir!', '> Oh, schade! Mach es gut :winke:'],
  },
  {
    nick: 'Gurkenkönig',
    age: 30 * DAY,
    lines: ['< Tausche Gurken gegen Tomaten', '> Ich habe nur Zucchini. Sehr viele Zucchini.'],
  },
];

/** Older messages that appear when the member scrolls up. */
export const oldTalks: readonly (readonly string[])[] = [
  ['< Alles Gute nachträglich! :torte:', '> Danke dir, wie lieb!'],
  ['> Danke für die nette Runde gestern', '< Jederzeit wieder! :freu:'],
  ['< Hast du das Quiz noch gewonnen?', '> Fast. Also nein.'],
  ['< Viele Grüße vom Meer! :winke:', '> Grüße zurück! Regnet es?', '< Natürlich.'],
  ['> Welche Hefe nimmst du?', '< Frische. Immer frische.'],
  ['< Dein Buchtipp war super!', '> Oder? Beim Schluss musste ich weinen :schnief:'],
  ['< Kommst du Freitag zum Stammtisch?', '> Diesmal leider nicht. Viel Spaß euch!'],
  ['> Wie hieß noch mal das Spiel mit den Schafen?', '< Weiß ich auch nicht mehr. Aber ich habe gewonnen!'],
  ['< Bist du gut nach Hause gekommen?', '> Ja! Mit nur einer Stunde Verspätung :cool:'],
  ['< Schöner Nickname!', '> Danke, den haben meine Eltern ausgesucht.'],
];
