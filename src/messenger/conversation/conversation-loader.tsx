import type { ReactNode } from 'react';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import type { Conversation } from '../cache/records.ts';
import { ConversationLoaderModel, type ConversationLoaderProps } from './conversation-loader-model.ts';

export interface LoadedConversation {
  /** Undefined until the service has answered. */
  conversation: Conversation | undefined;
  isLoading: boolean;
  /** True while older messages are loaded because the conversation opens at one of them. */
  isSeekingMessage: boolean;
  fetchMoreMessages: () => void;
}

interface LoaderViewProps extends ConversationLoaderProps {
  children: (loaded: LoadedConversation) => ReactNode;
}

/** Loads a conversation, and passes everything known so far to its children. */
export const ConversationLoader = createInjectedComponent(
  { name: 'ConversationLoader', model: ConversationLoaderModel, props: declareProps<LoaderViewProps>() },
  function ConversationLoader({ model, children }) {
    const { conversation, isLoading, isSeekingMessage, fetchMoreMessages } = model;
    return children({ conversation, isLoading, isSeekingMessage, fetchMoreMessages });
  },
);
