/*
 * Runs ContactFilterSettingsService against a test connection to check how changes are collected
 * and reverted. Two changes go out in one request that fails, and a new minimum age arrives from
 * the service before it is sent.
 */
import { expect, test } from 'vitest';
import {
  contactFilterSettingsSubscription,
  getContactFilterSettings,
  updateContactFilterSettings,
} from '#connection/operations/settings.ts';
import { startTestClient } from '../../testing/test-client.ts';
import { ContactFilterSettingsService } from './contact-filter-settings-service.ts';

test('changes made shortly after each other are saved together, and a refusal reverts only them', async () => {
  const { connection, make, pass, snackbars } = startTestClient();
  connection.answer(getContactFilterSettings, { settings: { minAge: 16, maxAge: 99 }, constraints: { maxAge: 99 } });
  const service = make(ContactFilterSettingsService);
  service.subscribeToChanges();
  await pass(0);

  connection.fail(updateContactFilterSettings);
  service.update({ profilePhotoRequired: true });
  await pass(300);
  // Not awaited yet, because the promise resolves only after the request has been answered.
  const isAccepted = service.update({ onlyVerifiedMembers: true });
  // The request has to contain this 18 instead of the loaded 16, and the refusal mustn't undo it.
  await connection.push(contactFilterSettingsSubscription, { settings: { minAge: 18, maxAge: 99 } });
  // The second change restarted the delay at 300 ms, so the request is due at 800 ms.
  await pass(500);
  expect(connection.callsOf(updateContactFilterSettings)).toMatchObject([
    { settings: { minAge: 18, profilePhotoRequired: true, onlyVerifiedMembers: true } },
  ]);
  expect(await isAccepted).toBe(false);
  expect(service.settings).toMatchObject({ minAge: 18, profilePhotoRequired: false, onlyVerifiedMembers: false });
  expect(snackbars).toHaveLength(1);
});
