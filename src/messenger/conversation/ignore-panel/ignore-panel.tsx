/*
 * Shows a panel in place of the input field when a conversation can't be continued. The kind of
 * panel determines the explanation, the buttons and the event logged when it appears. A click on a
 * button logs its event and then runs its action, which calls the ignore service, the messenger or
 * a command. Actions that need a follow-up, such as restoring the conversation after unblocking,
 * pass it as a callback.
 */
import { useEffect } from 'react';
import { $IgnoreService } from '#connection/service-ids.ts';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { currentPress } from '#core/environment/press.ts';
import { runOnce } from '#core/environment/run-once.ts';
import { $I18n } from '#core/service-ids.ts';
import { $CommandWithoutChannelService } from '#shell/service-ids.ts';
import { TextButton } from '#ui/controls/buttons/text-button.tsx';
import { useRegisterBottomInput } from '#ui/layout/bottom-inputs.ts';
import { Flex, FlexCol } from '#ui/layout/box.tsx';
import { useLayout } from '#ui/layout/measure.tsx';
import successPicture from '#ui/pictures/success.svg';
import { $SnackbarService } from '#ui/service-ids.ts';
import { Text } from '#ui/text/text.tsx';
import type { Conversation } from '../../cache/records.ts';
import { usePartner } from '../../cache/use-partner.ts';
import { useConversationEventLogger } from '../../conversation-events.ts';
import { $MessengerMiniChatService, $MessengerService } from '../../service-ids.ts';
import type { IgnoreType } from '../get-ignore-type.ts';
import { ignorePanelTexts as texts } from './ignore-panel-texts.ts';

interface IgnorePanelProps {
  conversation: Conversation;
  kind: IgnoreType;
}

/**
 * These names are also the keys of the button texts and of the actions, so a new button needs an
 * entry in each.
 */
type PanelButton = 'unignore' | 'unprivateignore' | 'unblock' | 'blockForever' | 'archive' | 'complain';

/** The buttons of each kind of panel, and its analytics event. */
const panels: Readonly<Record<IgnoreType, { readonly buttons: readonly PanelButton[]; readonly shownEvent?: string }>> =
  {
    ignore: { buttons: ['unignore', 'blockForever'], shownEvent: 'Conversationstate_ShowIgnored' },
    privateIgnore: { buttons: ['unprivateignore', 'blockForever'], shownEvent: 'Conversationstate_ShowPrivateIgnored' },
    block: { buttons: ['unblock'], shownEvent: 'Conversationstate_ShowBlocked' },
    receiver: { buttons: ['archive'], shownEvent: 'Conversationstate_ShowHasBeenIgnored' },
    contactFilter: { buttons: ['archive'] },
    automaticComplaintWithButton: { buttons: ['complain'], shownEvent: 'AutoReportMessage_Shown' },
    automaticComplaintWithoutButton: { buttons: [], shownEvent: 'AutoReportMessage_Shown' },
  };

/**
 * The three undo buttons share one id, as no kind of panel shows two of them. Buttons without an
 * entry have no test id.
 */
const testIds: Partial<Record<PanelButton, string>> = {
  unignore: 'ignore-panel-forgive',
  unprivateignore: 'ignore-panel-forgive',
  unblock: 'ignore-panel-forgive',
  archive: 'ignore-panel-archive',
};

/** Explains why the conversation can't be continued, and offers actions to change that. */
export const IgnorePanel = createInjectedComponent(
  {
    name: 'IgnorePanel',
    inject: {
      i18n: $I18n,
      messenger: $MessengerService,
      miniChat: $MessengerMiniChatService,
      ignores: $IgnoreService,
      commands: $CommandWithoutChannelService,
      snackbars: $SnackbarService,
    },
    props: declareProps<IgnorePanelProps>(),
  },
  function IgnorePanel({ i18n, messenger, miniChat, ignores, commands, snackbars, conversation, kind }) {
    const { id, visibility, latestConversationMessage } = conversation;
    const partner = usePartner(conversation);
    const logEvent = useConversationEventLogger();
    // The measured height is registered on the next line, and the root element below must carry
    // these bindings for it to be measured.
    const { bind, height } = useLayout({ debounce: 0 });
    useRegisterBottomInput(height); // the panel replaces the input field
    const { buttons, shownEvent } = panels[kind];
    // biome-ignore lint/correctness/useExhaustiveDependencies: reported once for each kind
    useEffect(() => {
      // Kinds without an event, such as the contact filter, log nothing.
      if (shownEvent) logEvent(shownEvent);
    }, [kind]);
    // Must stay below the hooks, which have to run in the same order on each render, whether or
    // not the partner is known.
    if (!partner) return null;

    const complain = async (command: string) => {
      // A rejected command ends in the generic error message, and the check below then keeps the
      // success notice from appearing.
      const outcome = await commands.invokeCommand(command).catch(() => snackbars.showGenericError());
      if (outcome !== 'SendSlashCommandSuccess') return; // other results have already been shown
      snackbars.showSnackbar({
        type: 'automaticComplaintSuccess',
        text: i18n.format(texts.complaintSent),
        adornment: successPicture,
      });
    };
    // The type requires an entry for each button, even though a panel shows two at most.
    const actions: Readonly<Record<PanelButton, readonly [event: string, run: () => void]>> = {
      unignore: ['Conversationstate_UnIgnoreMessages', () => ignores.unignore(partner.id)],
      unprivateignore: [
        'Conversationstate_UnPrivateIgnoreMessages',
        () => ignores.unprivateIgnore(partner.id, () => messenger.restoreConversation(id)),
      ],
      unblock: [
        'Conversationstate_UnBlockMessages',
        () => ignores.unblock(partner.id, () => messenger.restoreConversation(id)),
      ],
      blockForever: [
        'Conversationstate_BlockMessages',
        () => {
          // Read while the click is being handled, because the callback below may run later.
          const press = currentPress();
          ignores.block(partner.id, () => {
            press.answer(() => miniChat.closeOverlay());
            messenger.archiveConversation(id, {
              type: 'memberBlocked',
              text: i18n.format(texts.block, { name: partner.nick }),
              adornment: successPicture,
            });
          });
        },
      ],
      archive: ['Conversationstate_ArchiveChat', () => messenger.archiveConversation(id)],
      complain: [
        'AutoReportMessage_ReportedUser',
        () => {
          const { automaticComplaintCommand: command } = partner;
          // The command itself is the key for running once. A partner without a command skips this
          // step, but the conversation is archived all the same.
          if (command) runOnce(command, () => complain(command));
          // Doesn't wait for the complaint, whose success notice may therefore appear after the
          // conversation was archived.
          messenger.archiveConversation(id, false);
        },
      ],
    };

    // A visible conversation blocked by the contact filter can be archived if it has a latest
    // message. With null there, its sole button is left out. The other kinds depend on the
    // visibility alone.
    const canBeArchived = visibility === 'VISIBLE' && (kind !== 'contactFilter' || latestConversationMessage !== null);
    // Archiving is the one button with a condition. If nothing remains, the whole button row is
    // omitted below.
    const shownButtons = buttons.filter(button => button !== 'archive' || canBeArchived);
    // Lower case, to match the branches in the contact filter text.
    const gender = partner.gender?.toLowerCase();
    return (
      <FlexCol {...bind} alignItems="center" px="base" pt="xlarge" pb="small">
        <Text type="body2" state="secondary" bold textAlign="center">
          {i18n.format(texts[kind], { name: partner.nick, gender })}
        </Text>
        {shownButtons.length > 0 && (
          <Flex mt="base" gap="base" flexWrap="wrap" justifyContent="center">
            {shownButtons.map(button => (
              <TextButton
                key={button}
                kind="outline"
                text={i18n.format(texts[button])}
                testId={testIds[button]}
                onClick={() => {
                  const [event, run] = actions[button];
                  // Logged before the action runs, since the action may archive the conversation
                  // that this panel belongs to.
                  logEvent(event);
                  run();
                }}
              />
            ))}
          </Flex>
        )}
      </FlexCol>
    );
  },
);
