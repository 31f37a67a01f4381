import { defineTexts } from '#core/i18n/define-texts.ts';

export const silenceTexts = {
  silence: defineTexts({
    text: {
      id: 'apps.silence.success.text',
      de: 'Botnachrichten erfolgreich abbestellt',
      en: 'Successfully unsubscribed',
    },
    subtext: {
      id: 'apps.silence.success.subtext',
      de: 'Du erhälst nun keine Botnachrichten mehr von diesem Channel.',
      en: "You'll no longer receive bot messages from this channel.",
    },
  }),
  revertSilence: defineTexts({
    text: {
      id: 'apps.revertSilence.success.text',
      de: 'Botnachrichten erfolgreich aktiviert',
      en: 'Successfully subscribed',
    },
    subtext: {
      id: 'apps.revertSilence.success.subtext',
      de: 'Du erhälst nun wieder Botnachrichten von diesem Channel.',
      en: "You'll will receive bot messages from this channel again.",
    },
  }),
  errors: defineTexts({
    channelNotFound: {
      id: 'apps.silence.channelNotFound',
      de: 'Der Channel {channel} existiert nicht.',
      en: "The channel {channel} doesn't exist.",
    },
  }),
};
