/*
 * Provides the context menu of a starred message as an overlay, with a single entry that removes
 * the star. The factory joins the component with a function that reduces its props to the
 * message's id. The anchor values arrive together with the message and are handed on to the menu
 * unchanged.
 */
import { useService } from '#core/container/container-context.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { $I18n } from '#core/service-ids.ts';
import { OverlayFactory } from '#shell/overlays/overlay-factory.ts';
import { useCloseThisOverlay } from '#shell/overlays/use-close-this-overlay.ts';
import { IconStartOff } from '#ui/icons/messenger-icons.tsx';
import { ContextMenu } from '#ui/overlays/context-menu.tsx';
import { ContextMenuEntry } from '#ui/overlays/context-menu-entry.tsx';
import type { ContextMenuAnchor } from '#ui/overlays/place-context-menu.ts';
import { $StarMessageService } from '../../service-ids.ts';

const texts = defineTexts({
  unstar: { id: 'CONTEXT_MENU_UNSTAR', de: 'Markierung aufheben', en: 'Remove star' },
});

interface StarredMessageContextMenuProps extends ContextMenuAnchor {
  /**
   * Nothing but the id is read, so callers can pass any object that has one.
   */
  message: { readonly id: string };
}

function StarredMessageContextMenu({ message, ...anchor }: StarredMessageContextMenuProps) {
  const i18n = useService($I18n);
  const stars = useService($StarMessageService);
  const close = useCloseThisOverlay();
  // Closes the menu without using what the star service returns.
  const unstar = () => {
    stars.unStarMessage(message.id);
    close();
  };
  return (
    <ContextMenu {...anchor} closeContextMenu={close}>
      <ContextMenuEntry icon={IconStartOff} text={i18n.format(texts.unstar)} onClick={unstar} testId="star-message" />
    </ContextMenu>
  );
}

export const starredMessageContextMenuFactory = new OverlayFactory(StarredMessageContextMenu, ({ message }) => ({
  messageId: message.id,
}));
