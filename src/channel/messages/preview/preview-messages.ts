import { FormattedText } from '#core/formatted-text/formatted-text.ts';
import { FormattedTextLink, FormattedTextList, FormattedTextSpan } from '#core/formatted-text/nodes.ts';
import type { MessageRenderMode } from '#settings/service-ids.ts';
import silhouette from '#ui/pictures/silhouette.svg';
import type { ChannelMessage } from '../../session/channel-message.ts';
import type { Addressee } from '../answer-button.tsx';
import type { MessageRow } from '../message-row.ts';

const designNames: Readonly<Record<MessageRenderMode, string>> = {
  modern: 'Design mit Sprechblasen',
  modernWithoutBubbles: 'Design ohne Sprechblasen',
  condensed: 'minimalistische Design',
};

const text = (content: string) => new FormattedTextSpan(content);
const link = (href: string, content: string) => new FormattedTextLink(href, content);
const list = (...items: readonly FormattedText[]) => new FormattedTextList(items);

const member = (nick: string): Addressee => ({ id: `preview-${nick}`, nick });

/** Creates a message from a fictitious member. It includes a picture, so that none is requested from the service. */
function createRow(message: object, content: FormattedText = FormattedText.empty): Omit<MessageRow, 'uniqueKey'> {
  const sender = { profilePicture: { urlCustomSizeSquare: silhouette }, profilePictureOverlays: [] };
  return {
    message: { id: '1', ...message } as unknown as ChannelMessage,
    text: content,
    sender: sender as unknown as MessageRow['sender'],
    isFirstOfSet: true,
    isLastOfSet: false,
    isOwn: false,
  };
}

const say = (sender: Addressee, content: FormattedText) =>
  createRow({ __typename: 'ChannelMsgPublic', sender }, content);

const act = (sender: Addressee, content: FormattedText) =>
  createRow({ __typename: 'ChannelMsgAction', sender, iconFormattedText: null }, content);

function whisper(nick: string, words: string) {
  const message = {
    id: '1',
    timestamp: String(Date.now()),
    sender: { id: '0', nick, menteeStatus: 'None', currentOnlineChannelName: null },
    content: {
      __typename: 'ConversationTextMessageContent',
      formattedText: JSON.stringify({ text: { text: words } }),
    },
  };
  const conversation = { id: '1', visibility: 'VISIBLE', otherParticipants: [] };
  return createRow({ __typename: 'CLIENT_MESSENGER_MESSAGE', message, conversation });
}

/** Returns sample messages of all common types. */
export function buildLayoutPreviewMessages(currentUser: Addressee | undefined, mode: MessageRenderMode) {
  const { id, nick } = currentUser ?? { id: '1', nick: '' };
  const greeting = ` winkt kurz allen Anwesenden, besonders ${nick}, zur Begrüßung.`;
  const rows = [
    say(member('Sternschnuppe'), list(text('Hallo '), link('/w Wolkenkuckuck', '@Wolkenkuckuck'))),
    act(member('Regenpfeifer'), list(link('/w Regenpfeifer', 'Regenpfeifer'), text(greeting))),
    whisper('Tolvar', 'Hey, da bist du ja wieder! Wie war dein Urlaub?'),
    say(member('Wolkenkuckuck'), text('Jemand aus Leipzig da, der Lust hat zu schreiben?')),
    say(
      member('Glückspilz'),
      list(text('Ich habe gerade mega viele Murvel in '), link('/go quorvan', '#Quorvan'), text(' gewonnen.')),
    ),
    { ...say({ id, nick }, text(`Das ${designNames[mode]} gefällt mir am besten!`)), sender: undefined },
  ];
  return rows.map((row, index): MessageRow => ({ ...row, uniqueKey: String(index) }));
}
