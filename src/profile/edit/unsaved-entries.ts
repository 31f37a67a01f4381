import type { AuthenticatedClientService } from '#connection/client/authenticated-client-service.ts';
import type { ProfileEditField } from '#connection/schema.generated.ts';
import type { EntryValue } from '../entries/profile-edit-entry.ts';

type UnsavedEntries = Map<ProfileEditField, EntryValue>;

/** A connection lasts as long as the login, so the next member finds nothing here. */
const entriesByConnection = new WeakMap<AuthenticatedClientService, UnsavedEntries>();

/** What was typed and couldn't be saved when the editor was left. The next time it stands in its fields again. */
export function unsavedEntriesOf(connection: AuthenticatedClientService): UnsavedEntries {
  const entries = entriesByConnection.get(connection) ?? new Map();
  entriesByConnection.set(connection, entries);
  return entries;
}
