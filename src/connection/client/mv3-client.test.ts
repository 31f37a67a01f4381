import { ApolloClient } from '@apollo/client';
import { ApolloLink } from '@apollo/client/link';
import { Observable } from '@apollo/client/utilities';
import { expect, test } from 'vitest';
import { hasMurvelsPlusChanged, ignore, userIsOnline } from '../operations/user-data.ts';
import { createGraphQlCache } from './graphql-cache.ts';
import { HttpStatusError } from './http-transport.ts';
import { Mv3Client } from './mv3-client.ts';

function clientThatHears(...answers: (object | Error)[]): Mv3Client {
  const link = new ApolloLink(
    () =>
      new Observable(observer => {
        for (const answer of answers) {
          if (answer instanceof Error) return observer.error(answer);
          observer.next(answer);
        }
        observer.complete();
      }),
  );
  return new Mv3Client(new ApolloClient({ link, cache: createGraphQlCache(), devtools: { enabled: false } }));
}

const payload = { __typename: 'IgnoreResponse', error: 'NOT_IGNORABLE' };
const status = new HttpStatusError(503);

test.each([
  ['an HTTP status', status, { kind: 'NetworkError', error: status }],
  ['GraphQL errors', { errors: [{ message: 'no' }] }, { kind: 'GraphQlErrors', errors: [{ message: 'no' }] }],
  ['missing data', { data: { user: { __typename: 'UserMutation' } } }, { kind: 'GraphQlErrors', errors: [] }],
  [
    'a refusal',
    { data: { user: { __typename: 'UserMutation', ignore: payload } } },
    { kind: 'DomainError', error: 'NOT_IGNORABLE' },
  ],
])('%s is returned as a specific kind of error', async (_case, answer, error) => {
  const result = await clientThatHears(answer).mutateWithResultPromise(ignore, { id: '1' });
  expect(result.unwrapError()).toEqual(error);
});

test('ignores an event without data and continues with the next one', () => {
  const record = {
    __typename: 'User',
    id: '1',
    hasMurvelsPlus: true,
    murvelsPlusActiveUntil: null,
    murvelsPlusBonusDaysActiveUntil: null,
  };
  const heard: unknown[] = [];
  clientThatHears({ data: {} }, { data: { hasMurvelsPlusChanged: record } }).subscribeToPrimaryData(
    hasMurvelsPlusChanged,
    {},
    { next: user => heard.push(user), error: () => heard.push('error') },
  );
  expect(heard).toEqual(['error', record]);
});

test("a query that the cache can't answer completely returns an error without details", async () => {
  const result = await clientThatHears(status).queryWithResultPromise(userIsOnline, { id: '1' }, 'cache-only');
  expect(result.unwrapError()).toEqual({ kind: 'GraphQlErrors', errors: [] });
});
