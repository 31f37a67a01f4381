import { createElement } from 'react';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { FormattedText } from '#core/formatted-text/formatted-text.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { $I18n, $NativeShell } from '#core/service-ids.ts';
import { OverlayFactory } from '#shell/overlays/overlay-factory.ts';
import { useCloseThisOverlay } from '#shell/overlays/use-close-this-overlay.ts';
import { $OverlayService } from '#shell/service-ids.ts';
import { IconCopy, IconForward, IconReply, IconStar, IconStartOff } from '#ui/icons/messenger-icons.tsx';
import { ContextMenu } from '#ui/overlays/context-menu.tsx';
import { ContextMenuEntry } from '#ui/overlays/context-menu-entry.tsx';
import type { ContextMenuAnchor } from '#ui/overlays/place-context-menu.ts';
import { isSnap } from '../../cache/message-kinds.ts';
import type { Message } from '../../cache/records.ts';
import { messageMenuEvent } from '../../conversation-events.ts';
import { $MessengerConversationService, $StarMessageService } from '../../service-ids.ts';
import { ChooseContactModal } from '../forward/late-choose-contact-modal.tsx';
import { MenuSeparator } from './menu-separator.tsx';

const texts = defineTexts({
  reply: { id: 'CONTEXT_MENU_CITE', de: 'Antworten', en: 'Reply' },
  forward: { id: 'CONTEXT_MENU_FORWARD', de: 'Weiterleiten', en: 'Forward' },
  copy: { id: 'CONTEXT_MENU_COPY', de: 'Kopieren', en: 'Copy' },
  star: { id: 'CONTEXT_MENU_STAR', de: 'Nachricht markieren', en: 'Mark message' },
  unstar: { id: 'CONTEXT_MENU_UNSTAR', de: 'Markierung aufheben', en: 'Remove star' },
});

interface MessageContextMenuProps extends ContextMenuAnchor {
  message: Message;
  conversationId: string;
}

/** Returns the text of a message or of the one that it forwards. Undefined for other kinds. */
function getCopiedText({ content }: Message): string | undefined {
  const words = content.__typename === 'ConversationForwardedMessageContent' ? content.nestedMessage.content : content;
  switch (content.__typename) {
    case 'ConversationTextMessageContent':
    case 'ConversationQuotedMessageContent':
    case 'ConversationForwardedMessageContent':
      return FormattedText.asText(FormattedText.read('formattedText' in words ? words.formattedText : undefined));
    default:
      return undefined;
  }
}

/** The menu with the actions for a message. */
const MessageContextMenu = createInjectedComponent(
  {
    name: 'MessageContextMenu',
    inject: {
      i18n: $I18n,
      overlays: $OverlayService,
      shell: $NativeShell,
      stars: $StarMessageService,
      conversations: $MessengerConversationService,
    },
    props: declareProps<MessageContextMenuProps>(),
  },
  function MessageContextMenu({ i18n, overlays, shell, stars, conversations, message, conversationId, ...anchor }) {
    const close = useCloseThisOverlay();
    const copiedText = getCopiedText(message);
    const isStarred = 'starred' in message.content && message.content.starred;
    const choose = (label: string, act: () => void) => () => {
      messageMenuEvent.track(`MessageMenu_${label}`);
      act();
    };

    const reply = choose('QuoteMessage', () => {
      conversations.getOrCreateClientConversationState(conversationId).setSelectedMessageToQuote(message);
      close();
    });
    const forward = choose('ForwardMessage', () => {
      close();
      // Turning a tablet changes the address. The dialog closes by itself when its conversation is left.
      const view = createElement(ChooseContactModal, { message, conversationId });
      overlays.showOverlay({ view, keepOnLocationChange: true });
    });
    const copy = choose('CopyMessage', () => shell.clipboard.write(copiedText ?? '').then(close));
    const star = choose(isStarred ? 'UnstarMessage' : 'StarMessage', () => {
      if (isStarred) stars.unStarMessage(message.id);
      else stars.starMessage(message.id);
      close();
    });
    return (
      <ContextMenu {...anchor} closeContextMenu={close}>
        <ContextMenuEntry
          icon={IconReply}
          text={i18n.format(texts.reply)}
          onClick={reply}
          disabled={isSnap(message)}
          testId="context-menu-quote-message"
        />
        <ContextMenuEntry
          icon={IconForward}
          text={i18n.format(texts.forward)}
          onClick={forward}
          disabled={isSnap(message)}
          testId="context-menu-forward-message"
        />
        <ContextMenuEntry
          icon={IconCopy}
          text={i18n.format(texts.copy)}
          onClick={copy}
          disabled={copiedText === undefined}
          testId="context-menu-copy-message"
        />
        <MenuSeparator />
        <ContextMenuEntry
          icon={isStarred ? IconStartOff : IconStar}
          text={i18n.format(isStarred ? texts.unstar : texts.star)}
          onClick={star}
          testId="star-message"
        />
      </ContextMenu>
    );
  },
);

export const messageContextMenuFactory = new OverlayFactory(MessageContextMenu, ({ message }) => ({
  messageId: message.id,
}));
