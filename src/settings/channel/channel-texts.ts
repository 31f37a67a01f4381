/*
 * Holds the German and English texts for the channel settings. ChannelSettings uses layoutTab and
 * functionTab as tab titles, and FunctionSettings formats the rest for its groups, switches and
 * radio buttons. An entry can stand in a constant outside a component, as in the replyBehaviors
 * table, because it becomes a string later, when the component formats it with the injected i18n.
 */
import { defineTexts } from '#core/i18n/define-texts.ts';

/**
 * An AdditionalInfo entry is the second text of the switch whose key it extends:
 * miniChatTriggerAdditionalInfo goes with miniChatTrigger. The options replyInMiniChat,
 * replyInMessenger and replyInChannel answer the question in replyBehavior, which also labels the
 * radio group for assistive technology, so it must make sense when read alone. replyInChannel
 * names the /p command in its wording, and its id ends in slashCommand, like the SLASH_COMMAND
 * value it labels.
 */
export const channelTexts = defineTexts({
  customizeMacrobox: {
    id: 'settings.channelSettings.customizeMacrobox',
    de: 'Aktionen anpassen',
    en: 'Customize actions',
  },
  groupAutocomplete: {
    id: 'settings.channelSettings.group.autocomplete',
    de: 'Autovervollständigung',
    en: 'Autocomplete',
  },
  groupMacrobox: { id: 'settings.channelSettings.group.macrobox', de: 'Aktionsmenü', en: 'Action menu' },
  groupPrivateMessage: {
    id: 'settings.channelSettings.group.privateMessage',
    de: 'Private Nachrichten',
    en: 'Private messages',
  },
  groupStart: { id: 'settings.channelSettings.group.start', de: 'Appstart', en: 'Appstart' },
  macroboxEnabled: {
    id: 'settings.channelSettings.macroboxEnabled',
    de: 'Aktionsmenü aktivieren',
    en: 'Enable actions menu',
  },
  macroboxEnabledAdditionalInfo: {
    id: 'settings.channelSettings.macroboxEnabled.additionalInfo',
    de: 'Profile von Mitgliedern werden direkt geöffnet',
    en: 'Member profiles are opened directly',
  },
  miniChatTrigger: {
    id: 'settings.channelSettings.miniChatTrigger',
    de: 'MiniChat Schnellzugriff',
    en: 'MiniChat Quick Access',
  },
  miniChatTriggerAdditionalInfo: {
    id: 'settings.channelSettings.miniChatTrigger.additionalInfo',
    de: 'MiniChat Schnellzugriff wird im Chat angezeigt',
    en: 'MiniChat quick access is shown in chat',
  },
  replyBehavior: {
    id: 'settings.channelSettings.privateMessageReplyBehavior',
    de: 'Wo möchtest du private Nachrichten beantworten?',
    en: 'Where would you like to answer private messages?',
  },
  replyInMessenger: {
    id: 'settings.channelSettings.privateMessageReplyBehavior.messenger',
    de: 'In Konversation im Messenger',
    en: 'In conversation in messenger',
  },
  replyInMiniChat: {
    id: 'settings.channelSettings.privateMessageReplyBehavior.miniChat',
    de: 'Im MiniChat',
    en: 'In mini chat',
  },
  replyInChannel: {
    id: 'settings.channelSettings.privateMessageReplyBehavior.slashCommand',
    de: 'Im Chatverlauf (mit /p)',
    en: 'In chat (using /p)',
  },
  slashCommandsAutocomplete: {
    id: 'settings.channelSettings.slashCommandsAutocomplete',
    de: '/-Befehle automatisch vervollständigen',
    en: 'Autocomplete slash commands',
  },
  startInLastChannel: {
    id: 'settings.channelSettings.startInLastChannel',
    de: 'Im letzten Channel starten',
    en: 'Start in last channel',
  },
  functionTab: { id: 'settings.channelSettings.tab.functionalSettings', de: 'Funktion', en: 'Function' },
  layoutTab: { id: 'settings.channelSettings.tab.layoutSettings', de: 'Darstellung', en: 'Layout' },
});
