/*
 * Defines the German and English wording of the push question and of the notification channels, as
 * plain data without logic.
 */
import { defineTexts } from '#core/i18n/define-texts.ts';

/**
 * NotificationConfirmBox reads these entries by property name and formats them with the i18n
 * service, so a renamed property has to be changed there too.
 */
export const confirmBoxTexts = defineTexts({
  accept: { id: 'notifications.box.button.accept', de: 'Jetzt aktivieren', en: 'Activate' },
  later: { id: 'notifications.box.button.later', de: 'Später vielleicht', en: 'Maybe later' },
  title: { id: 'notifications.box.title', de: 'Benachrichtigungen erlauben', en: 'Enable notifications' },
  subtitle: {
    id: 'notifications.box.subtitle',
    de: 'Einfach aktivieren und keine Nachricht mehr verpassen!',
    en: 'Activate and never miss a private message again.',
  },
});

/** Names of the notification channels, by the ids that push messages use. */
export const channelNames = defineTexts({
  news: { id: 'notifications.channel.news', de: 'Neuigkeiten', en: 'News' },
  picora: { id: 'notifications.channel.picora', de: 'Picora', en: 'Picora' },
  messages: { id: 'notifications.channel.messages', de: 'Nachrichten', en: 'Messages' },
});
