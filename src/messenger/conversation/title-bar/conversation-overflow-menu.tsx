import { createElement } from 'react';
import { useService } from '#core/container/container-context.ts';
import { $OverlayService } from '#shell/service-ids.ts';
import { OverflowMenuButton } from '#ui/overlays/menu-buttons.tsx';
import { titlebarEvent } from '../../conversation-events.ts';
import { ConversationOverflowContextMenu } from './conversation-overflow-context-menu.tsx';

interface ConversationOverflowMenuProps {
  conversationId: string;
  onConversationDeleted: () => void;
}

/** The three dots that lead to what can be done with a conversation. */
export function ConversationOverflowMenu(props: ConversationOverflowMenuProps) {
  const overlays = useService($OverlayService);
  const open = (chevronX: number, chevronY: number, chevronWidth: number, chevronHeight: number) => {
    titlebarEvent.track('Titlebar_OpenMenu');
    const anchor = { chevronX, chevronY, chevronWidth, chevronHeight };
    overlays.showOverlay({ view: createElement(ConversationOverflowContextMenu, { ...props, ...anchor }) });
  };
  return <OverflowMenuButton showOverflowMenu={open} testId="conversation-overflow" />;
}
