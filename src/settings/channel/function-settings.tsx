/*
 * Lets the member set how channels behave: joining at the start, answering private messages, the
 * action menu and, where present, autocompletion and labs. The handlers defined before the markup
 * log the choice and then hand it to the client settings; the displayed values are read back from
 * the services instead of being kept in local state. Two services are loaded on demand: the
 * autocomplete provider with the component, and the active channel when joining is turned on.
 */
import { $ActiveChannelService } from '#channel/service-ids.ts';
import { InitialJoinBehavior, PrivateMessageReplyBehavior } from '#connection/schema.generated.ts';
import { useLogEvent } from '#core/analytics/use-log-event.ts';
import { createInjectedComponent } from '#core/container/injected-component.tsx';
import { useLoadedService, useServiceLoader } from '#core/modules/use-service-loader.ts';
import { $I18n, $NativeShell } from '#core/service-ids.ts';
import { $AutocompleteProviderService } from '#shell/service-ids.ts';
import { RadioButton } from '#ui/controls/choice/radio-button.tsx';
import { RadioGroup } from '#ui/controls/choice/radio-group.tsx';
import { IconChevronRight } from '#ui/icons/icons.ts';
import { FlexCol } from '#ui/layout/box.tsx';
import { useComposedId } from '#ui/layout/composed-id.ts';
import { ScrollView } from '#ui/layout/scroll-view.tsx';
import { ListGroup } from '#ui/lists/list-group.tsx';
import { ListItemSeparator } from '#ui/lists/list-item-separator.tsx';
import { SwitchListItem } from '#ui/lists/switch-list-item.tsx';
import { $SnackbarService } from '#ui/service-ids.ts';
import { Text } from '#ui/text/text.tsx';
import { type LocalReplyBehavior, MiniChatReplyBehavior } from '../client-settings/local-settings.ts';
import { $ClientSettingsService, $MiniChatSettingsService } from '../service-ids.ts';
import { settingsNavigation } from '../settings-router.ts';
import { SettingsNavigationRow } from '../shared/settings-navigation-row.tsx';
import { channelTexts } from './channel-texts.ts';
import { LabsSettings } from './labs-settings.tsx';

/** The places where private messages can be answered. The mini chat is only available in the single-column layout. */
const replyBehaviors = [
  {
    value: MiniChatReplyBehavior,
    label: channelTexts.replyInMiniChat,
    event: 'MiniChatSelected',
    needsMiniChat: true,
  },
  { value: PrivateMessageReplyBehavior.MESSENGER, label: channelTexts.replyInMessenger, event: 'MessengerSelected' },
  { value: PrivateMessageReplyBehavior.SLASH_COMMAND, label: channelTexts.replyInChannel, event: 'ChatroomSelected' },
];

/** Settings for the behaviour of channels, such as joining the last one at the start. */
export const FunctionSettings = createInjectedComponent(
  {
    name: 'FunctionSettings',
    inject: {
      i18n: $I18n,
      settings: $ClientSettingsService,
      miniChat: $MiniChatSettingsService,
      snackbars: $SnackbarService,
      shell: $NativeShell,
    },
  },
  function FunctionSettings({ i18n, settings, miniChat, snackbars, shell }) {
    const logEvent = useLogEvent();
    const navigate = settingsNavigation.useNavigate();
    // Without a value until the service has loaded; the autocomplete group is left out until then.
    const suggestions = useLoadedService($AutocompleteProviderService);
    // Gives a function and not the service, so the active channel service is requested when
    // findJoinBehavior needs it.
    const loadActiveChannel = useServiceLoader($ActiveChannelService);
    // Ties the question to the radio group: the text gets this id, and ariaLabelledBy points to
    // it.
    const { id: questionId } = useComposedId('reply-behavior');

    // Adds the new state to the name: report('MiniChatTrigger', false) logs
    // MiniChatTrigger_Deactivated.
    const report = (name: string, isOn: boolean) =>
      logEvent('Settings_Channelsettings', `${name}_${isOn ? 'Activated' : 'Deactivated'}`);

    // Turns a two-way switch into three stored values. Off gives DISABLED. On gives
    // DISABLED_UNTIL_JOIN if the active channel's state is noChannel, and ENABLED otherwise. The
    // switch is shown as on for both of these, since it compares with DISABLED alone.
    const findJoinBehavior = async (isOn: boolean) => {
      // Answers first, so turning the setting off doesn't wait for the channel service.
      if (!isOn) return InitialJoinBehavior.DISABLED;
      const { state } = await loadActiveChannel();
      return state.kind === 'noChannel' ? InitialJoinBehavior.DISABLED_UNTIL_JOIN : InitialJoinBehavior.ENABLED;
    };
    const startInLastChannelChanged = (isOn: boolean) => {
      report('StartInLastChannel', isOn);
      // The catch stands at the end of the chain, so it covers both a failed load of the channel
      // service and a failed save. The event has been logged by then.
      findJoinBehavior(isOn)
        .then(behavior => settings.setInitialJoinBehavior(behavior))
        .catch(() => snackbars.showGenericError());
    };
    const macroboxEnabledChanged = (isOn: boolean) => {
      report('MakroQuickAccess', isOn);
      settings.setMacroBoxEnabled(isOn).catch(() => snackbars.showGenericError());
    };
    // The handler below compares with this value, the radio group shows it, and the mini chat
    // switch is enabled or disabled by it.
    const { privateMessageReplyBehavior: replyBehavior } = settings;
    const privateMessageReplyBehaviorChanged = (value: LocalReplyBehavior) => {
      // Choosing the current value again neither logs nor saves.
      if (value === replyBehavior) return;
      // The table holds the event name beside value and label, so a new option needs one entry
      // there. MESSENGER, for example, logs PrivateMessageAnswer_MessengerSelected. The empty
      // object satisfies the type of find, which may give undefined.
      const { event } = replyBehaviors.find(behavior => behavior.value === value) ?? {};
      logEvent('Settings_Channelsettings', `PrivateMessageAnswer_${event}`);
      settings.setPrivateMessageReplyBehavior(value);
    };
    // The switch for this is disabled unless private messages are answered in the mini chat, but
    // it still shows the stored value then.
    const miniChatTriggerChanged = (isOn: boolean) => {
      report('MiniChatTrigger', isOn);
      settings.setMiniChatTriggerEnabled(isOn);
    };

    // The mini chat option is filtered out while isMiniChatAvailable is false; the other options
    // have no needsMiniChat, and undefined counts as no need. The labs settings appear when the
    // shell reports iOS as its platform.
    return (
      <ScrollView size="full" pb="xxxlarge">
        <ListGroup title={i18n.format(channelTexts.groupStart)}>
          <SwitchListItem
            caption={i18n.format(channelTexts.startInLastChannel)}
            checked={settings.initialJoinBehavior !== InitialJoinBehavior.DISABLED}
            onChange={startInLastChannelChanged}
          />
        </ListGroup>
        <ListGroup title={i18n.format(channelTexts.groupPrivateMessage)}>
          <FlexCol px="base" py="minor" gap="small">
            <Text id={questionId} type="subtitle" bold>
              {i18n.format(channelTexts.replyBehavior)}
            </Text>
            <RadioGroup
              value={replyBehavior}
              onChange={({ value }) => privateMessageReplyBehaviorChanged(value)}
              ariaLabelledBy={questionId}
            >
              {replyBehaviors
                .filter(({ needsMiniChat }) => !needsMiniChat || miniChat.isMiniChatAvailable)
                .map(({ value, label }) => (
                  <RadioButton key={value} value={value} label={i18n.format(label)} />
                ))}
            </RadioGroup>
          </FlexCol>
          <ListItemSeparator type="equalPadding" />
          <SwitchListItem
            caption={i18n.format(channelTexts.miniChatTrigger)}
            additionalInfo={i18n.format(channelTexts.miniChatTriggerAdditionalInfo)}
            checked={settings.miniChatTriggerEnabled}
            onChange={miniChatTriggerChanged}
            disabled={replyBehavior !== MiniChatReplyBehavior}
          />
        </ListGroup>
        <ListGroup title={i18n.format(channelTexts.groupMacrobox)}>
          <SwitchListItem
            caption={i18n.format(channelTexts.macroboxEnabled)}
            additionalInfo={i18n.format(channelTexts.macroboxEnabledAdditionalInfo)}
            checked={settings.macroBoxEnabled}
            onChange={macroboxEnabledChanged}
          />
          <SettingsNavigationRow
            caption={i18n.format(channelTexts.customizeMacrobox)}
            iconRight={IconChevronRight}
            onPress={() => navigate('MacroBoxSettings')}
          />
        </ListGroup>
        {suggestions && (
          <ListGroup title={i18n.format(channelTexts.groupAutocomplete)}>
            <SwitchListItem
              caption={i18n.format(channelTexts.slashCommandsAutocomplete)}
              checked={suggestions.autocompleteSlashCommands}
              onChange={isOn => suggestions.setAutocompleteSlashCommands(isOn)}
            />
          </ListGroup>
        )}
        {shell.platform === 'ios' && <LabsSettings />}
      </ScrollView>
    );
  },
);
