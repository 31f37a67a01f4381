/*
 * Shows the mini chat as a dialog with the strip of heads and, if there is one, the active
 * conversation. The service owns which conversation is active; this component reads it and asks
 * the service to close on Escape or on a click beside the content. Background style, layer height
 * and keyboard height are injected or taken from context and affect only the styling.
 */
import { type CSSProperties, use, useRef } from 'react';
import { createInjectedComponent } from '#core/container/injected-component.tsx';
import { $KeyboardService, $NativeBackgroundStore } from '#core/service-ids.ts';
import { LayerHeightContext } from '#shell/overlays/layer-heights.ts';
import { useDialogFocus } from '#ui/overlays/dialog-focus.ts';
import { useEscape } from '#ui/overlays/escape-key.ts';
import { $MessengerMiniChatService } from '../service-ids.ts';
import { MiniChat } from './mini-chat.tsx';
import { MiniChatHeadStrip } from './mini-chat-head-strip.tsx';
import './mini-chat.css';

/** The overlay with the latest conversations and the open one. */
export const MiniChatOverlay = createInjectedComponent(
  {
    name: 'MiniChatOverlay',
    inject: {
      miniChat: $MessengerMiniChatService,
      background: $NativeBackgroundStore,
      keyboard: $KeyboardService,
    },
  },
  function MiniChatOverlay({ miniChat, background, keyboard }) {
    // Also serves as the `key` of `MiniChat`, so switching conversations mounts a new instance and
    // no component state carries over. Without an active id only the strip is shown.
    const { activeConversationId } = miniChat;
    const close = () => miniChat.closeOverlay();
    const element = useRef<HTMLDivElement>(null);
    const keepFocus = useDialogFocus(element);
    useEscape(close);
    const zIndex = use(LayerHeightContext);
    const { color, type } = background.topBackgroundStyle;
    // Clicks inside the content bubble up to this element too; comparing `target` with
    // `currentTarget` keeps them from closing the overlay.
    return (
      <div
        ref={element}
        role="dialog"
        aria-label="Mini-Chat"
        tabIndex={-1}
        className={`Mur-MiniChat content-is-${type}`}
        style={{ '--edge-color': color, zIndex } as CSSProperties}
        onClick={event => event.target === event.currentTarget && close()}
        onKeyDown={keepFocus}
      >
        <div className="content" style={{ maxHeight: `calc(100% - ${keyboard.coveredHeight}px)` }}>
          <MiniChatHeadStrip />
          {activeConversationId && <MiniChat key={activeConversationId} conversationId={activeConversationId} />}
        </div>
      </div>
    );
  },
);
