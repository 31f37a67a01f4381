import { declareMessage } from '#core/i18n/message-descriptor.ts';
import { createFormatProvider } from '#core/i18n/message-format-provider.ts';

export const loadingScreenFormats = createFormatProvider({
  de: {
    'loadingscreen.loading': 'Chat wird geladen...',
    'loadingscreen.stuck': 'Das dauert länger als sonst.',
    'loadingscreen.retry': 'Erneut versuchen',
    'loadingscreen.logout': 'Abmelden',
  },
  en: {
    'loadingscreen.loading': 'Loading chat...',
    'loadingscreen.stuck': 'This is taking longer than usual.',
    'loadingscreen.retry': 'Try again',
    'loadingscreen.logout': 'Logout',
  },
});

export const loadingText = declareMessage({ id: 'loadingscreen.loading', defaultFormat: 'Loading chat...' });
export const stuckText = declareMessage({
  id: 'loadingscreen.stuck',
  defaultFormat: 'This is taking longer than usual.',
});
export const retryText = declareMessage({ id: 'loadingscreen.retry', defaultFormat: 'Try again' });
export const logoutText = declareMessage({ id: 'loadingscreen.logout', defaultFormat: 'Logout' });
