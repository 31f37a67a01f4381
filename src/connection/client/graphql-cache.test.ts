import { gql, type InMemoryCache } from '@apollo/client';
import { beforeEach, expect, test } from 'vitest';
import { createGraphQlCache } from './graphql-cache.ts';

let cache: InMemoryCache;
beforeEach(() => {
  cache = createGraphQlCache();
});

const user = { __typename: 'UserQuery' };
const messenger = { __typename: 'MessengerQuery' };

test('finds cached members by id, and keeps null as an answer', () => {
  const byId = gql`query ($id: ID!) { user { user(id: $id) { id nick } } }`;
  const anna = { __typename: 'User', id: '1', nick: 'Anna' };
  cache.writeQuery({
    query: gql`{ user { currentUser { id nick } } }`,
    data: { user: { ...user, currentUser: anna } },
  });
  cache.writeQuery({ query: byId, variables: { id: '2' }, data: { user: { ...user, user: null } } });

  const read = (id: string) => cache.readQuery<{ user: { user: unknown } }>({ query: byId, variables: { id } });
  expect(read('1')?.user.user).toEqual(anna);
  expect(read('2')?.user.user).toBeNull();
  expect(read('3')).toBeNull();
});

test("an answer without one of its parts doesn't remove that part from others", () => {
  const query = gql`{ user { currentUser { id } } }`;
  const data = { user: { ...user, currentUser: { __typename: 'User', id: '1' } } };
  cache.writeQuery({ query, data });
  cache.writeQuery({ query: gql`{ user { ipDetectionUrl } }`, data: { user: null } });
  expect(cache.readQuery({ query })).toEqual(data);
});

test("a list of conversations doesn't depend on the requested amount, but on the state", () => {
  const query = gql`query ($limit: Int, $state: MessengerConversationState) {
    messenger { conversations(limit: $limit, filterByState: $state) { hasMore } }
  }`;
  const data = { messenger: { ...messenger, conversations: { __typename: 'MessengerConversations', hasMore: true } } };
  cache.writeQuery({ query, variables: { limit: 20, state: 'ALL' }, data });
  expect(cache.readQuery({ query, variables: { limit: 10_000, state: 'ALL' } })).toEqual(data);
  expect(cache.readQuery({ query, variables: { limit: 20, state: 'UNREAD' } })).toBeNull();
});

test('messages are only stored with the query that loaded them, their senders as separate records', () => {
  const event = gql`{ channelEvent { ... on ChannelMessageReceived { msg { ... on ChannelMsgPublic { id } } } } }`;
  const msg = { __typename: 'ChannelMsgPublic', id: '7' };
  cache.write({
    dataId: 'ROOT_SUBSCRIPTION',
    query: event,
    result: { channelEvent: { __typename: 'ChannelMessageReceived', msg } },
  });

  const query = gql`query ($id: ID!) {
    messenger { conversation(id: $id) { id conversationMessages { messages { id sender { id } } } } }
  }`;
  const answer = (id: string, messageId: string) => {
    const sender = { __typename: 'User', id: '1' };
    const messages = [{ __typename: 'ConversationMessage', id: messageId, sender }];
    const conversationMessages = { __typename: 'ConversationMessages', messages };
    return {
      messenger: { ...messenger, conversation: { __typename: 'MessengerConversation', id, conversationMessages } },
    };
  };
  for (const messageId of ['8', '9']) cache.writeQuery({ query, variables: { id: 'c' }, data: answer('c', messageId) });

  expect(Object.keys(cache.extract()).sort()).toEqual([
    'MessengerQuery:{}',
    'ROOT_QUERY',
    'ROOT_SUBSCRIPTION',
    'User:1',
  ]);
  expect(cache.readQuery({ query, variables: { id: 'c' } })).toEqual(answer('c', '9'));
});
