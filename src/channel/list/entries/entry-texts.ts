/*
 * Holds the German and English wording for channel list entries, which the components pass to the
 * i18n service for formatting.
 */
import { defineTexts } from '#core/i18n/define-texts.ts';

/**
 * ChannelThumbnail upper-cases `online` after formatting, so the case written here does not reach
 * the screen.
 */
export const entryTexts = defineTexts({
  online: { id: 'channellist.item.thumbnail.online', de: 'Online', en: 'Online' },
  ofMember: { id: 'channellist.shortDescription.mychannel', de: 'von Mitglied erstellt', en: 'created by member' },
  temporary: {
    id: 'channellist.shortDescription.temporarychannel',
    de: 'Temporärer Channel',
    en: 'Temporary Channel',
  },
  all: { id: 'channellist.header.category.button.all', de: 'Alle', en: 'All' },
  less: { id: 'channellist.header.category.button.less', de: 'Weniger', en: 'Less' },
  loading: { id: 'LOADING', de: 'Wird geladen...', en: 'Loading...' },
  expand: { id: 'channellist.item.expand', de: 'Räume anzeigen', en: 'Show rooms' },
});
