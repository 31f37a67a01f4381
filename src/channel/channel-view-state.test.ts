/*
 * Checks how the state of the nick list survives channel changes, opening by menu and saving.
 */
import { expect, test } from 'vitest';
import { ChannelViewState } from './channel-view-state.ts';

test('the nick list only stays open in its own channel, also after a reload', () => {
  const open = ChannelViewState.fromPersistedViewState({ pathItems: ['abc'], state: true });
  expect(open.setChannel('abc').isNickListOpen).toBe(true);
  expect(open.setChannel('def')).toEqual(new ChannelViewState('def', false));
  expect(open.onOpenByMenu().isNickListOpen).toBe(false);
  // Compares by content, since restoring creates a new object.
  expect(ChannelViewState.fromPersistedViewState(open.persist())).toEqual(open);
});
