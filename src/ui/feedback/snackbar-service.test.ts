/*
 * Checks that a snackbar service kept from a login goes silent after the logout, while the one
 * fetched afterwards works.
 */
import { expect, test } from 'vitest';
import { startTestClient } from '#testing/test-client.ts';
import { $SnackbarService } from '../service-ids.ts';

test('a request that fails at the logout shows nothing to the next member', () => {
  const { container, snackbars } = startTestClient();
  const ofLogin = container.getService($SnackbarService);
  ofLogin.showSnackbar({ type: 'a', text: 'before' });
  container.setLoggedInState(false);
  // Both services emit to the same listeners, so only the old one's disposed state holds this
  // message back.
  ofLogin.showGenericError();
  container.getService($SnackbarService).showSnackbar({ type: 'b', text: 'on the login page' });
  expect(snackbars.map(({ text }) => text)).toEqual(['before', 'on the login page']);
});
