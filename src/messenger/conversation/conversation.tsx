import { useService } from '#core/container/container-context.ts';
import { namedObserver } from '#core/container/named-observer.ts';
import { $ScreenService } from '#core/service-ids.ts';
import { usePartner } from '../cache/use-partner.ts';
import type { ConversationParams } from '../messenger-route-view-state.ts';
import { messengerNavigation } from '../screens/messenger-navigation.ts';
import { ConversationBackground } from './conversation-background.tsx';
import { ConversationBody } from './conversation-body.tsx';
import { ConversationLoader, type LoadedConversation } from './conversation-loader.tsx';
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
          autoFocus={params.autoFocus}
          indentInput={screenWidth !== 'XS'}
        />
      )}
    </ConversationBackground>
  );
});

/** The screen of one conversation. */
export function Conversation() {
  const params = messengerNavigation.useParams('conversation');
  if (!params) return null;
  const { conversationId, scrollToMessageId } = params;
  return (
    <ConversationLoader key={`${conversationId} ${scrollToMessageId}`} {...{ conversationId, scrollToMessageId }}>
      {loaded => <ConversationScreen params={params} {...loaded} />}
    </ConversationLoader>
  );
}
