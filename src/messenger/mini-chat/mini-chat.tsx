/*
 * Loads one conversation and lays it out as a header above a body. `MiniChat` supplies the frame
 * and the loader, whose result goes to `MiniChatPanel`; that derives the partner and picks the bot
 * body or the ordinary one. The header doesn't wait for either, so its close button is there while
 * the conversation is still missing.
 */
import { isTolvar } from '#connection/user/is-tolvar.ts';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { usePartner } from '../cache/use-partner.ts';
import { ConversationBackground } from '../conversation/conversation-background.tsx';
import { ConversationBody } from '../conversation/conversation-body.tsx';
import { ConversationLoader, type LoadedConversation } from '../conversation/conversation-loader.tsx';
import { $MessengerMiniChatService } from '../service-ids.ts';
import { BotConversationBody } from './bot-conversation-body.tsx';
import { MiniChatHeader } from './mini-chat-header.tsx';

/** The conversation inside the mini chat. */
export function MiniChat({ conversationId }: { conversationId: string }) {
  return (
    <div className="panel">
      <ConversationLoader conversationId={conversationId}>
        {loaded => <MiniChatPanel {...loaded} conversationId={conversationId} />}
      </ConversationLoader>
    </div>
  );
}

/**
 * Takes `conversationId` apart from `conversation`, since the latter can be undefined when the
 * header already needs the id. The remaining loader props are passed on untouched to the ordinary
 * body.
 */
const MiniChatPanel = createInjectedComponent(
  {
    name: 'MiniChatPanel',
    inject: { miniChat: $MessengerMiniChatService },
    props: declareProps<LoadedConversation & { conversationId: string }>(),
  },
  function MiniChatPanel({ miniChat, conversationId, conversation, ...loading }) {
    const partner = usePartner(conversation);
    // Undefined while the partner is unknown, so an empty background is shown at first, even for a
    // partner who turns out to be a bot.
    const isBot = partner && (partner.isAppBot || isTolvar(partner));
    return (
      <>
        <MiniChatHeader conversationId={conversationId} partner={partner} />
        {isBot ? (
          <BotConversationBody bot={partner} />
        ) : (
          <ConversationBackground>
            {conversation && partner && (
              <ConversationBody
                {...loading}
                conversation={conversation}
                partner={partner}
                autoFocus={miniChat.shouldAutoFocus}
                indentInput
                isInMiniChat
              />
            )}
          </ConversationBackground>
        )}
      </>
    );
  },
);
