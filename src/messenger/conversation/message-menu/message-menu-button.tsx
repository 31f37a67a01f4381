import { type ReactNode, useState } from 'react';
import { useService } from '#core/container/container-context.ts';
import { $OverlayService } from '#shell/service-ids.ts';
import { ChevronMenuButton } from '#ui/overlays/chevron-menu-button.tsx';
import type { Color } from '#ui/theme/color-variable.ts';
import type { Message } from '../../cache/records.ts';
import { messageMenuEvent } from '../../conversation-events.ts';
import { useCanShowPictures } from '../../pictures/use-can-show-pictures.ts';
import { messageContextMenuFactory } from './message-context-menu.tsx';

interface MessageMenuButtonProps {
  message: Message;
  conversationId: string;
  bubbleColor: Color;
  children: ReactNode;
}

/** A message that opens its menu. */
export function MessageMenuButton({ message, conversationId, bubbleColor, children }: MessageMenuButtonProps) {
  const overlays = useService($OverlayService);
  // Stored in each row, so that opening a menu doesn't render the others again.
  const [isOpen, setOpen] = useState(false);
  const open = (chevronX: number, chevronY: number, chevronWidth: number, chevronHeight: number) => {
    const anchor = { chevronX, chevronY, chevronWidth, chevronHeight };
    const menu = overlays.showOverlayIfNotVisible(messageContextMenuFactory, { message, conversationId, ...anchor });
    if (!menu) return;
    messageMenuEvent.track('MessageMenu_OpenMenu');
    setOpen(true);
    menu.onClosedEvent.one(() => setOpen(false));
  };
  return (
    <ChevronMenuButton
      showContextMenu={open}
      isMenuActive={isOpen}
      chevronBackgroundColor={bubbleColor}
      testId="message-context-menu"
    >
      {children}
    </ChevronMenuButton>
  );
}

/** Pictures have no menu until the member has allowed those of their sender. */
export function PictureMenuButton(props: MessageMenuButtonProps) {
  const canShow = useCanShowPictures(props.message.sender.id, false);
  return canShow ? <MessageMenuButton {...props} /> : props.children;
}
