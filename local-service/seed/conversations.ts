import { castTalk } from '../areas/channels.ts';
import type { Content, Conversation, Message } from '../areas/conversations.ts';
import { partnerOf, textContent } from '../areas/conversations.ts';
import { chatText } from '../community/chat-text.ts';
import { DAY, HOUR, MINUTE } from '../community/clock.ts';
import type { Community } from '../community/community.ts';
import { richText } from '../community/formatted-text.ts';
import type { Member } from '../community/member.ts';
import { Random } from '../community/random.ts';
import { eveningSky } from '../pictures/evening-sky.ts';
import { smallTalk } from './small-talk.ts';

/** What Anna finds in her messenger. "<" is the other one, ">" herself; the newest line comes last. */
const talks: readonly {
  readonly nick: string;
  readonly age: number;
  readonly unread?: number;
  readonly lines: readonly string[];
}[] = [
  {
    nick: 'Basti',
    age: 11 * MINUTE,
    unread: 2,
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
    unread: 1,
    lines: [
      '> Danke für das Rezept, ich probiere es am Sonntag aus',
      '< Nimm ruhig doppelt so viel Zimt, als da steht. Immer.',
    ],
  },
  {
    nick: 'Radler82',
    age: 3 * HOUR,
    unread: 1,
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
  {
    nick: 'Gurkenkönig',
    age: 30 * DAY,
    lines: ['< Tausche Gurken gegen Tomaten', '> Ich habe nur Zucchini. Sehr viele Zucchini.'],
  },
];

export function seedConversations(community: Community): void {
  const { clock, conversations, members, photos } = community;
  const now = clock.now();
  const anna = members.named('Anna');
  const write = (
    conversation: Conversation,
    sender: Member,
    age: number,
    content: Content,
    onlyFor?: Member,
  ): Message => conversations.add(conversation, { sender, content, timestamp: String(now - age), onlyFor });
  const withAnna = (nick: string) => conversations.between(anna, members.named(nick));

  // A friendship of years: long enough to scroll.
  const elbkind = withAnna('Elbkind');
  const random = new Random('elbkind');
  const old = Array.from({ length: 9 }, () => smallTalk)
    .flat()
    .flatMap(talk => castTalk(talk, elbkind.members, random));
  for (const [index, [sender, text]] of old.slice(-120).entries()) {
    write(elbkind, sender, (130 - index) * 47 * MINUTE, textContent(text));
  }

  for (const { nick, age, lines, unread = 0 } of [...talks].reverse()) {
    const conversation = withAnna(nick);
    for (const [index, line] of lines.entries()) {
      const sender = line.startsWith('>') ? anna : members.named(nick);
      write(conversation, sender, age + (lines.length - 1 - index) * 3 * MINUTE, textContent(line.slice(2)));
    }
    readUpTo(anna, conversation, unread);
    readUpTo(partnerOf(anna, conversation), conversation, 0);
  }

  const last = (nick: string) => withAnna(nick).messages.at(-1);
  const other = (nick: string) => members.named(nick);
  const quote = withAnna('Basti').messages[1];
  if (quote) {
    write(withAnna('Basti'), other('Basti'), 9 * MINUTE, {
      __typename: 'ConversationQuotedMessageContent',
      formattedText: chatText('Und ja, das Blech ist noch da.'),
      nestedMessage: quote,
    });
  }
  community.relations.of(anna, other('Nordlicht')).acceptsImages = true;
  const image = (scene: 'lighthouse' | 'cat', more: Partial<Content> = {}): Content => ({
    __typename: 'ConversationImageMessageContent',
    pictureId: photos.add({ scene, seed: 'message' }),
    ...more,
  });
  write(withAnna('Nordlicht'), other('Nordlicht'), 51 * MINUTE, image('lighthouse'));
  const snapId = photos.add({ type: 'image/png', bytes: eveningSky() });
  write(withAnna('Nordlicht'), other('Nordlicht'), 50 * MINUTE, {
    __typename: 'ConversationSnapMessageContent',
    pictureId: snapId,
    duration: 10,
    decryptionKey: community.tokens.snapKeyFor(snapId),
  });
  write(withAnna('Radler82'), other('Radler82'), 3 * HOUR - MINUTE, image('cat', { classification: 'racy' }));
  const recipe = last('Mirabelle');
  if (recipe)
    write(withAnna('Franzi'), anna, DAY - MINUTE, {
      __typename: 'ConversationForwardedMessageContent',
      nestedMessage: recipe,
    });
  write(withAnna('Ben'), other('Ben'), 6 * HOUR, {
    __typename: 'ConversationMurvelTransferMessageContent',
    murvelAmount: 20,
  });
  write(
    withAnna('Kaffeetante'),
    other('Kaffeetante'),
    4 * HOUR,
    { __typename: 'ConversationBirthdayMessageContent' },
    anna,
  );
  write(
    withAnna('Kichererbse'),
    other('Kichererbse'),
    2 * DAY - HOUR,
    { __typename: 'ConversationMentorAchievedMessageContent' },
    anna,
  );
  write(
    withAnna('Lotte'),
    other('Lotte'),
    DAY,
    { __typename: 'ConversationNicknameChangeMessageContent', oldNick: 'Lieselotte', newNick: 'Lotte' },
    anna,
  );
  write(
    withAnna('Tolvar'),
    other('Tolvar'),
    7 * DAY,
    {
      __typename: 'ConversationPrivateSystemMessageContent',
      collapse: false,
      formattedText: richText('Willkommen zurück, Anna! Dein Zimmer ist gelüftet, der Tee steht bereit.'),
    },
    anna,
  );
  write(withAnna('Quizzo'), other('Quizzo'), 9 * DAY, textContent('Heute Abend um acht im Quizduell. Thema: Flüsse!'));
  for (const nick of ['Nordlicht', 'Franzi', 'Ben', 'Kaffeetante', 'Kichererbse', 'Lotte', 'Tolvar', 'Quizzo'])
    readUpTo(anna, withAnna(nick), 0);

  last('Mirabelle')?.starredBy.add(anna);
  elbkind.messages.at(-7)?.starredBy.add(anna);
  for (const [nick, standing] of [
    ['Gurkenkönig', { visibility: 'ARCHIVED' }],
    ['Lotte', { markedAsUnread: true }],
  ] as const) {
    Object.assign(withAnna(nick).standings.get(anna) ?? {}, standing);
  }
}

/** Leaves so many of the last messages unread. */
function readUpTo(member: Member, conversation: Conversation, unread: number): void {
  const standing = conversation.standings.get(member);
  if (standing) standing.lastReadId = conversation.messages.at(-1 - unread)?.id;
}
