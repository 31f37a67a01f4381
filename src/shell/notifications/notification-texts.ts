import { declareMessage } from '#core/i18n/message-descriptor.ts';
import { createFormatProvider } from '#core/i18n/message-format-provider.ts';

export const notificationTexts = createFormatProvider({
  de: {
    'notifications.box.button.accept': 'Jetzt aktivieren',
    'notifications.box.button.later': 'Später vielleicht',
    'notifications.box.subtitle': 'Einfach aktivieren und keine Nachricht mehr verpassen!',
    'notifications.box.title': 'Benachrichtigungen erlauben',
    'notifications.channel.news': 'Neuigkeiten',
    'notifications.channel.picora': 'Picora',
    'notifications.channel.messages': 'Nachrichten',
  },
  en: {
    'notifications.box.button.accept': 'Activate',
    'notifications.box.button.later': 'Maybe later',
    'notifications.box.subtitle': 'Activate and never miss a private message again.',
    'notifications.box.title': 'Enable notifications',
    'notifications.channel.news': 'News',
    'notifications.channel.picora': 'Picora',
    'notifications.channel.messages': 'Messages',
  },
});

export const confirmBoxMessages = {
  accept: declareMessage({ id: 'notifications.box.button.accept' }),
  later: declareMessage({ id: 'notifications.box.button.later' }),
  title: declareMessage({ id: 'notifications.box.title' }),
  subtitle: declareMessage({ id: 'notifications.box.subtitle' }),
};

/** By the ids that push messages name. */
export const channelNames = {
  news: declareMessage({ id: 'notifications.channel.news' }),
  picora: declareMessage({ id: 'notifications.channel.picora' }),
  messages: declareMessage({ id: 'notifications.channel.messages' }),
};
