import { expect, test } from 'vitest';
import { MessengerRouteViewState } from './messenger-route-view-state.ts';

test('the address contains the open conversation, and opening another one replaces it', () => {
  const pasted = new MessengerRouteViewState([], ['c42']);
  expect(pasted.getPathItems()).toEqual(['c42']);

  const open = pasted
    .withPath('overview')
    .withStack([
      pasted.createRoute({ path: 'overview' }),
      ...pasted.getStackFromPathItems(),
      pasted.createRoute({ path: 'settings' }),
    ]);
  const { key } = open.topConversationRoute()!;
  const next = open.withConversation({ conversationId: 'c7' });
  expect(next.stack.map(route => route.path)).toEqual(['overview', 'settings', 'conversation']);
  expect(next.topConversationRoute()).toEqual({ path: 'conversation', params: { conversationId: 'c7' }, key });
  expect(next.getPathItems()).toEqual(['c7']);
  expect(next.root().getPathItems()).toEqual([]);
});
