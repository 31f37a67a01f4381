import type { ReactNode } from 'react';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import type { Conversation } from '../cache/records.ts';
import { ConversationLoaderModel, type ConversationLoaderProps } from './conversation-loader-model.ts';

export interface LoadedConversation {
  /** Nothing until anything is known of it. */
  conversation: Conversation | undefined;
  isLoading: boolean;
  /** Whether older messages are loaded because the conversation begins further up. */
  isSeekingMessage: boolean;
  fetchMoreMessages: () => void;
}

interface LoaderViewProps extends ConversationLoaderProps {
  children: (loaded: LoadedConversation) => ReactNode;
}

/** Hands on a conversation as soon as anything of it is known. */
export const ConversationLoader = createInjectedComponent(
  { name: 'ConversationLoader', model: ConversationLoaderModel, props: declareProps<LoaderViewProps>() },
  function ConversationLoader({ model, children }) {
    const { conversation, isLoading, isSeekingMessage, fetchMoreMessages } = model;
    return children({ conversation, isLoading, isSeekingMessage, fetchMoreMessages });
  },
);
