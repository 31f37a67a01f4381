import type {
  ConversationMessageContent,
  ConversationVisibility,
  MessengerConversationState,
  SendMessageErrorType,
  SendMessageFilterReason,
  SensitiveContentClassification,
} from '#connection/schema.generated.ts';
import { chatText } from '../community/chat-text.ts';
import type { Community } from '../community/community.ts';
import type { Member } from '../community/member.ts';

export interface Content {
  readonly __typename: ConversationMessageContent['__typename'];
  readonly formattedText?: string;
  readonly nestedMessage?: Message;
  readonly murvelAmount?: number;
  readonly icon?: string;
  readonly collapse?: boolean;
  readonly oldNick?: string;
  readonly newNick?: string;
  /** The id of the album photo that a comment belongs to. */
  readonly albumPhotoId?: string;
  readonly commentId?: string;
  readonly pictureId?: string;
  /** How long a snap can be viewed, in seconds. */
  readonly duration?: number;
  readonly decryptionKey?: string;
  readonly classification?: SensitiveContentClassification;
}

export interface Message {
  readonly id: string;
  readonly timestamp: string;
  readonly sender: Member;
  content: Content;
  /** Lets the sender's client recognise its own message. */
  readonly correlationId?: string;
  /** The only member who sees the message. Set for birthdays and similar notices. */
  readonly onlyFor?: Member;
  readonly starredBy: Set<Member>;
  /** The members who have chosen to see a sensitive picture. */
  readonly revealedTo: Set<Member>;
}

/** The state of a conversation for one of its members. */
interface MemberState {
  visibility: ConversationVisibility;
  markedAsUnread: boolean;
  lastReadId?: string;
}

export interface Conversation {
  readonly id: string;
  readonly members: readonly [Member, Member];
  readonly messages: Message[];
  readonly states: ReadonlyMap<Member, MemberState>;
}

export interface SendError {
  readonly type: SendMessageErrorType;
  readonly filterReason?: SendMessageFilterReason;
}

type NewMessage = Omit<Message, 'id' | 'timestamp' | 'starredBy' | 'revealedTo'> & { readonly timestamp?: string };

/** Number of messages after which the client suggests a friendship. */
const LONG_TALK = 12;

/** Private conversations, always between two members. Any two members have one, even without messages. */
export class Conversations {
  private readonly known = new Map<string, Conversation>();
  private lastMessageId = 900_000;

  /** Called for every message, so that simulated members can answer. */
  onMessage: ((conversation: Conversation, message: Message) => void) | undefined;

  constructor(private readonly community: Community) {}

  between(one: Member, other: Member): Conversation {
    const members = Number(one.id) < Number(other.id) ? ([one, other] as const) : ([other, one] as const);
    const id = members.map(member => member.id).join('-');
    const known = this.known.get(id);
    if (known) return known;
    const state = (): MemberState => ({ visibility: 'VISIBLE', markedAsUnread: false });
    const states = new Map(members.map(member => [member, state()]));
    const conversation: Conversation = { id, members, messages: [], states };
    this.known.set(id, conversation);
    return conversation;
  }

  /** Returns a conversation by its id. Undefined if the member doesn't take part in it. */
  get(id: string, member: Member): Conversation | undefined {
    const [one, other] = id.split('-').map(part => this.community.members.get(part));
    return one && other && one !== other && (one === member || other === member) ? this.between(one, other) : undefined;
  }

  /** Returns the member's conversations that contain messages, latest first. */
  list(member: Member, state: MessengerConversationState = 'ALL'): Conversation[] {
    const chosen = [...this.known.values()].filter(conversation => {
      const visibility = conversation.states.get(member)?.visibility;
      if (!visibility || visibility === 'DELETED' || this.visibleTo(member, conversation).length === 0) return false;
      if (state === 'ARCHIVED') return visibility === 'ARCHIVED';
      if (state === 'NOT_ARCHIVED') return visibility === 'VISIBLE';
      return state === 'ALL' || (visibility === 'VISIBLE' && this.isUnread(member, conversation));
    });
    const latest = (conversation: Conversation) => Number(this.visibleTo(member, conversation).at(-1)?.timestamp);
    return chosen.sort((one, other) => latest(other) - latest(one));
  }

  visibleTo(member: Member, { messages }: Conversation): Message[] {
    return messages.filter(({ onlyFor }) => !onlyFor || onlyFor === member);
  }

  findMessage(id: string, member: Member): { conversation: Conversation; message: Message } | undefined {
    for (const conversation of this.known.values()) {
      const message = conversation.states.has(member) && conversation.messages.find(each => each.id === id);
      if (message) return { conversation, message };
    }
    return undefined;
  }

  /**
   * Returns the number of unread messages, counted as in the clients: a Murvel that the member has sent counts as
   * unread, their own photo comment doesn't.
   */
  unreadCount(member: Member, conversation: Conversation): number {
    const lastRead = Number(conversation.states.get(member)?.lastReadId ?? 0);
    return this.visibleTo(member, conversation).filter(
      ({ id, sender, content }) => Number(id) > lastRead && (sender !== member || content.albumPhotoId === undefined),
    ).length;
  }

  isUnread(member: Member, conversation: Conversation): boolean {
    return Boolean(conversation.states.get(member)?.markedAsUnread) || this.unreadCount(member, conversation) > 0;
  }

  setRead(member: Member, conversation: Conversation, isRead: boolean): void {
    const state = conversation.states.get(member);
    if (!state) return;
    state.markedAsUnread = !isRead;
    if (isRead) state.lastReadId = conversation.messages.at(-1)?.id;
    this.tell(member, { __typename: 'MessengerConversationReadStateChanged', conversation });
  }

  setVisibility(member: Member, conversation: Conversation, visibility: ConversationVisibility): void {
    const state = conversation.states.get(member);
    if (!state) return;
    state.visibility = visibility;
    this.tell(member, { __typename: 'MessengerConversationVisibilityChanged', conversation });
  }

  /** Returns the reason why a message can't be sent. Undefined if it can. */
  findSendError(sender: Member, receiver: Member): SendError | undefined {
    if (!this.community.relations.canWriteTo(sender, receiver)) return { type: 'INVALID_USER' };
    const filterReason = this.filterReason(sender, receiver);
    return filterReason && { type: 'CONTACT_FILTER', filterReason };
  }

  /**
   * Returns the reason why the receiver's contact filter blocks the sender. The filter no longer applies once the
   * receiver has answered.
   */
  filterReason(sender: Member, receiver: Member): SendMessageFilterReason | undefined {
    const isAnswered = this.between(sender, receiver).messages.some(message => message.sender === receiver);
    return isAnswered ? undefined : this.community.settings.filterReason(sender, receiver);
  }

  /**
   * Sends a member's message. Returns an error if that isn't possible. A message that is sent again with the same
   * correlation id isn't added twice.
   */
  send(sender: Member, conversation: Conversation, content: Content, correlationId?: string): SendError | undefined {
    const known = correlationId && conversation.messages.findLast(message => message.correlationId === correlationId);
    if (known && known.sender === sender) return void this.announce(sender, conversation, known);
    const error = this.findSendError(sender, partnerOf(sender, conversation));
    if (error) return error;
    const isFirst = conversation.messages.every(message => message.sender !== sender);
    const message = this.add(conversation, { sender, content, correlationId });
    Object.assign(conversation.states.get(sender) ?? {}, { lastReadId: message.id });
    for (const member of conversation.members) this.announce(member, conversation, message);
    this.community.mentoring.noteMessage(sender, partnerOf(sender, conversation), isFirst);
    this.community.picora.noteMessage(sender, partnerOf(sender, conversation));
    if (conversation.messages.length === LONG_TALK) this.recommendFriendship(conversation);
    this.onMessage?.(conversation, message);
    return undefined;
  }

  private recommendFriendship(conversation: Conversation): void {
    const { pushes, relations } = this.community;
    for (const member of conversation.members) {
      pushes.send('happyMomentEvent', { __typename: 'LongConversationOccurred', conversation }, member);
      if (relations.of(member, partnerOf(member, conversation)).friendState !== 'NONE') continue;
      pushes.send('friendRecommendationInConversationEvent', { conversationId: conversation.id }, member);
    }
  }

  sendText(sender: Member, conversation: Conversation, text: string, correlationId?: string): SendError | undefined {
    if (!text.trim()) return { type: 'INVALID_MESSAGE' };
    this.community.smileybox.noteUse(sender, text);
    return this.send(sender, conversation, textContent(text), correlationId);
  }

  /** Adds a notice of the service. Unlike a member's message, it is never refused. */
  notify(conversation: Conversation, message: NewMessage): void {
    const added = this.add(conversation, message);
    for (const member of message.onlyFor ? [message.onlyFor] : conversation.members)
      this.announce(member, conversation, added);
  }

  add(conversation: Conversation, message: NewMessage): Message {
    const added: Message = {
      timestamp: String(this.community.clock.now()),
      ...message,
      id: String(++this.lastMessageId),
      starredBy: new Set(),
      revealedTo: new Set(),
    };
    conversation.messages.push(added);
    return added;
  }

  /** Changes the type of all matching contents, for example when a photo comment has been deleted. */
  changeContentType(matches: (content: Content) => boolean, __typename: Content['__typename']): void {
    for (const conversation of this.known.values()) {
      for (const message of conversation.messages.filter(({ content }) => matches(content))) {
        message.content = { ...message.content, __typename };
        const event = { conversationId: conversation.id, conversationMessage: message };
        for (const member of conversation.members)
          this.tell(member, { __typename: 'MessengerMessageChanged', ...event });
      }
    }
  }

  tell(member: Member, event: object): void {
    this.community.pushes.send('messengerEvent', event, member);
  }

  private announce(member: Member, conversation: Conversation, message: Message): void {
    const state = conversation.states.get(member);
    // A new message makes an archived or deleted conversation visible again.
    if (state) state.visibility = 'VISIBLE';
    this.tell(member, {
      __typename: 'MessengerMessageReceived',
      messageCorrelationId: message.sender === member ? message.correlationId : undefined,
      conversationMessage: message,
      conversation,
    });
  }
}

export function partnerOf(member: Member, { members: [one, other] }: Conversation): Member {
  return one === member ? other : one;
}

export function textContent(text: string): Content {
  return { __typename: 'ConversationTextMessageContent', formattedText: chatText(text) };
}

/**
 * Returns the message to include when this one is quoted or forwarded: its text, or a picture that may be kept.
 * Undefined if there is neither.
 */
export function innermost(message: Message): Message | undefined {
  const { content } = message;
  if (content.__typename === 'ConversationForwardedMessageContent') return content.nestedMessage;
  if (content.__typename === 'ConversationImageMessageContent') return message;
  if (content.formattedText === undefined) return undefined;
  return { ...message, content: { ...textContent(''), formattedText: content.formattedText } };
}
