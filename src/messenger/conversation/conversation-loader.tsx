import type { ReactNode } from 'react';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import type { Conversation } from '../cache/records.ts';
import { ConversationLoaderModel, type ConversationLoaderProps } from './conversation-loader-model.ts';

export interface LoadedConversation {
  /** Undefined until the service has told something about it. */
  conversation: Conversation | undefined;
  isLoading: boolean;
  /** Whether older messages are loaded because the conversation begins further up. */
  isSeekingMessage: boolean;
  fetchMoreMessages: () => void;
}

interface LoaderViewProps extends ConversationLoaderProps {
  children: (loaded: LoadedConversation) => ReactNode;
}

/** Loads a conversation, and renders its children with all that is known so far. */
export const ConversationLoader = createInjectedComponent(
  { name: 'ConversationLoader', model: ConversationLoaderModel, props: declareProps<LoaderViewProps>() },
  function ConversationLoader({ model, children }) {
    const { conversation, isLoading, isSeekingMessage, fetchMoreMessages } = model;
    return children({ conversation, isLoading, isSeekingMessage, fetchMoreMessages });
  },
);
