import { type ComponentType, useEffect, useState } from 'react';
import { useService } from '#core/container/container-context.ts';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import type { MessageDescriptor } from '#core/i18n/message-descriptor.ts';
import { $I18n } from '#core/service-ids.ts';
import { OverlayFactory } from '#shell/overlays/overlay-factory.ts';
import { useCloseThisOverlay } from '#shell/overlays/use-close-this-overlay.ts';
import { $OverlayService } from '#shell/service-ids.ts';
import type { IconProps } from '#ui/icons/create-icon.tsx';
import { IconTrash, IconUndo } from '#ui/icons/icons.ts';
import { IconArchive, IconRead, IconUnread } from '#ui/icons/messenger-icons.tsx';
import { ContextMenu } from '#ui/overlays/context-menu.tsx';
import { ContextMenuEntry } from '#ui/overlays/context-menu-entry.tsx';
import type { ShowContextMenu } from '#ui/overlays/menu-buttons.tsx';
import type { ContextMenuAnchor } from '#ui/overlays/place-context-menu.ts';
import { $SnackbarService } from '#ui/service-ids.ts';
import { isConversationUnread } from '../../cache/is-conversation-unread.ts';
import type { Conversation } from '../../cache/records.ts';
import { MenuSeparator } from '../../conversation/message-menu/menu-separator.tsx';
import { $ConversationStore, $MessengerService, $ReadSystemService } from '../../service-ids.ts';
import { conversationMenuEvent } from '../overview-events.ts';
import { conversationActionTexts as texts } from './conversation-action-texts.ts';

interface MenuProps extends ContextMenuAnchor {
  conversationId: string;
}

interface Entry {
  readonly text: MessageDescriptor;
  readonly icon: ComponentType<IconProps>;
  /** The name in analytics. */
  readonly label: string;
  readonly testId?: string;
  run(): void;
}

interface ActionMenuProps extends MenuProps {
  getEntries: (conversation: Conversation) => readonly (Entry | 'separator')[];
}

/** Loads the current state of the conversation first, because the menu's entries depend on it. */
const ActionMenu = createInjectedComponent(
  {
    name: 'ConversationActionMenu',
    inject: { i18n: $I18n, store: $ConversationStore, snackbars: $SnackbarService },
    props: declareProps<ActionMenuProps>(),
  },
  function ConversationActionMenu({ i18n, store, snackbars, conversationId, getEntries, ...anchor }) {
    const close = useCloseThisOverlay();
    useEffect(() => {
      let isOpen = true;
      store.loadConversation(conversationId).then(isLoaded => {
        if (isLoaded || !isOpen) return;
        snackbars.showGenericError();
        close();
      });
      return () => {
        isOpen = false;
      };
    }, [store, snackbars, conversationId, close]);

    const conversation = store.conversationOf(conversationId);
    if (!conversation) return null;
    return (
      <ContextMenu {...anchor} closeContextMenu={close}>
        {getEntries(conversation).map(entry =>
          entry === 'separator' ? (
            <MenuSeparator key={entry} />
          ) : (
            <ContextMenuEntry
              key={entry.text.id}
              icon={entry.icon}
              text={i18n.format(entry.text)}
              testId={entry.testId}
              onClick={() => {
                conversationMenuEvent.track(`ConversationMenu_${entry.label}`);
                entry.run();
                close();
              }}
            />
          ),
        )}
      </ContextMenu>
    );
  },
);

function ConversationContextMenuBase(props: MenuProps) {
  const messenger = useService($MessengerService);
  const reads = useService($ReadSystemService);
  const { conversationId: id } = props;
  const markRead: Entry = {
    text: texts.markRead,
    icon: IconRead,
    label: 'MarkAsRead',
    testId: 'conversation-menu-mark-read',
    run: () => reads.markConversationsAsRead([id]),
  };
  const markUnread: Entry = {
    text: texts.markUnread,
    icon: IconUnread,
    label: 'MarkAsUnread',
    testId: 'conversation-menu-mark-unread',
    run: () => reads.markConversationAsUnread(id),
  };
  return (
    <ActionMenu
      {...props}
      getEntries={({ readState }) => [
        isConversationUnread(readState) ? markRead : markUnread,
        'separator',
        {
          text: texts.archive,
          icon: IconArchive,
          label: 'ArchiveChat',
          run: () => messenger.archiveConversation(id),
        },
        { text: texts.delete, icon: IconTrash, label: 'DeleteChat', run: () => messenger.deleteConversation(id) },
      ]}
    />
  );
}

function ArchivedConversationContextMenuBase(props: MenuProps) {
  const messenger = useService($MessengerService);
  const { conversationId: id } = props;
  return (
    <ActionMenu
      {...props}
      getEntries={() => [
        { text: texts.delete, icon: IconArchive, label: 'DeleteChat', run: () => messenger.deleteConversation(id) },
        { text: texts.restore, icon: IconUndo, label: 'RestoreChat', run: () => messenger.restoreConversation(id) },
      ]}
    />
  );
}

const toTagData = ({ conversationId }: MenuProps) => ({ conversationId });

export const conversationContextMenuOverlay = new OverlayFactory(ConversationContextMenuBase, toTagData);
export const archivedConversationContextMenuOverlay = new OverlayFactory(
  ArchivedConversationContextMenuBase,
  toTagData,
);

/** Returns the menu of one row. Each row stores whether its menu is open, so that the others aren't rendered again. */
export function useConversationContextMenu(conversationId: string, isArchive: boolean) {
  const overlays = useService($OverlayService);
  const [isOpen, setOpen] = useState(false);
  const show: ShowContextMenu = (chevronX, chevronY, chevronWidth, chevronHeight) => {
    const menu = overlays.showOverlayIfNotVisible(
      isArchive ? archivedConversationContextMenuOverlay : conversationContextMenuOverlay,
      { conversationId, chevronX, chevronY, chevronWidth, chevronHeight },
    );
    if (!menu) return;
    setOpen(true);
    menu.onClosedEvent.one(() => setOpen(false));
  };
  return { isOpen, show };
}
