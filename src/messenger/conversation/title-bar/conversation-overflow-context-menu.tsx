import type { ComponentType } from 'react';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { currentPress } from '#core/environment/press.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import type { MessageDescriptor } from '#core/i18n/message-descriptor.ts';
import { $I18n } from '#core/service-ids.ts';
import { $ClientSettingsService } from '#settings/service-ids.ts';
import { useCloseThisOverlay } from '#shell/overlays/use-close-this-overlay.ts';
import type { IconProps } from '#ui/icons/create-icon.tsx';
import { IconCheckmark, IconTrash, IconUndo } from '#ui/icons/icons.ts';
import { IconArchive, IconImageBlock, IconImagePermit, IconRead, IconUnread } from '#ui/icons/messenger-icons.tsx';
import { ContextMenu } from '#ui/overlays/context-menu.tsx';
import { ContextMenuEntry } from '#ui/overlays/context-menu-entry.tsx';
import type { ContextMenuAnchor } from '#ui/overlays/place-context-menu.ts';
import { $SnackbarService } from '#ui/service-ids.ts';
import { isConversationUnread } from '../../cache/is-conversation-unread.ts';
import { usePartner } from '../../cache/use-partner.ts';
import { titlebarEvent } from '../../conversation-events.ts';
import { conversationActionTexts } from '../../overview/row/conversation-action-texts.ts';
import {
  $ConversationStore,
  $MessengerImageService,
  $MessengerService,
  $ReadSystemService,
} from '../../service-ids.ts';
import { MenuSeparator } from '../message-menu/menu-separator.tsx';

const texts = defineTexts({
  blockImages: { id: 'OVERFLOW_DISALLOW_IMAGES', de: 'Bilder blockieren', en: 'Block images' },
  allowImages: { id: 'OVERFLOW_ALLOW_IMAGES', de: 'Bilder zulassen', en: 'Allow images' },
  showMentorBar: { id: 'SHOW_MENTORBAR', de: 'Mentorbar dauerhaft einblenden', en: 'Show mentor bar permanently' },
});

interface Entry {
  readonly text: MessageDescriptor;
  readonly icon: ComponentType<IconProps> | 'none';
  readonly isShown?: boolean;
  readonly isDisabled?: boolean;
  readonly testId?: string;
  /** The name in analytics. */
  readonly label: string;
  run(): void;
}

interface OverflowMenuProps extends ContextMenuAnchor {
  conversationId: string;
  onConversationDeleted?: () => void;
}

/** The menu with the actions for a conversation. */
export const ConversationOverflowContextMenu = createInjectedComponent(
  {
    name: 'ConversationOverflowContextMenu',
    inject: {
      i18n: $I18n,
      store: $ConversationStore,
      messenger: $MessengerService,
      reads: $ReadSystemService,
      images: $MessengerImageService,
      settings: $ClientSettingsService,
      snackbars: $SnackbarService,
    },
    props: declareProps<OverflowMenuProps>(),
  },
  function ConversationOverflowContextMenu(props) {
    const { i18n, store, messenger, reads, images, settings, snackbars } = props;
    const { conversationId: id, onConversationDeleted, ...anchor } = props;
    const close = useCloseThisOverlay();
    const conversation = store.conversationOf(id);
    const partner = usePartner(conversation);
    const isNew = !conversation?.latestConversationMessage;
    const isUnread = conversation && isConversationUnread(conversation.readState);
    const visibility = conversation?.visibility;
    const { mentorBarExtended } = settings;

    const deleteConversation = async () => {
      const press = currentPress();
      await messenger.deleteConversation(id);
      if (messenger.getOpenConversationId() === id) press.answer(() => onConversationDeleted?.());
    };
    const restore: Entry = {
      text: conversationActionTexts.restore,
      icon: IconUndo,
      isShown: conversation && visibility !== 'VISIBLE',
      isDisabled: isNew,
      label: 'RestoreChat',
      run: () => messenger.restoreConversation(id),
    };
    const groups: readonly (readonly Entry[])[] = [
      [
        {
          text: conversationActionTexts.markRead,
          icon: IconRead,
          isShown: isUnread,
          isDisabled: isNew,
          testId: 'conversation-overflow-mark-read',
          label: 'MarkAsRead',
          run: () => reads.markConversationsAsRead([id]),
        },
        {
          text: conversationActionTexts.markUnread,
          icon: IconUnread,
          isShown: !isUnread,
          isDisabled: isNew,
          testId: 'conversation-overflow-mark-unread',
          label: 'MarkAsUnread',
          run() {
            reads.markConversationAsUnread(id);
            if (visibility === 'DELETED') runEntry(restore);
          },
        },
      ],
      [
        partner?.canSendImages
          ? {
              text: texts.blockImages,
              icon: IconImageBlock,
              label: 'DisallowImages',
              run: () => images.blockImages(partner),
            }
          : {
              text: texts.allowImages,
              icon: IconImagePermit,
              isDisabled: !partner,
              label: 'AllowImages',
              run: () => partner && images.allowImages(partner),
            },
      ],
      [
        {
          text: conversationActionTexts.archive,
          icon: IconArchive,
          isShown: visibility === 'VISIBLE',
          isDisabled: isNew,
          label: 'ArchiveChat',
          run: () => messenger.archiveConversation(id),
        },
        {
          text: conversationActionTexts.delete,
          icon: IconTrash,
          isShown: conversation && visibility !== 'DELETED',
          isDisabled: isNew,
          label: 'DeleteChat',
          run: deleteConversation,
        },
        restore,
      ],
      [
        {
          text: texts.showMentorBar,
          icon: mentorBarExtended ? IconCheckmark : 'none',
          isShown: Boolean(partner?.menteeStatus && partner.menteeStatus !== 'None'),
          label: mentorBarExtended ? 'DontShowMentorbarPermanently' : 'ShowMentorbarPermanently',
          run: () => settings.updateMentorBarExtended(!mentorBarExtended).catch(() => snackbars.showGenericError()),
        },
      ],
    ];
    const shownGroups = groups
      .map(entries => entries.filter(({ isShown = true }) => isShown))
      .filter(entries => entries.length > 0);
    return (
      <ContextMenu {...anchor} closeContextMenu={close}>
        {shownGroups.flatMap((entries, group) => [
          group > 0 && <MenuSeparator key={`before ${entries[0]?.label}`} />,
          ...entries.map(entry => (
            <ContextMenuEntry
              key={entry.text.id}
              icon={entry.icon}
              text={i18n.format(entry.text)}
              disabled={entry.isDisabled}
              testId={entry.testId}
              onClick={() => {
                runEntry(entry);
                close();
              }}
            />
          )),
        ])}
      </ContextMenu>
    );
  },
);

function runEntry({ label, run }: Entry): void {
  titlebarEvent.track(`Titlebar_${label}`);
  run();
}
