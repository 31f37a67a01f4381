/*
 * Holds the German and English texts of the channel search under short names. The search field,
 * the results, the recent searches and the refusal dialog look them up here and format them
 * through the i18n service or FormattedMessage.
 */
import { defineTexts } from '#core/i18n/define-texts.ts';

/**
 * Some texts describe what ChannelSearchModel does and have to change with it. The tip in
 * emptyText relies on its search for complete names, and the Family status in noResultText and
 * cannotCreateText on its refusal for members with the status NORMAL. The b tag in
 * cannotCreateText needs a value of that name, which the dialog supplies, so both languages must
 * keep it.
 */
export const searchTexts = defineTexts({
  results: { id: 'channellist.search.searchResults', de: 'Suchergebnisse', en: 'Search results' },
  recent: {
    id: 'channellist.search.recentSearchResults',
    de: 'Deine letzten Suchen',
    en: 'Your recent search results',
  },
  empty: {
    id: 'channellist.search.empty.title',
    de: 'Suche nach Channels oder Kategorien, die dich interessieren!',
    en: 'Search for channels or categories that you like!',
  },
  emptyText: {
    id: 'channellist.search.empty.description',
    de: 'Tipp: Du kannst unsichtbare Channel betreten, in dem du deren vollständigen Namen eingibst.',
    en: 'Tip: You can join invisible channels by providing their full name.',
  },
  noResult: {
    id: 'channellist.search.noresult.title',
    de: 'Deine Suche ergab keine Treffer.',
    en: 'Your search did not return any results.',
  },
  noResultText: {
    id: 'channellist.search.noresult.description',
    de: 'Überprüfe deine Eingabe oder erstelle einen temporären Channel (ab Status Family).',
    en: 'Check your entry or create a temporary channel (from Status Family).',
  },
  cannotCreate: {
    id: 'channellist.search.notallowedtocreatechannel.title',
    de: 'Du kannst noch keinen Channel erstellen.',
    en: "You can't create a channel yet.",
  },
  cannotCreateText: {
    id: 'channellist.search.notallowedtocreatechannel.description',
    de: 'Du benötigst den <b>Status Family</b> um temporäre Channel erstellen zu können.',
    en: 'You need the <b>Family status</b> for temporary channels to be able to create.',
  },
  understood: { id: 'channellist.search.notallowedtocreatechannel.button', de: 'Alles klar', en: 'Understood' },
  enter: { id: 'channellist.search.enter', de: 'Channel betreten', en: 'Enter channel' },
});
