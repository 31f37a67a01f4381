import type { ReactNode } from 'react';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import type { Conversation } from '../cache/records.ts';
import type { ConversationBodyProps } from './conversation-body.tsx';
import { ConversationLoaderModel, type ConversationLoaderProps } from './conversation-loader-model.ts';

interface LoaderViewProps extends ConversationLoaderProps {
  children: (conversation: Conversation | undefined, body: Omit<ConversationBodyProps, 'conversation'>) => ReactNode;
}

/** Hands on a conversation as soon as anything of it is known. */
export const ConversationLoader = createInjectedComponent(
  { name: 'ConversationLoader', model: ConversationLoaderModel, props: declareProps<LoaderViewProps>() },
  function ConversationLoader({ model, scrollToMessageId, children }) {
    const { conversation, isLoading, isFetchingMessages, initialLoading, fetchMoreMessages } = model;
    return children(conversation, {
      isLoading: isLoading || isFetchingMessages,
      initialLoading,
      scrollToMessageId,
      fetchMoreMessages,
    });
  },
);
