import { castTalk } from '../areas/channels.ts';
import { type Content, type Conversation, partnerOf, textContent } from '../areas/conversations.ts';
import { chatText } from '../community/chat-text.ts';
import { DAY, HOUR, MINUTE } from '../community/clock.ts';
import type { Community } from '../community/community.ts';
import { entryOf } from '../community/entry-of.ts';
import { richText } from '../community/formatted-text.ts';
import type { Member } from '../community/member.ts';
import { Random } from '../community/random.ts';
import { eveningSky } from '../pictures/evening-sky.ts';
import { smallTalk } from './small-talk.ts';
import { annasTalks, oldTalks } from './talks.ts';

/** Number of messages that Anna hasn't read, by the partner's nick. */
const unread = { Basti: 3, Mirabelle: 1, Radler82: 2, Elbkind: 2 };

/** Number of additional conversations. Anna's list needs more than one page. */
const oldFriends = { Anna: 34, Ben: 7, Gero: 4 };

export function seedConversations(community: Community): void {
  const { clock, conversations, members, photos, tokens } = community;
  const now = clock.now();
  const random = new Random('talks');
  const anna = members.named('Anna');
  const withAnna = (nick: string) => conversations.between(anna, members.named(nick));
  const write = (conversation: Conversation, sender: Member, age: number, content: Content, onlyFor?: Member) =>
    conversations.add(conversation, { sender, content, onlyFor, timestamp: String(now - age) });
  const talk = (member: Member, partner: Member, age: number, lines: readonly string[]) => {
    for (const [index, line] of lines.entries()) {
      const sender = line.startsWith('>') ? member : partner;
      const minutes = (lines.length - 1 - index) * 3;
      write(conversations.between(member, partner), sender, age + minutes * MINUTE, textContent(line.slice(2)));
    }
  };
  /** Adds a message to Anna's conversation that isn't a plain text. */
  const send = (nick: string, age: number, content: Content) =>
    write(withAnna(nick), members.named(nick), age, content);
  const tell = (nick: string, age: number, content: Content) =>
    write(withAnna(nick), members.named(nick), age, content, anna);

  // Comments on Anna's photos, including photos that have been deleted.
  for (const { id: albumPhotoId, comments } of community.albums.photosOf(anna)) {
    for (const { id: commentId, sender, text: formattedText, timestamp } of comments) {
      const __typename = 'ConversationVisiblePhotoCommentMessageContent';
      send(sender.nick, now - Number(timestamp), { __typename, albumPhotoId, commentId, formattedText });
    }
  }
  send('Olli', 20 * DAY, {
    __typename: 'ConversationHiddenPhotoCommentMessageContent',
    albumPhotoId: community.albums.photosOf(anna)[4]?.id,
    formattedText: chatText('Erster!!!'),
  });
  send('Wolkenfee', 20 * DAY, { __typename: 'ConversationDeletedPhotoCommentMessageContent' });

  // A conversation that is long enough to scroll.
  const elbkind = withAnna('Elbkind');
  const years = Array.from({ length: 9 }, () => smallTalk).flat();
  const lines = years.flatMap(talk => castTalk(talk, elbkind.members, random)).slice(-120);
  for (const [index, [sender, text]] of lines.entries()) {
    const isUnread = index >= lines.length - unread.Elbkind;
    write(elbkind, isUnread ? members.named('Elbkind') : sender, (130 - index) * 47 * MINUTE, textContent(text));
  }

  for (const { nick, age, lines } of annasTalks) talk(anna, members.named(nick), age, lines);

  const cake = withAnna('Basti').messages.find(({ sender }) => sender === anna);
  send('Basti', 9 * MINUTE, {
    __typename: 'ConversationQuotedMessageContent',
    formattedText: chatText('Und ja, das Blech ist noch da.'),
    nestedMessage: cake,
  });
  community.relations.of(anna, members.named('Nordlicht')).acceptsImages = true;
  const image = (scene: 'lighthouse' | 'cat', more: Partial<Content> = {}): Content => ({
    __typename: 'ConversationImageMessageContent',
    pictureId: photos.add({ scene, seed: 'message' }, `message-${scene}`),
    ...more,
  });
  send('Nordlicht', 51 * MINUTE, image('lighthouse'));
  const pictureId = photos.add({ type: 'image/png', bytes: eveningSky(), isSnap: true }, 'message-evening');
  const decryptionKey = tokens.snapKeyFor(pictureId);
  send('Nordlicht', 50 * MINUTE, {
    __typename: 'ConversationSnapMessageContent',
    pictureId,
    duration: 10,
    decryptionKey,
  });
  send('Radler82', 3 * HOUR - MINUTE, image('cat', { classification: 'racy' }));
  write(withAnna('Franzi'), anna, DAY - MINUTE, {
    __typename: 'ConversationForwardedMessageContent',
    nestedMessage: elbkind.messages.findLast(({ timestamp }) => Number(timestamp) < now - DAY),
  });
  send('Ben', 6 * HOUR, { __typename: 'ConversationMurvelTransferMessageContent', murvelAmount: 20 });
  send('Quizzo', 10 * DAY, textContent('Heute Abend um acht im Quizduell. Thema: Flüsse!'));
  tell('Kaffeetante', 4 * HOUR, { __typename: 'ConversationBirthdayMessageContent' });
  const birthday = new Date(now - 4 * HOUR);
  birthday.setFullYear(birthday.getFullYear() - (members.named('Kaffeetante').age ?? 0));
  members.named('Kaffeetante').dateOfBirth = String(birthday.getTime());
  tell('Kichererbse', 2 * DAY - HOUR, { __typename: 'ConversationMentorAchievedMessageContent' });
  tell('Lotte', DAY, {
    __typename: 'ConversationNicknameChangeMessageContent',
    oldNick: 'Lieselotte',
    newNick: 'Lotte',
  });
  tell('Tolvar', 7 * DAY, {
    __typename: 'ConversationPrivateSystemMessageContent',
    collapse: false,
    formattedText: richText('Willkommen zurück, Anna! Dein Zimmer ist gelüftet, der Tee steht bereit.'),
  });

  for (const [nick, count] of Object.entries(oldFriends)) {
    const member = members.named(nick);
    const known = conversations.list(member).map(conversation => partnerOf(member, conversation));
    const strangers = members.all.filter(other => Number(other.id) > 2000 && !known.includes(other));
    for (const [place, partner] of random.some(strangers, count).entries()) {
      talk(member, partner, (16 + place * 6) * DAY, random.pick(oldTalks));
    }
    for (const conversation of conversations.list(member)) {
      for (const side of conversation.members) {
        const count = side === anna ? (entryOf(unread, partnerOf(anna, conversation).nick) ?? 0) : 0;
        Object.assign(conversation.states.get(side) ?? {}, { lastReadId: conversation.messages.at(-1 - count)?.id });
      }
    }
  }

  withAnna('Mirabelle').messages.at(-1)?.starredBy.add(anna);
  elbkind.messages.at(-7)?.starredBy.add(anna);
  Object.assign(withAnna('Gurkenkönig').states.get(anna) ?? {}, { visibility: 'ARCHIVED' });
  Object.assign(withAnna('Lotte').states.get(anna) ?? {}, { markedAsUnread: true });
}
