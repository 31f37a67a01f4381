import { defineTexts } from '#core/i18n/define-texts.ts';

export const channelListTexts = defineTexts({
  header: { id: 'HEADER_OVERVIEW', de: 'Channels', en: 'Channels' },
  search: { id: 'channellist.titlebar.search', de: 'Channel suchen', en: 'Search channels' },
  recommended: { id: 'channellist.tabs.recommended', de: 'Empfohlen', en: 'Recommended' },
  games: { id: 'channellist.tabs.games', de: 'Spiele', en: 'Games' },
  categories: { id: 'channellist.tabs.categories', de: 'Kategorien', en: 'Categories' },
  all: { id: 'channellist.header.button.all', de: 'Alle', en: 'All' },
});
