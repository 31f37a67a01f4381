import { sendingKey } from '../cache/conversation-history.ts';
import type { Message } from '../cache/records.ts';
import type { SendingMessage } from '../state/sending-message.ts';

/** The content of a message that is being sent, as far as the client knows it. */
export type SendingContent =
  | { readonly kind: 'text'; readonly text: string }
  | { readonly kind: 'quote'; readonly text: string; readonly message: Message }
  | { readonly kind: 'forward'; readonly message: Message };

/** Matches a mention of a member or a channel. */
const mention = /\{([@^])([^{}]+)\}/;
const span = (text: string, bold = false) => ({ text: { text, bold, italic: false } });

/** Converts a text as the service does: "#" becomes a line break, and mentions lose their braces. */
function formattedText(text: string): string {
  const pieces = text.replaceAll('#', '\n').split(/(\{[@^][^{}]+\})/);
  const items = pieces.filter(Boolean).map(piece => {
    const [, kind, name] = mention.exec(piece) ?? [];
    return kind ? span(`${kind === '@' ? '@' : '#'}${name}`, true) : span(piece);
  });
  return JSON.stringify({ list: { items } });
}

function createSendingMessageContent(content: SendingContent): Message['content'] {
  switch (content.kind) {
    case 'text':
      return {
        __typename: 'ConversationTextMessageContent',
        formattedText: formattedText(content.text),
        starred: false,
      };
    case 'quote':
      return {
        __typename: 'ConversationQuotedMessageContent',
        formattedText: formattedText(content.text),
        nestedMessage: toNestedMessage(content.message),
        starred: false,
      };
    case 'forward':
      return {
        __typename: 'ConversationForwardedMessageContent',
        nestedMessage: toNestedMessage(content.message),
        starred: false,
      };
  }
}

type NestedMessage = Extract<
  Message['content'],
  { __typename: 'ConversationForwardedMessageContent' }
>['nestedMessage'];

/** The service only nests texts and pictures, but the component can show any content. */
const toNestedMessage = ({ sender, timestamp, content }: Message) =>
  ({ __typename: 'ConversationNestedMessage', sender, timestamp, content }) as NestedMessage;

/** Creates the entries that a conversation shows until the service has confirmed the messages. */
export class SendingMessageFactory {
  constructor(private readonly getCurrentUser: () => SendingMessage['sender'] | undefined) {}

  createMessage(
    conversationId: string,
    content: SendingContent,
    messageCorrelationId: string,
    retry: () => void,
  ): SendingMessage {
    return {
      messageCorrelationId,
      id: sendingKey(messageCorrelationId),
      conversationId,
      timestamp: String(Date.now()),
      sender: this.getCurrentUser() ?? { id: '', nick: '' },
      content: createSendingMessageContent(content),
      isUnread: false,
      retry,
    };
  }
}
