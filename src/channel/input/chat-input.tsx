import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { RichInput } from '#ui/input/rich-input.tsx';
import { ChatInputModel, type ChatInputProps } from './chat-input-model.ts';

/** Where the member writes to the channel. */
export const ChatInput = createInjectedComponent(
  { name: 'ChatInput', model: ChatInputModel, props: declareProps<ChatInputProps>() },
  function ChatInput({ model }) {
    return <RichInput onSubmit={model.sendText} />;
  },
);
