/*
 * Checks what happens to changed profile fields when the editor is closed, reopened or sent to the
 * background, using a scripted connection instead of the service. Each test opens an editor
 * through openEditor, and most then script the answers, type values and leave, before they compare
 * the calls sent with the messages shown. The stored values in entries are the baseline that
 * decides whether a field counts as changed. Answers have to be scripted before the action that
 * triggers the save.
 */
import { expect, test, vi } from 'vitest';
import { editAlbumTitle } from '#connection/operations/albums.ts';
import {
  editCountryEntry,
  editDateEntry,
  editFreeTextEntry,
  editStringListEntry,
} from '#connection/operations/profile.ts';
import { $AuthService } from '#connection/service-ids.ts';
import { $I18n } from '#core/service-ids.ts';
import { startTestClient } from '#testing/test-client.ts';
import { $SnackbarService } from '#ui/service-ids.ts';
import { formatProfileDate } from '../entries/profile-date.ts';
import type { EntryOf, ProfileEditEntry } from '../entries/profile-edit-entry.ts';
import { ProfileEditor } from './profile-editor.ts';
import { UnsavedProfileService } from './unsaved-profile-service.ts';

// Replaces the tracking of edit events with a function that does nothing, so that typing in a test
// reports nothing. Vitest hoists this call above the imports, so the editor is loaded with the
// replacement.
vi.mock('../entries/profile-edit-event.ts', () => ({ profileEditEvent: { track: () => {} } }));

/**
 * The limit of 10 characters is what makes a text invalid here: "Anna mit langem Namen" has 21
 * characters and is held back, while "99999" passes and reaches the service.
 */
const text = (field: ProfileEditEntry['field'], freeTextValue: string): EntryOf<'ProfileEditEntryFreeText'> => ({
  __typename: 'ProfileEditEntryFreeText',
  field,
  freeTextValue,
  freeTextPattern: null,
  freeTextMinLength: null,
  freeTextMaxLength: 10,
  freeTextMultiLineAllowed: false,
});
/**
 * Milliseconds as a string. The day shown depends on the time zone of the device, so the tests
 * compare with formatProfileDate(birthday) instead of a fixed text.
 */
const birthday = '862531200000';
const entries: readonly ProfileEditEntry[] = [
  text('NAME', 'Anna'),
  text('ZIP_CODE', '04109'),
  { __typename: 'ProfileEditEntryStringList', field: 'HOBBIES', stringListValue: ['Backen'] },
  { __typename: 'ProfileEditEntryCountry', field: 'COUNTRY_ENUM', countryValue: 'GERMANY' },
  {
    __typename: 'ProfileEditEntryDate',
    field: 'DATE_OF_BIRTH',
    dateValue: birthday,
    dateMinValue: null,
    dateMaxValue: null,
  },
];

/**
 * Opens an editor on the stored entries. openAgain builds another one with the same
 * UnsavedProfileService, which is how a second editor finds what the first couldn't save.
 */
function openEditor() {
  const client = startTestClient();
  const { container, connection, phone } = client;
  const unsaved = new UnsavedProfileService();
  const open = () =>
    new ProfileEditor(
      { entries, onSaved: async () => {} },
      connection.service,
      container.getService($SnackbarService),
      container.getService($I18n),
      container.getService($AuthService),
      phone.shell,
      unsaved,
    );
  const editor = open();
  // Texts may be functions that format on demand, so they are called here. A missing subtext joins
  // as nothing but leaves a trailing space, which stringContaining tolerates.
  const messages = () =>
    client.snackbars.map(({ text, subtext }) =>
      [text, subtext].map(part => (typeof part === 'function' ? part() : part)).join(' '),
    );
  // Disposing starts the save without handing back its promise, so pass(0) lets the pending steps
  // run before the test goes on.
  const leave = async (left = editor) => {
    left.dispose();
    await client.pass(0);
  };
  return { ...client, unsaved, editor, details: editor.detailsEditor, messages, leave, openAgain: open };
}

test('closing the editor saves valid changes and names invalid ones', async () => {
  const { connection, editor, details, messages, leave } = openEditor();
  // Answers each free text call with a refusal. Only the zip code gets that far, because the name
  // is too long to be sent.
  connection.answer(editFreeTextEntry, { error: 'INVALID', details: 'ZipNotFound' });
  details.valueChanged('NAME', 'Anna mit langem Namen');
  details.valueChanged('ZIP_CODE', '99999');
  details.valueChanged('HOBBIES', 'Backen, Wandern');
  details.valueChanged('DATE_OF_BIRTH', '');
  editor.albumsEditor.changeTitle('7', 'Berge');
  await leave();

  expect(connection.callsOf(editFreeTextEntry)).toEqual([{ field: 'ZIP_CODE', value: '99999' }]);
  expect(connection.callsOf(editStringListEntry)).toEqual([{ field: 'HOBBIES', value: ['Backen', 'Wandern'] }]);
  expect(connection.callsOf(editDateEntry)).toEqual([]);
  expect(connection.callsOf(editAlbumTitle)).toEqual([{ id: '7', title: 'Berge' }]);
  // Sorted because the order in which the messages appear isn't under test. A refused field and
  // invalid ones don't keep the hobbies and the album title from being sent.
  expect(messages().sort()).toEqual([
    expect.stringContaining('Das Feld Geburtsdatum hat einen ungültigen Wert.'),
    expect.stringContaining('Das Feld Name hat einen ungültigen Wert.'),
    expect.stringContaining('Dein Profil konnte nicht gespeichert werden.'),
    expect.stringContaining('Das Feld Postleitzahl konnte nicht gespeichert werden. Die Postleitzahl wurde nicht'),
  ]);
});

test('unsaved changes are restored, and only sent again if the service hasn’t rejected them', async () => {
  const { connection, editor, details, leave, messages, openAgain } = openEditor();
  // A failed call means that the value didn't reach the service, unlike the refusal scripted for
  // the zip code. The first kind is sent again by the next editor, the second isn't.
  connection.fail(editStringListEntry);
  connection.fail(editAlbumTitle);
  connection.answer(editFreeTextEntry, { error: 'INVALID', details: 'ZipNotFound' });
  details.valueChanged('NAME', 'Anna mit langem Namen');
  details.valueChanged('ZIP_CODE', '99999');
  details.valueChanged('HOBBIES', 'Wandern');
  details.valueChanged('DATE_OF_BIRTH', '');
  editor.albumsEditor.changeTitle('7', 'Berge');
  await leave();

  const next = openAgain();
  const shown = ['NAME', 'ZIP_CODE', 'HOBBIES', 'DATE_OF_BIRTH'] as const;
  // Only the hobbies count as changed, so only they are due to be sent again. The name and the zip
  // code come back with their error, and the emptied date falls back to the stored birthday.
  expect(shown.map(field => next.detailsEditor.entriesByField.get(field))).toMatchObject([
    { value: 'Anna mit langem Namen', changed: false, validity: { errorText: 'Der Text ist zu lang' } },
    { value: '99999', changed: false, validity: { errorText: 'Die Postleitzahl wurde nicht gefunden.' } },
    { value: 'Wandern', changed: true, validity: { type: 'valid' } },
    { value: formatProfileDate(birthday), changed: false },
  ]);
  connection.answer(editStringListEntry, { error: null });
  connection.answer(editAlbumTitle, { __typename: 'ChangeAlbumTitleSuccess', title: 'Berge' });
  const before = messages().length;
  await leave(next);
  // Still the one call from the first editor: neither the refused zip code nor the overlong name
  // was repeated. The album title has two calls, the failed one and its repetition.
  expect(connection.callsOf(editFreeTextEntry)).toHaveLength(1);
  expect(connection.callsOf(editAlbumTitle)).toHaveLength(2);
  expect(messages().slice(before)).toEqual([expect.stringContaining('Änderungen gespeichert')]);
});

test('a new country clears the zip code, which is sent after the country was saved', async () => {
  const { connection, details, pass, leave } = openEditor();
  // Holds the answer to the country call open until the test releases it, so that the state in
  // between can be checked.
  let confirmCountry = () => {};
  connection.answer(
    editCountryEntry,
    () =>
      new Promise(resolve => {
        confirmCountry = () => resolve({ error: null });
      }),
  );
  details.valueChanged('COUNTRY_ENUM', 'AUSTRIA');
  // Not awaited yet, because the country is still unanswered and the test first has to see that no
  // zip code was sent.
  const left = leave();
  await pass(0);
  expect(connection.callsOf(editFreeTextEntry)).toEqual([]);
  confirmCountry();
  await left;
  // The zip code is sent only once the country's answer has been processed, which may be after the
  // wait inside leave() has ended. Hence one more pass.
  await pass(0);
  expect(connection.callsOf(editFreeTextEntry)).toEqual([{ field: 'ZIP_CODE', value: '' }]);
});

test('choosing the stored country again restores the stored zip code', () => {
  const { details } = openEditor();
  details.valueChanged('COUNTRY_ENUM', 'AUSTRIA');
  details.valueChanged('COUNTRY_ENUM', 'GERMANY');
  // Going back to GERMANY undoes the clearing as well, so neither field differs from its stored
  // value and nothing is left to save.
  expect(details.entriesByField.get('ZIP_CODE')?.value).toBe('04109');
  expect(details.hasChanges).toBe(false);
});

test('a text that is reverted while it is being saved is sent again', async () => {
  const { connection, details, phone, unsaved, leave } = openEditor();
  let answer = () => {};
  // Each call puts its own resolver into answer, so answer() releases the latest call. Null stands
  // for success, since saveFreeTextEntry treats missing primary data as accepted.
  connection.answer(editFreeTextEntry, () => new Promise(resolve => (answer = () => resolve(null as never))));
  details.valueChanged('NAME', 'Anni');
  phone.emit('app.onActiveChange', false);
  // "Anna" equals the stored value, but "Anni" is already on its way. Without a second call the
  // service would keep "Anni".
  details.valueChanged('NAME', 'Anna');
  await leave();
  expect(unsaved.isSaving).toBe(true);
  // The first round confirms "Anni", which lets "Anna" be sent and puts a new resolver into
  // answer. The second round confirms "Anna".
  for (let calls = 0; calls < 2; calls++) {
    answer();
    await vi.advanceTimersByTimeAsync(0);
  }
  expect(connection.callsOf(editFreeTextEntry).map(({ value }) => value)).toEqual(['Anni', 'Anna']);
  expect(unsaved.isSaving).toBe(false);
});

test('a reverted change isn’t sent, and an invalid one is named', async () => {
  const { connection, details, messages, leave } = openEditor();
  details.valueChanged('DATE_OF_BIRTH', '');
  details.valueChanged('DATE_OF_BIRTH', formatProfileDate(birthday));
  // One character over the limit of 10.
  details.valueChanged('ZIP_CODE', 'a'.repeat(11));
  await leave();
  expect(connection.callsOf(editDateEntry)).toEqual([]);
  // Exactly one message: when a field is invalid, the editor leaves out the success message even
  // if no call failed.
  expect(messages()).toEqual([expect.stringContaining('Das Feld Postleitzahl hat einen ungültigen Wert.')]);
});

test('a page in the background saves the changes, which are reported when the editor is closed', async () => {
  const { connection, details, phone, pass, messages, leave } = openEditor();
  details.valueChanged('NAME', 'Anni');
  phone.emit('app.onActiveChange', false);
  await pass(0);
  expect(connection.callsOf(editFreeTextEntry)).toEqual([{ field: 'NAME', value: 'Anni' }]);
  // Saving in the background shows nothing. The editor remembers that it saved, so leaving reports
  // success although no further call is needed.
  expect(messages()).toEqual([]);
  await leave();
  expect(connection.callsOf(editFreeTextEntry)).toHaveLength(1);
  expect(messages()).toEqual(['Änderungen gespeichert Dein Profil wurde erfolgreich aktualisiert.']);
});
