/*
 * Checks how saved view states of various shapes load, including a name that no sub-view has, and
 * that saving and loading gives equal params again.
 */
import { expect, test } from 'vitest';
import { ProfileSubView, ProfileViewParams } from './profile-view-params.ts';

/**
 * Can be called without its class, as the static method doesn't use "this".
 */
const load = ProfileViewParams.fromPersistedViewState;

test.each([
  [{ pathItems: [] }, undefined, ProfileSubView.edit],
  [{ pathItems: ['7'] }, '7', undefined],
  [{ pathItems: ['7'], state: 'edit' }, '7', ProfileSubView.edit],
  [{ pathItems: ['7'], state: { subview: 'edit' } }, '7', ProfileSubView.edit],
  [{ pathItems: ['7'], state: { subview: 'toString' } }, '7', undefined],
])('%j shows the profile of %s, sub-view %s', (persisted, userId, shownSubView) => {
  expect(load(persisted)).toMatchObject({ userId, shownSubView });
});

test('a reload restores the same profile', () => {
  const params = new ProfileViewParams().showProfile('7', { initialTab: 'photos', showNickSwitchIcon: true });
  // Cloning shows that the persisted state is plain data, since structuredClone throws on
  // functions.
  expect(load(structuredClone(params.persist()))).toEqual(params);
  const editor = params.editProfile();
  expect(load(structuredClone(editor.persist()))).toEqual(editor);
});
