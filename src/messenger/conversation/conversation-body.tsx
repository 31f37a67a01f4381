import { useMemo, useRef } from 'react';
import { useService } from '#core/container/container-context.ts';
import { namedObserver } from '#core/container/named-observer.ts';
import { useServiceLoader } from '#core/modules/use-service-loader.ts';
import { $ScreenService } from '#core/service-ids.ts';
import { $ProfileNavigationService } from '#profile/service-ids.ts';
import { Box } from '#ui/layout/box.tsx';
import { KeyboardAvoidanceView } from '#ui/layout/keyboard-avoidance.tsx';
import type { DockedListHandle } from '#ui/lists/docked-list.tsx';
import type { Conversation } from '../cache/records.ts';
import { usePartner } from '../cache/use-partner.ts';
import { ConversationContext, type ConversationContextValue } from './conversation-context.ts';
import { ConversationHistory } from './history/conversation-history.tsx';
import { ConversationInput } from './input/conversation-input.tsx';

export interface ConversationBodyProps {
  conversation: Conversation;
  isLoading: boolean;
  initialLoading: boolean;
  scrollToMessageId?: string;
  fetchMoreMessages: () => void;
}

/** The messages of a conversation, and the field to answer. The screen and the mini chat both show it. */
export const ConversationBody = namedObserver<ConversationBodyProps>('ConversationBody', props => {
  const { conversation, ...history } = props;
  const { isStackedLayout } = useService($ScreenService);
  const loadProfiles = useServiceLoader($ProfileNavigationService);
  const list = useRef<DockedListHandle>(null);
  const partner = usePartner(conversation);
  const context = useMemo<ConversationContextValue>(
    () => ({
      conversationId: conversation.id,
      isStackedLayout,
      openProfile: userId => void loadProfiles().then(profiles => profiles.showProfile(userId, 'Conversation')),
    }),
    [conversation.id, isStackedLayout, loadProfiles],
  );
  return (
    <ConversationContext value={context}>
      <KeyboardAvoidanceView style={{ display: 'flex', flexDirection: 'column', flex: 1, minHeight: 0 }}>
        <Box position="relative" flex={1} minHeight={0}>
          <ConversationHistory conversationId={conversation.id} listRef={list} {...history} />
        </Box>
        {partner?.canReceiveMessages && partner.isAllowedByContactFilter && (
          <ConversationInput conversationId={conversation.id} onMessageSent={() => list.current?.scrollToBottom()} />
        )}
      </KeyboardAvoidanceView>
    </ConversationContext>
  );
});
