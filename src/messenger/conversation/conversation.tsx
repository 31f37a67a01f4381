/*
 * Turns the params of the `conversation` route into a loaded screen. `Conversation` mounts a
 * loader for them, and the loader's state reaches `ConversationScreen` through the render
 * function. The title bar hook runs even before the partner is known, while the body waits for
 * both conversation and partner.
 */
import { useService } from '#core/container/container-context.ts';
import { namedObserver } from '#core/container/named-observer.ts';
import { $ScreenService } from '#core/service-ids.ts';
import { usePartner } from '../cache/use-partner.ts';
import type { ConversationParams } from '../messenger-route-view-state.ts';
import { messengerNavigation } from '../screens/messenger-router.ts';
import { ConversationBackground } from './conversation-background.tsx';
import { ConversationBody } from './conversation-body.tsx';
import { ConversationLoader, type LoadedConversation } from './conversation-loader.tsx';
import { isJumpOfThisPage } from './message-jump.ts';
import { useConversationTitleBar } from './title-bar/use-conversation-title-bar.tsx';

interface ScreenProps extends LoadedConversation {
  params: ConversationParams;
}

const ConversationScreen = namedObserver<ScreenProps>('ConversationScreen', ({ params, conversation, ...loading }) => {
  const { screenWidth } = useService($ScreenService);
  const partner = usePartner(conversation);
  useConversationTitleBar(params, partner);
  return (
    <ConversationBackground>
      {conversation && partner && (
        <ConversationBody
          {...loading}
          conversation={conversation}
          partner={partner}
          scrollToMessageId={params.scrollToMessageId}
          jump={params.jump}
          autoFocus={params.autoFocus}
          indentInput={screenWidth !== 'XS'}
        />
      )}
    </ConversationBackground>
  );
});

export function Conversation() {
  const opened = messengerNavigation.useParams('conversation');
  if (!opened) return null;
  // If `isJumpOfThisPage` rejects the number, the target message goes with it, so the loader looks
  // for unread messages instead of paging back.
  const params = isJumpOfThisPage(opened.jump) ? opened : { ...opened, scrollToMessageId: undefined, jump: undefined };
  const { conversationId, scrollToMessageId, jump } = params;
  // The loader's model takes its props only in its constructor. A changed key, such as "c1 1"
  // becoming "c1 2", mounts a new one that seeks the message again.
  return (
    <ConversationLoader key={`${conversationId} ${jump}`} {...{ conversationId, scrollToMessageId }}>
      {loaded => <ConversationScreen params={params} {...loaded} />}
    </ConversationLoader>
  );
}
