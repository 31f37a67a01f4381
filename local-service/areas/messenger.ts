/*
 * Answers the messenger's queries and mutations for the viewer. Mutations that name a conversation
 * mostly pass through inConversation, which checks that the viewer takes part, while those that
 * name a message look it up with findMessage. Whatever is sent ends in the send method of the
 * conversations, and its error becomes part of the answer instead of being thrown. The type
 * resolvers at the end receive the stored conversations and messages and work out each field from
 * the viewer's side, as read state, visibility and stars differ between the two members.
 */
import type { MessengerConversationState } from '#connection/schema.generated.ts';
import { chatText } from '../community/chat-text.ts';
import { plain, richText } from '../community/formatted-text.ts';
import type { Member } from '../community/member.ts';
import type { RequestContext, Resolver, Resolvers } from '../server/executable-schema.ts';
import { type Content, type Conversation, innermost, type Message, partnerOf } from './conversations.ts';
import { smileyOfCode } from './smileybox.ts';

/** Returns the first items of a list and whether there are more. */
function page<Item>(items: readonly Item[], limit = 20): { items: Item[]; hasMore: boolean } {
  // With 25 items and a limit of 20, the page has 20 items and hasMore is true. With exactly 20
  // items it is false.
  return { items: items.slice(0, limit), hasMore: items.length > limit };
}

/**
 * Without a cursor everything passes. With one, the message must be strictly older, and a missing
 * message fails because its timestamp becomes NaN. Timestamps are strings, hence the conversion to
 * numbers.
 */
const isBefore = (before: string | null | undefined) => (message: Message | undefined) =>
  !before || Number(message?.timestamp) < Number(before);

const notFound = { error: 'NOT_FOUND' };

/**
 * Returns a resolver that changes a conversation of the viewer. Returns `refusal` if the viewer doesn't take part in
 * it.
 */
const inConversation =
  <Args>(
    act: (conversation: Conversation, context: RequestContext, args: Args) => unknown,
    refusal: object = notFound,
  ): Resolver =>
  (_, args: Args & { id?: string; conversationId?: string }, context) => {
    // Some mutations call the argument id and others conversationId; id wins if both are given. As
    // the lookup also checks membership, act can rely on the viewer being one of the two members.
    const conversation = context.community.conversations.get(args.id ?? args.conversationId ?? '', context.viewer);
    return conversation ? act(conversation, context, args) : refusal;
  };
const invalidUser = { error: { type: 'INVALID_USER' } };

const setVisibility = (visibility: 'ARCHIVED' | 'DELETED' | 'VISIBLE') =>
  inConversation((conversation, { community, viewer }) => {
    // Only the viewer's own state changes. The messages stay, and a new message makes the
    // conversation visible for them again.
    community.conversations.setVisibility(viewer, conversation, visibility);
    return { conversation };
  });

/**
 * A smiley is sent as the text that represents it, so it passes the same contact checks and
 * duplicate detection as typed text.
 */
const sendSmiley = inConversation<{ smileyId: string; messageCorrelationId: string }>((conversation, context, args) => {
  const { smileybox, conversations } = context.community;
  const smiley = smileybox.get(args.smileyId);
  if (!smiley) return { error: { type: 'INVALID_REACTION_SMILEY' } };
  return {
    error: conversations.sendText(context.viewer, conversation, smiley.textRepresentation, args.messageCorrelationId),
  };
}, invalidUser);

const setStar =
  (isStarred: boolean): Resolver =>
  (_, { messageId }: { messageId: string }, { community: { conversations }, viewer }) => {
    // The search covers only conversations of the viewer, so a message between other members
    // counts as not found.
    const found = conversations.findMessage(messageId, viewer);
    if (!found) return notFound;
    if (isStarred) found.message.starredBy.add(viewer);
    else found.message.starredBy.delete(viewer);
    // Only the viewer is told, since the partner doesn't share the star.
    conversations.tell(viewer, { __typename: 'MessengerMessageStarredStateChanged', starredMessage: found });
    return { error: null };
  };

const signalTyping = (event: object) =>
  inConversation((conversation, { community, viewer }) => {
    // The event goes to the partner and names the viewer as the one typing. Nothing is stored.
    community.conversations.tell(partnerOf(viewer, conversation), { ...event, user: viewer, conversation });
    return { error: null };
  });

/**
 * Builds the type names from the prefix: NicknameChangeReaction gives NicknameChangeReactionSmiley
 * and NicknameChangeReactionText. Smileys come before texts.
 */
const suggestions = (type: string, codes: readonly string[], texts: readonly string[]): Resolver => {
  return () => [
    ...codes.map(code => ({ __typename: `${type}Smiley`, smiley: smileyOfCode.get(code) })),
    ...texts.map(text => ({ __typename: `${type}Text`, text, formattedText: richText(plain(text)) })),
  ];
};

export const messengerResolvers: Resolvers = {
  MessengerQuery: {
    conversations(
      _,
      args: { limit?: number; before?: string; filterByState?: MessengerConversationState },
      { community: { conversations }, viewer },
    ) {
      // The cursor is compared with the latest message the viewer can see. The list is sorted by
      // the same value, so consecutive pages fit together.
      const list = conversations
        .list(viewer, args.filterByState)
        .filter(conversation => isBefore(args.before)(conversations.visibleTo(viewer, conversation).at(-1)));
      const { items, hasMore } = page(list, args.limit);
      return { conversations: items, hasMore };
    },
    starredConversationMessages(_, args: { limit: number; before?: string }, { community: { conversations }, viewer }) {
      // Archived conversations are included here, but starred messages of a deleted one are left
      // out until it is visible again.
      const starred = conversations
        .list(viewer)
        .flatMap(conversation => conversation.messages.map(message => ({ conversation, message })))
        .filter(({ message }) => message.starredBy.has(viewer) && isBefore(args.before)(message));
      // Sorting has to come before paging: the messages arrive grouped by conversation, and the
      // page must hold the newest of them all.
      const { items, hasMore } = page(
        starred.sort((one, other) => Number(other.message.timestamp) - Number(one.message.timestamp)),
        args.limit,
      );
      return { messages: items, hasMore };
    },
    conversation: (_, { id }: { id: string }, { community, viewer }) => community.conversations.get(id, viewer),
    conversationWithParticipants(_, args: { otherParticipantIds: string[] }, { community, viewer }) {
      // A conversation has exactly two members, so only the first id counts. An unknown member or
      // the viewer's own id gives null.
      const other = community.members.get(args.otherParticipantIds[0]);
      return other && other !== viewer ? community.conversations.between(viewer, other) : null;
    },
    conversationStarterSuggestions: suggestions(
      'ConversationStarterSuggestion',
      [':winke:', ':lächeln:', ':kaffee:'],
      ['Hey, wie geht’s dir?', 'Dein Profil gefällt mir!'],
    ),
    nicknameChangeReactions: suggestions(
      'NicknameChangeReaction',
      [':party:', ':staun:', ':herz:'],
      ['Schöner Name!', 'Steht dir gut!'],
    ),
  },
  MessengerMutation: {
    archiveConversation: setVisibility('ARCHIVED'),
    deleteConversation: setVisibility('DELETED'),
    restoreConversation: setVisibility('VISIBLE'),
    sendMessage: inConversation<{ text: string; messageCorrelationId: string }>(
      (conversation, { community, viewer }, args) => ({
        error: community.conversations.sendText(viewer, conversation, args.text, args.messageCorrelationId),
      }),
      invalidUser,
    ),
    quoteMessage(_, args: { messageId: string; text: string; messageCorrelationId: string }, { community, viewer }) {
      const found = community.conversations.findMessage(args.messageId, viewer);
      // Quoting a quote keeps only its text, and quoting a forwarded message takes the message
      // inside it, so quotes don't nest deeper and deeper. A snap has neither text nor a lasting
      // picture and is refused below.
      const nestedMessage = found && innermost(found.message);
      if (!nestedMessage) return { error: { type: 'INVALID_MESSAGE' } };
      const formattedText = chatText(args.text);
      const content: Content = { __typename: 'ConversationQuotedMessageContent', formattedText, nestedMessage };
      return { error: community.conversations.send(viewer, found.conversation, content, args.messageCorrelationId) };
    },
    forwardMessage(
      _,
      args: { messageId: string; recipients: string[]; messageCorrelationId: string },
      { community, viewer },
    ) {
      const { conversations, members } = community;
      const found = conversations.findMessage(args.messageId, viewer);
      const nestedMessage = found && innermost(found.message);
      if (!nestedMessage) return { error: { type: 'INVALID_MESSAGE' } };
      const content: Content = { __typename: 'ConversationForwardedMessageContent', nestedMessage };
      // Each recipient is handled separately, so a refusal for one doesn't stop the others.
      // Duplicates are detected within a conversation, so one correlation id can serve all
      // recipients. If an id is listed twice, the second send finds the first message and only
      // announces it again.
      const results = args.recipients.map(id => {
        const recipient = members.get(id);
        const error = recipient
          ? conversations.send(viewer, conversations.between(viewer, recipient), content, args.messageCorrelationId)
          : { type: 'INVALID_USER' };
        return { messageError: error };
      });
      return { error: null, recipientCount: results.length, results };
    },
    starMessage: setStar(true),
    unstarMessage: setStar(false),
    notifyTyping: signalTyping({ __typename: 'MessengerUserTypingStarted', willReceiveStopEvent: true }),
    notifyStopTyping: signalTyping({ __typename: 'MessengerUserTypingStopped' }),
    /** The message is created when the picture has been uploaded. */
    createImageUploadUrl: inConversation<{ expirationTimeInSeconds?: number }>(
      (conversation, context, args) => {
        const { community, origin, viewer } = context;
        const partner = partnerOf(viewer, conversation);
        // Checked before the upload so that the client learns of a refusal early. The send method
        // checks again once the picture is there.
        if (community.conversations.findSendError(viewer, partner)) return { error: 'BLOCKED' };
        // Pictures need at least one message from the partner. An empty conversation is refused
        // too, because every is true for an empty list.
        if (conversation.messages.every(({ sender }) => sender !== partner))
          return { error: 'BLOCKED_PING_PONG_DEPTH' };
        const path = community.uploads.open(picture => {
          // A missing duration or 0 makes an ordinary picture, any other number a snap. The stored
          // photo and the message content depend on the same value, so they agree.
          const duration = args.expirationTimeInSeconds;
          const pictureId = community.photos.add({ ...picture, isSnap: Boolean(duration) });
          const content: Content = duration
            ? {
                __typename: 'ConversationSnapMessageContent',
                pictureId,
                duration,
                decryptionKey: community.tokens.snapKeyFor(pictureId),
              }
            : { __typename: 'ConversationImageMessageContent', pictureId };
          // No correlation id is passed, so each finished upload adds its own message.
          community.conversations.send(viewer, conversation, content);
        });
        return { url: origin + path };
      },
      { error: 'BLOCKED' },
    ),
    /** The picture may also be part of a quoted or forwarded message. */
    viewedSensitiveContent(_, args: { conversationMessageId: string }, { community, viewer }) {
      // A quoted or forwarded picture is the original message object, so revealing it there also
      // reveals it in its own conversation. An unknown message id changes nothing.
      const message = community.conversations.findMessage(args.conversationMessageId, viewer)?.message;
      for (const shown of [message, message?.content.nestedMessage]) shown?.revealedTo.add(viewer);
      return {};
    },
    sendConversationStarterSmiley: sendSmiley,
    sendNicknameChangeReactionSmiley: sendSmiley,
    sendSmileyReaction(source, args: { messageId: string }, context) {
      // The client names only a message, but sendSmiley needs a conversation id. If the message
      // isn't found, the id stays undefined and the answer is the INVALID_USER refusal.
      const found = context.community.conversations.findMessage(args.messageId, context.viewer);
      return sendSmiley(source, { ...args, id: found?.conversation.id }, context);
    },
    readConversations(_, { ids }: { ids: string[] }, { community: { conversations }, viewer }) {
      // Ids of conversations that the viewer doesn't take part in are dropped silently, as flatMap
      // removes the empty arrays.
      const read = ids.flatMap(id => conversations.get(id, viewer) ?? []);
      for (const conversation of read) conversations.setRead(viewer, conversation, true);
      return { conversation: read };
    },
    markConversationUnread: inConversation((conversation, { community, viewer }) => {
      // Sets only the mark and leaves the last read message alone, so a conversation can be marked
      // as unread with a count of 0.
      community.conversations.setRead(viewer, conversation, false);
      return { conversation };
    }),
  },
  MessengerConversation: {
    visibility: ({ states }: Conversation, _args, { viewer }) => states.get(viewer)?.visibility,
    otherParticipants: (conversation: Conversation, _args, { viewer }) => [partnerOf(viewer, conversation)],
    // The conversation itself serves as source for the ConversationReadState resolvers below,
    // which pick out the viewer's state.
    readState: (conversation: Conversation) => conversation,
    latestConversationMessage: (conversation: Conversation, _args, { community, viewer }) =>
      community.conversations.visibleTo(viewer, conversation).at(-1),
    conversationMessages(conversation: Conversation, args: { limit?: number; beforeMessageId?: string }, context) {
      const { limit, beforeMessageId } = args;
      const messages = context.community.conversations
        .visibleTo(context.viewer, conversation)
        .filter(({ id }) => !beforeMessageId || Number(id) < Number(beforeMessageId));
      // Pages run from the newest message backwards, but each page is returned oldest first. With
      // ids 1 to 60 and a limit of 50, the first page holds 11 to 60 with hasMore true; asking for
      // messages before 11 then gives 1 to 10. Reversing in place is harmless because the filters
      // above have created a new array.
      const { items, hasMore } = page(messages.reverse(), limit ?? 50);
      return { messages: items.reverse(), hasMore };
    },
  },
  ConversationReadState: {
    markedAsUnread: ({ states }: Conversation, _args, { viewer }) => states.get(viewer)?.markedAsUnread,
    unreadMessageCount: (conversation: Conversation, _args, { community, viewer }) =>
      community.conversations.unreadCount(viewer, conversation),
    // Undefined as long as the viewer hasn't read anything.
    lastReadConversationMessage: ({ messages, states }: Conversation, _args, { viewer }) =>
      messages.find(({ id }) => id === states.get(viewer)?.lastReadId),
  },
  // The resolvers of the contents need the whole message, for example its sender.
  ConversationMessage: { content: asContent },
  ConversationNestedMessage: { content: asContent },
  User: {
    // Asking for the id creates the conversation if needed. It stays out of the lists until it
    // contains a message.
    conversationId: (member: Member, _args, { community, viewer }) =>
      member === viewer ? null : community.conversations.between(viewer, member).id,
    isAllowedByContactFilter: (member: Member, _args, { community, viewer }) =>
      member === viewer || !community.conversations.filterReason(viewer, member),
    // Reads the viewer's side of the relation, the one that allowImages and blockImages write:
    // whether the viewer accepts pictures from this member.
    canSendImages: (member: Member, _args, { community, viewer }) =>
      community.relations.of(viewer, member).acceptsImages,
  },
  UserMutation: {
    allowImages: acceptImages(true),
    blockImages: acceptImages(false),
  },
};

/**
 * Flattens the message into its content and adds what depends on the viewer. It offers the picture
 * in several shapes, such as photoUrl, image and snap, so that different content types can each
 * read their own.
 */
function asContent(message: Message, _args: unknown, { community, origin, viewer }: RequestContext) {
  const { content, sender, starredBy, revealedTo } = message;
  // Content without a classification counts as none and is shown directly. A classified picture is
  // held back only if the viewer didn't send it, hasn't revealed it and has the warning turned on.
  const { classification = 'none' } = content;
  const { warnOnSensitiveContent } = community.settings.notifications.of(viewer).sensitiveContentSettings;
  const url = `${origin}/photos/${content.pictureId ?? content.albumPhotoId}`;
  return {
    ...content,
    starred: starredBy.has(viewer),
    photoUrl: url,
    image: { url },
    snap: { ...content, url: `${url}?snap`, photoId: content.pictureId },
    imageAccepted: classification === 'none' || sender === viewer || revealedTo.has(viewer) || !warnOnSensitiveContent,
    sensitiveContentClassification: classification,
  };
}

/**
 * This has to stay a function declaration: it is called while messengerResolvers is being built
 * further up, where a const would not be initialised yet.
 */
function acceptImages(acceptsImages: boolean): Resolver {
  return (_, { userId }: { userId: string }, { community: { members, pushes, relations }, viewer }) => {
    const other = members.get(userId);
    if (!other) return notFound;
    relations.of(viewer, other).acceptsImages = acceptsImages;
    // The event goes to the viewer, whose own setting has changed, and carries the other member.
    pushes.send('canSendImagesChanged', other, viewer);
    return { error: null };
  };
}
