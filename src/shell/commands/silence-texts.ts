import { declareMessage } from '#core/i18n/message-descriptor.ts';
import { createFormatProvider } from '#core/i18n/message-format-provider.ts';

export const silenceTexts = createFormatProvider({
  de: {
    'apps.silence.success.text': 'Botnachrichten erfolgreich abbestellt',
    'apps.silence.success.subtext': 'Du erhälst nun keine Botnachrichten mehr von diesem Channel.',
    'apps.revertSilence.success.text': 'Botnachrichten erfolgreich aktiviert',
    'apps.revertSilence.success.subtext': 'Du erhälst nun wieder Botnachrichten von diesem Channel.',
    'apps.silence.channelNotFound': 'Der Channel {channel} existiert nicht.',
  },
  en: {
    'apps.silence.success.text': 'Successfully unsubscribed',
    'apps.silence.success.subtext': "You'll no longer receive bot messages from this channel.",
    'apps.revertSilence.success.text': 'Successfully subscribed',
    'apps.revertSilence.success.subtext': "You'll will receive bot messages from this channel again.",
    'apps.silence.channelNotFound': "The channel {channel} doesn't exist.",
  },
});

export const silenceMessages = {
  silence: {
    text: declareMessage({ id: 'apps.silence.success.text' }),
    subtext: declareMessage({ id: 'apps.silence.success.subtext' }),
  },
  revertSilence: {
    text: declareMessage({ id: 'apps.revertSilence.success.text' }),
    subtext: declareMessage({ id: 'apps.revertSilence.success.subtext' }),
  },
  channelNotFound: declareMessage({ id: 'apps.silence.channelNotFound' }),
};
