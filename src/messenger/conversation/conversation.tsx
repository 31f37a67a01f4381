import { FlexCol } from '#ui/layout/box.tsx';
import type { Conversation as ConversationRecord } from '../cache/records.ts';
import { messengerNavigation } from '../screens/messenger-navigation.ts';
import { ConversationBody, type ConversationBodyProps } from './conversation-body.tsx';
import { ConversationLoader } from './conversation-loader.tsx';
import { useConversationTitleBar } from './title-bar/use-conversation-title-bar.tsx';

interface ScreenProps {
  conversation: ConversationRecord | undefined;
  body: Omit<ConversationBodyProps, 'conversation'>;
}

function ConversationScreen({ conversation, body }: ScreenProps) {
  useConversationTitleBar(conversation);
  return (
    <FlexCol flex={1} minHeight={0} overflow="hidden" bg="contentBgAtom">
      {conversation && <ConversationBody conversation={conversation} {...body} />}
    </FlexCol>
  );
}

/** The screen of one conversation. */
export function Conversation() {
  const { conversationId, scrollToMessageId } = messengerNavigation.useParams('conversation') ?? {};
  if (!conversationId) return null;
  return (
    <ConversationLoader key={`${conversationId} ${scrollToMessageId}`} {...{ conversationId, scrollToMessageId }}>
      {(conversation, body) => <ConversationScreen conversation={conversation} body={body} />}
    </ConversationLoader>
  );
}
