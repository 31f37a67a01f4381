import { type FieldReadFunction, InMemoryCache, type TypePolicies, type TypePolicy } from '@apollo/client/cache';
import generated from '../possible-types.generated.ts';

const { possibleTypes } = generated;

/** Answers a query for an id with the record that another query has fetched. A stored null stays null. */
function cachedById(typename: string): FieldReadFunction {
  return (existing, { args, toReference }) =>
    existing === undefined ? toReference({ __typename: typename, id: args?.id }) : existing;
}

const only: TypePolicy = { keyFields: [] };
const withinItsOwner: TypePolicy = { keyFields: false };
const accumulated: TypePolicy = { merge: true };
const replaced: TypePolicy = { merge: false };

/** One list, however much of it a query has asked for; pages are joined by those who load them. */
const pagedList = (...keyArgs: string[]) => ({ keyArgs: keyArgs.length > 0 && keyArgs, merge: false });

/** The types of events. A new event replaces the stored one as a whole. */
const eventTypes = Object.keys(possibleTypes).filter(name => name.endsWith('Event'));

/** One answer without such a part, as a broken one may be, must not take it away from all others. */
const lasting = { merge: (existing: unknown, incoming: unknown) => incoming ?? existing };

const typePolicies: TypePolicies = {
  Query: {
    fields: {
      channel: lasting,
      contacts: lasting,
      messenger: lasting,
      picora: lasting,
      smileybox: lasting,
      user: lasting,
    },
  },
  ChannelQuery: {
    ...only,
    fields: {
      category: cachedById('ChannelCategory'),
      channelGroups: { merge: false },
      initialAutoCompletionChannelGroups: { merge: false },
    },
  },
  UserQuery: { ...only, fields: { user: cachedById('User') } },
  MessengerQuery: {
    ...only,
    fields: {
      conversation: { merge: false },
      conversations: pagedList('filterByState'),
      starredConversationMessages: pagedList(),
    },
  },
  SmileyboxQuery: { ...only, fields: { smileyDetails: cachedById('SmileyDetails') } },
  PicoraQuery: only,
  ContactsQuery: {
    ...only,
    fields: { receivedFriendRequests: { merge: false }, sentFriendRequests: { merge: false } },
  },

  // The messenger keeps conversations and their messages itself. Here only the last answer to each question stays.
  MessengerConversation: { ...withinItsOwner, fields: { conversationMessages: pagedList() } },
  ConversationMessage: withinItsOwner,
  // Quoted and forwarded messages are copies: the original may change without them.
  ConversationNestedMessage: withinItsOwner,
  MessengerNestedMessage: withinItsOwner,

  ProfilePicture: accumulated,
  ChannelGroupInfo: accumulated,
  // Who left and what was said before are no part of the next answer.
  Channel: { fields: { participants: { merge: false }, recentMessages: { merge: false } } },

  // The channel keeps its own messages. As records they would fill the cache for as long as the member stays.
  ChannelMsg: withinItsOwner,

  ...Object.fromEntries(eventTypes.map(name => [name, replaced])),
};

export function createGraphQlCache(): InMemoryCache {
  return new InMemoryCache({ possibleTypes, typePolicies });
}
