/*
 * Holds the German and English texts for the channel list settings: category names, the adult
 * dialog, the adult switches and the list's title. ChannelListSettings maps category types to the
 * names through its labels table, and the other texts are formatted by the component that shows
 * them.
 */
import { defineTexts } from '#core/i18n/define-texts.ts';

/**
 * The keys follow the category types and not the wording: misc reads 'Topics', while themeTalk
 * reads 'Theme Talk'. An entry here isn't enough for a new category to appear; it must also be in
 * labels. adultTitle, adultText, adultConfirm and adultDecline belong to one dialog, so their
 * wording must fit together: the buttons 'Show' and 'Cancel' answer the question in adultTitle.
 */
export const channelListTexts = defineTexts({
  adultChannelsShownInLastVisited: {
    id: 'settings.channelListSettings.adultChannelsShownInLastVisited',
    de: 'Ü18-Inhalte in den zuletzt besuchten Channels anzeigen',
    en: 'Show adult content in last visited channels',
  },
  above20: { id: 'settings.channelListSettings.categories.above_20', de: 'Über 20', en: 'Over 20' },
  erotic: { id: 'settings.channelListSettings.categories.erotic', de: 'Ü18', en: 'Over 18' },
  flirt: { id: 'settings.channelListSettings.categories.flirt', de: 'Flirt', en: 'Flirt' },
  games: { id: 'settings.channelListSettings.categories.games', de: 'Spiele', en: 'Games' },
  local: { id: 'settings.channelListSettings.categories.local', de: 'Lokalrunde', en: 'Local Channels' },
  misc: { id: 'settings.channelListSettings.categories.misc', de: 'Themen', en: 'Topics' },
  music: { id: 'settings.channelListSettings.categories.music', de: 'Musik', en: 'Music' },
  sports: { id: 'settings.channelListSettings.categories.sports', de: 'Sport', en: 'Sports' },
  themeTalk: { id: 'settings.channelListSettings.categories.themeTalk', de: 'Thementalk', en: 'Theme Talk' },
  userChannel: { id: 'settings.channelListSettings.categories.userChannel', de: 'Nutzer-Channel', en: 'User Channels' },
  adultConfirm: { id: 'settings.channelListSettings.dialog.adult.confirm', de: 'Anzeigen', en: 'Show' },
  adultDecline: { id: 'settings.channelListSettings.dialog.adult.decline', de: 'Abbrechen', en: 'Cancel' },
  adultText: {
    id: 'settings.channelListSettings.dialog.adult.text',
    de: 'In diesen Channeln könntest du Anfragen erhalten, die als unangebracht empfunden werden.',
    en: 'In these channels, you may receive requests that are considered inappropriate.',
  },
  adultTitle: {
    id: 'settings.channelListSettings.dialog.adult.title',
    de: 'Channels mit erotischem Kontext anzeigen?',
    en: 'Show channel with erotic context?',
  },
  notSafeForWork: {
    id: 'settings.channelListSettings.notSafeForWork',
    de: 'Ü18-Inhalte in der Suche anzeigen',
    en: 'Show adult content in search results',
  },
  visibleTitle: {
    id: 'settings.channelListSettings.visible.title',
    de: 'Angezeigte Channel und Kategorien',
    en: 'Displayed channels and categories',
  },
});
