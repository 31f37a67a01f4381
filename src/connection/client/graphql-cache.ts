import type { OperationVariables } from '@apollo/client';
import {
  type Cache,
  type FieldReadFunction,
  InMemoryCache,
  type Reference,
  type TypePolicies,
  type TypePolicy,
} from '@apollo/client/cache';
import generated from '../possible-types.generated.ts';
import type { AnswerExtensions } from './replay-link.ts';

const { possibleTypes } = generated;

/** Lets a query by id use a record that another query has loaded. Null is kept as an answer. */
function cachedById(typename: string): FieldReadFunction {
  return (existing, { args, toReference }) =>
    existing === undefined ? toReference({ __typename: typename, id: args?.id }) : existing;
}

const singleton: TypePolicy = { keyFields: [] };
const storedInParent: TypePolicy = { keyFields: false };
const accumulated: TypePolicy = { merge: true };
const replaced: TypePolicy = { merge: false };

/**
 * A list that is stored once, regardless of how many items were requested. The code that loads further pages has to
 * combine them.
 */
const pagedList = (...keyArgs: string[]) => ({ keyArgs: keyArgs.length > 0 && keyArgs, merge: false });

/** The types of events. A new event replaces the stored one completely. */
const eventTypes = Object.keys(possibleTypes).filter(name => name.endsWith('Event'));

/** For fields that should be kept if a later answer lacks them. */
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
    ...singleton,
    fields: {
      category: cachedById('ChannelCategory'),
      channelGroups: { merge: false },
      initialAutoCompletionChannelGroups: { merge: false },
    },
  },
  UserQuery: { ...singleton, fields: { user: cachedById('User') } },
  MessengerQuery: {
    ...singleton,
    fields: {
      conversation: { merge: false },
      conversations: pagedList('filterByState'),
      starredConversationMessages: pagedList(),
    },
  },
  SmileyboxQuery: { ...singleton, fields: { smileyDetails: cachedById('SmileyDetails') } },
  PicoraQuery: singleton,
  ContactsQuery: {
    ...singleton,
    fields: { receivedFriendRequests: { merge: false }, sentFriendRequests: { merge: false } },
  },

  // The messenger stores conversations and messages itself, so the cache only keeps the last answer to each query.
  MessengerConversation: { ...storedInParent, fields: { conversationMessages: pagedList() } },
  ConversationMessage: storedInParent,
  // Quoted and forwarded messages are copies, which don't change with the original.
  ConversationNestedMessage: storedInParent,
  MessengerNestedMessage: storedInParent,

  ProfilePicture: accumulated,
  ChannelGroupInfo: accumulated,
  // Lists are replaced, so that members who have left and old messages disappear.
  Channel: { fields: { participants: { merge: false }, recentMessages: { merge: false } } },

  // The channel stores its messages itself. In the cache, they would use more and more memory.
  ChannelMsg: storedInParent,

  ...Object.fromEntries(eventTypes.map(name => [name, replaced])),
};

class GraphQlCache extends InMemoryCache {
  /** Makes the changes again that are newer than the answer. Watchers don't notice the older state in between. */
  override write<TData, TVariables extends OperationVariables>(
    options: Cache.WriteOptions<TData, TVariables>,
  ): Reference | undefined {
    const reference = super.write(options);
    (options.extensions as AnswerExtensions | undefined)?.makeNewerChanges?.();
    return reference;
  }
}

export function createGraphQlCache(): InMemoryCache {
  return new GraphQlCache({ possibleTypes, typePolicies });
}
