import { defineTexts } from '#core/i18n/define-texts.ts';

export const matchesTexts = defineTexts({
  title: { id: 'PICORA_MATCHES_TITLEBAR_TITLE', de: 'Deine Matches', en: 'Your matches' },
  noMatches: {
    id: 'PICORA_MATCHES_NO_MATCHES_TITLE',
    de: 'Noch keine Matches in Sicht!',
    en: 'No matches in sight yet!',
  },
  play: {
    id: 'PICORA_MATCHES_NO_MATCHES_SUBTITLE',
    de: 'Spiel Picora und lern neue Leute kennen.',
    en: 'Play Picora to get in touch with new people.',
  },
  isNew: { id: 'PICORA_MATCH_ENTRY_NEW_BADGE', de: 'NEU', en: 'NEW' },
  remove: { id: 'picora.matches.remove', de: 'Match entfernen', en: 'Remove match' },
});
