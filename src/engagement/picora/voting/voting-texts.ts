/*
 * Holds the German and English texts of the voting view and of the cards that replace it when
 * voting is unavailable. The subtitles are ICU messages, which formatVotingSubtitle fills with a
 * count and a flag; the other texts take no values.
 */
import { defineTexts } from '#core/i18n/define-texts.ts';

/**
 * A count of 1 that isn't capped gives "1 member likes you", and 25 with capped set gives "25+
 * members like you". Noun and verb are both inside the plural, because both change with the
 * number. The placeholder names must match the values passed by formatVotingSubtitle.
 */
const memberLikes =
  '{potentialMatchCount}{capped, select, true {+} other {}} {potentialMatchCount, plural, one {member likes} other {members like}} you';
/**
 * Takes the same two values: 1 gives "1 Mitglied mag dich", and a capped 25 gives "25+ Mitglieder
 * mögen dich".
 */
const memberLikesInGerman =
  '{potentialMatchCount}{capped, select, true {+} other {}} {potentialMatchCount, plural, one {Mitglied mag} other {Mitglieder mögen}} dich';

/**
 * Both subtitles have the same wording here and differ only in their id. The member's own gender
 * decides which of them is used.
 */
export const votingTexts = defineTexts({
  title: { id: 'PICORA_VOTE_VIEW_TITLE', de: 'Picora', en: 'Picora' },
  loading: { id: 'PICORA_VOTE_VIEW_LOADING', de: 'Lädt...', en: 'Loading...' },
  report: { id: 'picora.overflowMenu.createPhotoComplaint', de: 'Foto melden', en: 'Report photo' },
  subtitleForMen: { id: 'picora.votingView.subtitle.male', de: memberLikesInGerman, en: memberLikes },
  subtitleForWomen: { id: 'picora.votingView.subtitle.female', de: memberLikesInGerman, en: memberLikes },
});

/**
 * Both kinds of reached limit share a title but not a description: members without premium are
 * pointed to the membership and get a button, while premium members are told to come back tomorrow
 * and get none. The texts for missing matches have no button either, as waiting is all that helps.
 */
export const limitTexts = defineTexts({
  limitTitle: {
    id: 'picora.votingView.limitMessage.limitReached.title',
    de: 'Tageslimit erreicht',
    en: 'Daily limit reached',
  },
  limitDescription: {
    id: 'picora.votingView.limitMessage.limitReached.description',
    de: 'Mit Murvels Plus kannst du jeden Tag länger Picora spielen.',
    en: 'Become a Murvels Plus member to increase your daily Picora limit.',
  },
  limitButton: {
    id: 'picora.votingView.limitMessage.limitReached.button',
    de: 'Limit erhöhen',
    en: 'Increase limit',
  },
  premiumLimitTitle: {
    id: 'picora.votingView.limitMessage.limitReachedPhotoKing.title',
    de: 'Tageslimit erreicht',
    en: 'Daily limit reached',
  },
  premiumLimitDescription: {
    id: 'picora.votingView.limitMessage.limitReachedPhotoKing.description',
    de: 'Komm morgen wieder, dann geht es weiter mit Picora.',
    en: 'Come back tomorrow to continue playing Picora.',
  },
  noMatchesTitle: {
    id: 'picora.votingView.limitMessage.noMatches.title',
    de: 'Keine Mitglieder gefunden',
    en: 'No members found',
  },
  noMatchesDescription: {
    id: 'picora.votingView.limitMessage.noMatches.description',
    de: 'Hab ein bisschen Geduld: Wir suchen gerade Mitglieder, die zu dir passen.',
    en: "Please be patient while we're searching for members to match you with.",
  },
  pictureTitle: {
    id: 'picora.votingView.limitMessage.pictureRequired.title',
    de: 'Du brauchst ein Profilbild',
    en: 'Profile picture required',
  },
  pictureDescription: {
    id: 'picora.votingView.limitMessage.pictureRequired.description',
    de: 'Lade eins hoch, dann kannst du weiter Picora spielen.',
    en: 'Upload a profile picture to continue playing Picora.',
  },
  pictureButton: {
    id: 'picora.votingView.limitMessage.pictureRequired.button',
    de: 'Profilbild hochladen',
    en: 'Upload profile picture',
  },
});
