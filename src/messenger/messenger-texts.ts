import { createFormatProvider } from '#core/i18n/message-format-provider.ts';

export const messengerTexts = createFormatProvider({
  de: {
    'messenger.opens-soon.title': 'Deine Gespräche ziehen gerade ein',
    'messenger.opens-soon.description':
      'Bald schreibst du hier mit deinen Freunden. Was sie dir bis dahin schicken, wartet auf dich.',
    'messenger.conversation.opens-soon.titlebar': 'Gespräch',
    'messenger.conversation.opens-soon.title': 'Dieses Gespräch öffnet bald',
  },
  en: {
    'messenger.opens-soon.title': 'Your conversations are moving in',
    'messenger.opens-soon.description':
      'Soon you will write to your friends here. Whatever they send you until then will wait for you.',
    'messenger.conversation.opens-soon.titlebar': 'Conversation',
    'messenger.conversation.opens-soon.title': 'This conversation will open soon',
  },
});
