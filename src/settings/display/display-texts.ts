import { defineTexts } from '#core/i18n/define-texts.ts';

export const displayTexts = defineTexts({
  channelTab: { id: 'displaySettings.tabTitle.channel', de: 'Channel', en: 'Channel' },
  globalTab: { id: 'displaySettings.tabTitle.global', de: 'Global', en: 'Global' },
});
