import { createFormatProvider } from '#core/i18n/message-format-provider.ts';

export const profileTexts = createFormatProvider({
  de: {
    'profile.opens-soon.titlebar': 'Profil',
    'profile.opens-soon.title': 'Hier stellt ihr euch bald vor',
    'profile.opens-soon.description': 'Fotos, Vorlieben und wer mit wem befreundet ist: Die Profile öffnen demnächst.',
    'album-details.opens-soon.titlebar': 'Foto',
    'album-details.opens-soon.title': 'Die Fotos werden noch aufgehängt',
    'album-details.opens-soon.description': 'Bald siehst du sie hier in groß, mit allem, was andere dazu sagen.',
  },
  en: {
    'profile.opens-soon.titlebar': 'Profile',
    'profile.opens-soon.title': 'Soon you will introduce yourselves here',
    'profile.opens-soon.description': 'Photos, likes and who is friends with whom: profiles open shortly.',
    'album-details.opens-soon.titlebar': 'Photo',
    'album-details.opens-soon.title': 'The photos are still being put up',
    'album-details.opens-soon.description': 'Soon you will see them large, with everything others say about them.',
  },
});
