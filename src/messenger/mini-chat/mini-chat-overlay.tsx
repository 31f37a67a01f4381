import { type CSSProperties, useRef, useState } from 'react';
import { createInjectedComponent } from '#core/container/injected-component.tsx';
import { $KeyboardService, $NativeBackgroundStore } from '#core/service-ids.ts';
import { $OverlayService } from '#shell/service-ids.ts';
import { useDialogFocus } from '#ui/overlays/dialog-focus.ts';
import { useEscape } from '#ui/overlays/escape-key.ts';
import { ZIndexLayer } from '#ui/theme/tokens.ts';
import { $MessengerMiniChatService } from '../service-ids.ts';
import { MiniChat } from './mini-chat.tsx';
import { MiniChatHeadStrip } from './mini-chat-head-strip.tsx';
import './mini-chat.css';

/** The latest conversations and one of them, over whatever the member is doing. */
export const MiniChatOverlay = createInjectedComponent(
  {
    name: 'MiniChatOverlay',
    inject: {
      miniChat: $MessengerMiniChatService,
      overlays: $OverlayService,
      background: $NativeBackgroundStore,
      keyboard: $KeyboardService,
    },
  },
  function MiniChatOverlay({ miniChat, overlays, background, keyboard }) {
    const { activeConversationId } = miniChat;
    const close = () => miniChat.closeOverlay();
    const element = useRef<HTMLDivElement>(null);
    const keepFocus = useDialogFocus(element);
    useEscape(close);
    // Above the layers that were open; those that open from here lie above it.
    const [zIndex] = useState(() =>
      Math.max(ZIndexLayer.OVERLAY, ...overlays.overlays.map(({ zIndex: layer = 0 }) => layer)),
    );
    const { color, type } = background.topBackgroundStyle;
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
