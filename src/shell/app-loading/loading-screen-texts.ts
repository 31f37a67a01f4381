/*
 * Defines the German and English texts of the loading screen and of its buttons for a reload and a
 * logout, each under an id of its own.
 */
import { defineTexts } from '#core/i18n/define-texts.ts';

export const loadingScreenTexts = defineTexts({
  loading: { id: 'loadingscreen.loading', de: 'Chat wird geladen...', en: 'Loading chat...' },
  stuck: { id: 'loadingscreen.stuck', de: 'Das dauert länger als sonst.', en: 'This is taking longer than usual.' },
  failed: { id: 'loadingscreen.failed', de: 'Da ist etwas schiefgegangen.', en: 'Something went wrong.' },
  retry: { id: 'loadingscreen.retry', de: 'Erneut versuchen', en: 'Try again' },
  logout: { id: 'loadingscreen.logout', de: 'Ausloggen', en: 'Logout' },
});
