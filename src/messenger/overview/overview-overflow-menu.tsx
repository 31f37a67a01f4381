import { useState } from 'react';
import { useService } from '#core/container/container-context.ts';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { $I18n } from '#core/service-ids.ts';
import { $ClientSettingsService } from '#settings/service-ids.ts';
import { OverlayFactory } from '#shell/overlays/overlay-factory.ts';
import { useCloseThisOverlay } from '#shell/overlays/use-close-this-overlay.ts';
import { $OverlayService } from '#shell/service-ids.ts';
import { IconCheckmark } from '#ui/icons/icons.ts';
import { IconArchive, IconRead, IconStar } from '#ui/icons/messenger-icons.tsx';
import { ContextMenu } from '#ui/overlays/context-menu.tsx';
import { ContextMenuEntry, ContextMenuTitle } from '#ui/overlays/context-menu-entry.tsx';
import { OverflowMenuButton, type ShowContextMenu } from '#ui/overlays/menu-buttons.tsx';
import type { ContextMenuAnchor } from '#ui/overlays/place-context-menu.ts';
import { MenuSeparator } from '../conversation/message-menu/menu-separator.tsx';
import { $ReadSystemService } from '../service-ids.ts';
import { conversationListTexts } from './conversation-list-texts.ts';
import { overviewTitlebarEvent } from './overview-events.ts';

const texts = defineTexts({
  view: { id: 'CONTEXT_MENU_VIEW_TITLE', de: 'ANSICHT', en: 'VIEW' },
  all: { id: 'CONTEXT_MENU_SHOW_ALL_MESSAGES', de: 'Alle Nachrichten', en: 'All messages' },
  onlyUnread: {
    id: 'CONTEXT_MENU_SHOW_ONLY_UNREAD_MESSAGES',
    de: 'Nur ungelesene Nachrichten',
    en: 'Only unread messages',
  },
  archive: { id: 'VIEW_ARCHIVED_CONVERSATIONS', de: 'Archivierte Gespräche', en: 'Archived conversations' },
  markAllRead: { id: 'MARK_ALL_AS_READ', de: 'Alles als gelesen markieren', en: 'Mark all as read' },
});

interface OverflowMenuProps extends ContextMenuAnchor {
  navigate: (path: 'starredMessages' | 'archive') => void;
}

/** The menu with the list's filter, and links to the other lists. */
const MessengerOverviewOverflowContextMenu = createInjectedComponent(
  {
    name: 'MessengerOverviewOverflowContextMenu',
    inject: { i18n: $I18n, settings: $ClientSettingsService, reads: $ReadSystemService },
    props: declareProps<OverflowMenuProps>(),
  },
  function MessengerOverviewOverflowContextMenu({ i18n, settings, reads, navigate, ...anchor }) {
    const close = useCloseThisOverlay();
    const choose = (act: () => void, label?: string) => () => {
      close();
      if (label) overviewTitlebarEvent.track(label);
      act();
    };
    const checkFor = (filter: string) => (settings.conversationListFilterType === filter ? IconCheckmark : 'none');
    return (
      <ContextMenu {...anchor} closeContextMenu={close}>
        <ContextMenuTitle text={i18n.format(texts.view)} />
        <ContextMenuEntry
          icon={checkFor('ALL_MESSAGES')}
          text={i18n.format(texts.all)}
          onClick={choose(() => settings.setConversationListFilterType('ALL_MESSAGES'))}
        />
        <ContextMenuEntry
          icon={checkFor('UNREAD_MESSAGES')}
          text={i18n.format(texts.onlyUnread)}
          onClick={choose(() => settings.setConversationListFilterType('UNREAD_MESSAGES'))}
        />
        <MenuSeparator />
        <ContextMenuEntry
          icon={IconStar}
          text={i18n.format(conversationListTexts.starred)}
          testId="show-starred-messages"
          onClick={choose(() => navigate('starredMessages'), 'Titlebar_ShowMarkedMessages')}
        />
        <ContextMenuEntry
          icon={IconArchive}
          text={i18n.format(texts.archive)}
          onClick={choose(() => navigate('archive'), 'Titlebar_ShowArchive')}
        />
        <MenuSeparator />
        <ContextMenuEntry
          icon={IconRead}
          text={i18n.format(texts.markAllRead)}
          testId="messenger-overflow-menu-mark-all-read"
          onClick={choose(() => reads.markAllConversationsAsRead(), 'Titlebar_MarkAllAsRead')}
        />
      </ContextMenu>
    );
  },
);

const overviewOverflowMenuFactory = new OverlayFactory(MessengerOverviewOverflowContextMenu);

export function OverviewOverflowMenuButton({ navigate }: Pick<OverflowMenuProps, 'navigate'>) {
  const overlays = useService($OverlayService);
  const [isOpen, setOpen] = useState(false);
  const open: ShowContextMenu = (chevronX, chevronY, chevronWidth, chevronHeight) => {
    overviewTitlebarEvent.track('Titlebar_OpenMenu');
    const anchor = { chevronX, chevronY, chevronWidth, chevronHeight };
    const menu = overlays.showOverlayIfNotVisible(overviewOverflowMenuFactory, { navigate, ...anchor });
    if (!menu) return;
    setOpen(true);
    menu.onClosedEvent.one(() => setOpen(false));
  };
  return <OverflowMenuButton showOverflowMenu={open} isMenuActive={isOpen} testId="messenger-overflow" />;
}
