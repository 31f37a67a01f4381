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

/** The button that opens the conversation's menu. */
export function ConversationOverflowMenu(props: ConversationOverflowMenuProps) {
  const overlays = useService($OverlayService);
  const open = (chevronX: number, chevronY: number, chevronWidth: number, chevronHeight: number) => {
    titlebarEvent.track('Titlebar_OpenMenu');
    const anchor = { chevronX, chevronY, chevronWidth, chevronHeight };
    overlays.showOverlay({ view: createElement(ConversationOverflowContextMenu, { ...props, ...anchor }) });
  };
  return <OverflowMenuButton showOverflowMenu={open} testId="conversation-overflow" />;
}
