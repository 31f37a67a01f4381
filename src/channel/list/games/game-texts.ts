/*
 * Holds the German and English wording for the games tab: section headers, the label of the icon
 * counter and the message shown when there are no channels to list.
 */
import { defineTexts } from '#core/i18n/define-texts.ts';

/**
 * `top`, `popular` and `more` head the sections of GameChannelList in this order. `hidden`,
 * `hiddenText` and `unhide` belong to GamesHiddenState.
 */
export const gameTexts = defineTexts({
  games: { id: 'channellist.games', de: 'Spiele', en: 'Games' },
  top: { id: 'channellist.header.games.top', de: 'Top Spiele-Channels', en: 'Top Game-Channels' },
  popular: { id: 'channellist.header.games.popular', de: 'Beliebte Spiele-Channels', en: 'Popular Game-Channels' },
  more: { id: 'channellist.header.games.more', de: 'Weitere Spiele-Channels', en: 'More Game-Channels' },
  hidden: {
    id: 'channellist.games.disabled.title',
    de: 'Du hast alle Spiele ausgeblendet.',
    en: 'You have hidden all games.',
  },
  hiddenText: {
    id: 'channellist.games.disabled.description',
    de: 'Aktiviere „Spiele” über die Einstellungen, damit du wieder alle Spiele sehen kannst.',
    en: 'Turn on "Games" in Settings to see all games again.',
  },
  unhide: { id: 'channellist.games.disabled.button', de: 'Spiele wieder einblenden', en: 'Unhide games' },
});
