import { declareMessage } from '#core/i18n/message-descriptor.ts';
import { createFormatProvider } from '#core/i18n/message-format-provider.ts';

export const downloadFormats = createFormatProvider({
  de: {
    'download.title': 'App installieren',
    'download.button': 'Jetzt herunterladen',
    'download.benefits.title.mobile': 'Murvels to go!',
    'download.benefits.title.desktop': 'Nutze Murvels wie ein Pro!',
    'download.benefits.notifications':
      'Nie wieder Nachrichten verpassen!\nErhalte Benachrichtigungen, wenn dir jemand schreibt!',
    'download.benefits.oneClick': 'Sei mit nur einem Klick bei all deinen Freunden!',
    'download.benefits.multitasking': 'Chatte und Spiele in mehreren Chaträumen gleichzeitig',
    'download.benefits.allFeatures': 'Zugriff auf alle Funktionen, die Murvels zu bieten hat',
    'download.benefits.favoriteSmileys': 'Nutze die Features deiner Lieblingssmileys',
    'download.benefits.exchangeSmileys': 'Tausche deine Smileys mit anderen Nutzern',
  },
  en: {
    'download.title': 'Install App',
    'download.button': 'Download now',
    'download.benefits.title.mobile': 'Murvels to go!',
    'download.benefits.title.desktop': 'Use Murvels like a pro!',
    'download.benefits.notifications': 'Never miss a message again!\nGet notifications when someone texts you!',
    'download.benefits.oneClick': 'Be with all your friends with just one click!',
    'download.benefits.multitasking': 'Chat and play in multiple chat rooms at the same time',
    'download.benefits.allFeatures': 'Access to all the features Murvels has to offer',
    'download.benefits.favoriteSmileys': 'Use the features of your favorite smileys',
    'download.benefits.exchangeSmileys': 'Exchange your smileys with other users',
  },
});

export const downloadTitle = declareMessage({ id: 'download.title' });
export const downloadButtonText = declareMessage({ id: 'download.button' });
