import { gql, type InMemoryCache } from '@apollo/client';
import { beforeEach, expect, test } from 'vitest';
import { createGraphQlCache } from './graphql-cache.ts';

let cache: InMemoryCache;
beforeEach(() => {
  cache = createGraphQlCache();
});

const user = { __typename: 'UserQuery' };
const messenger = { __typename: 'MessengerQuery' };

test('whoever is cached is found by id, and an answered nobody stays one', () => {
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

test('a list of conversations is the same however much of it is asked for, and another one for each state', () => {
  const query = gql`query ($limit: Int, $state: MessengerConversationState) {
    messenger { conversations(limit: $limit, filterByState: $state) { hasMore } }
  }`;
  const data = { messenger: { ...messenger, conversations: { __typename: 'MessengerConversations', hasMore: true } } };
  cache.writeQuery({ query, variables: { limit: 20, state: 'ALL' }, data });
  expect(cache.readQuery({ query, variables: { limit: 10_000, state: 'ALL' } })).toEqual(data);
  expect(cache.readQuery({ query, variables: { limit: 20, state: 'UNREAD' } })).toBeNull();
});

test('a change of a message leaves what it does not tell', () => {
  const message = gql`fragment M on ConversationMessage {
    content { ... on ConversationSnapMessageContent { imageAccepted } }
  }`;
  const content = { __typename: 'ConversationSnapMessageContent', imageAccepted: true };
  const id = cache.identify({ __typename: 'ConversationMessage', id: '1' });
  cache.writeFragment({ id, fragment: message, data: { __typename: 'ConversationMessage', content } });
  cache.writeFragment({
    id,
    fragment: gql`fragment C on ConversationMessage { content { __typename } }`,
    data: { __typename: 'ConversationMessage', content: { __typename: content.__typename } },
  });
  expect(cache.readFragment({ id, fragment: message })).toMatchObject({ content });
});

test('messages of channels and quoted ones live only in what brought them', () => {
  const event = gql`{ channelEvent { ... on ChannelMessageReceived { msg { ... on ChannelMsgPublic { id } } } } }`;
  const msg = { __typename: 'ChannelMsgPublic', id: '7' };
  cache.write({
    dataId: 'ROOT_SUBSCRIPTION',
    query: event,
    result: { channelEvent: { __typename: 'ChannelMessageReceived', msg } },
  });

  const quote = gql`fragment Q on ConversationMessage {
    content { ... on ConversationQuotedMessageContent { nestedMessage { id timestamp } } }
  }`;
  const quoting = (id: string, timestamp: string) => ({
    __typename: 'ConversationMessage',
    id,
    content: {
      __typename: 'ConversationQuotedMessageContent',
      nestedMessage: { __typename: 'ConversationNestedMessage', id: '9', timestamp },
    },
  });
  for (const data of [quoting('1', 'then'), quoting('2', 'now')]) {
    cache.writeFragment({ id: cache.identify(data), fragment: quote, data });
  }

  expect(Object.keys(cache.extract()).sort()).toEqual([
    'ConversationMessage:1',
    'ConversationMessage:2',
    'ROOT_SUBSCRIPTION',
    '__META',
  ]);
  expect(cache.readFragment({ id: 'ConversationMessage:1', fragment: quote })).toMatchObject({
    content: { nestedMessage: { timestamp: 'then' } },
  });
});
