import { defineTexts } from '#core/i18n/define-texts.ts';

export const downloadTexts = defineTexts({
  title: { id: 'download.title', de: 'App installieren', en: 'Install App' },
  button: { id: 'download.button', de: 'Jetzt herunterladen', en: 'Download now' },
  mobileHeadline: { id: 'download.benefits.title.mobile', de: 'Murvels to go!', en: 'Murvels to go!' },
  desktopHeadline: {
    id: 'download.benefits.title.desktop',
    de: 'Nutze Murvels wie ein Pro!',
    en: 'Use Murvels like a pro!',
  },
  notifications: {
    id: 'download.benefits.notifications',
    de: 'Nie wieder Nachrichten verpassen!\nErhalte Benachrichtigungen, wenn dir jemand schreibt!',
    en: 'Never miss a message again!\nGet notifications when someone texts you!',
  },
  oneClick: {
    id: 'download.benefits.oneClick',
    de: 'Sei mit nur einem Klick bei all deinen Freunden!',
    en: 'Be with all your friends with just one click!',
  },
  multitasking: {
    id: 'download.benefits.multitasking',
    de: 'Chatte und Spiele in mehreren Chaträumen gleichzeitig',
    en: 'Chat and play in multiple chat rooms at the same time',
  },
  allFeatures: {
    id: 'download.benefits.allFeatures',
    de: 'Zugriff auf alle Funktionen, die Murvels zu bieten hat',
    en: 'Access to all the features Murvels has to offer',
  },
  favoriteSmileys: {
    id: 'download.benefits.favoriteSmileys',
    de: 'Nutze die Features deiner Lieblingssmileys',
    en: 'Use the features of your favorite smileys',
  },
  exchangeSmileys: {
    id: 'download.benefits.exchangeSmileys',
    de: 'Tausche deine Smileys mit anderen Nutzern',
    en: 'Exchange your smileys with other users',
  },
});
