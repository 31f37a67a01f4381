/*
 * Holds the German and English texts of a candidate's caption. The distance text begins with its
 * own separator, so leaving it out leaves no stray dot behind. Texts that depend on the gender
 * come in pairs, with no entry for the gender UNKNOWN.
 */
import { defineTexts } from '#core/i18n/define-texts.ts';

export const captionTexts = defineTexts({
  he: { id: 'CANDIDATE_MALE', de: 'Er', en: 'He' },
  she: { id: 'CANDIDATE_FEMALE', de: 'Sie', en: 'She' },
  age: { id: 'PICORA_CANDIDATE_INFO_AGE', de: '{age}', en: '{age}' },
  distance: { id: 'PICORA_CANDIDATE_INFO_DISTANCE', de: ' · {distance} km entfernt', en: ' · {distance} km away' },
  profile: { id: 'picora.votingView.badge.profile', de: 'Profil anzeigen', en: 'Show profile' },
  profileAndPictures: {
    id: 'picora.votingView.badge.profileAndPictures',
    de: 'Profil + Bilder anzeigen',
    en: 'Show profile + pictures',
  },
  heIsInterested: {
    id: 'picora.votingView.potentialMatchMessage.male',
    de: 'Er möchte dich kennenlernen!',
    en: 'He wants to get to know you!',
  },
  sheIsInterested: {
    id: 'picora.votingView.potentialMatchMessage.female',
    de: 'Sie möchte dich kennenlernen!',
    en: 'She wants to get to know you!',
  },
});
