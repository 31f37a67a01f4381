import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { InputBarPlugins } from '#shell/autocomplete/input-bar-plugins.tsx';
import { $AutocompleteProviderService } from '#shell/service-ids.ts';
import { RichInput } from '#ui/input/rich-input.tsx';
import { Flex } from '#ui/layout/box.tsx';
import { ChatInputModel, type ChatInputProps } from './chat-input-model.ts';
import { SlashPlugin } from './slash/slash-plugin.tsx';

/** The input for messages to the channel. */
export const ChatInput = createInjectedComponent(
  {
    name: 'ChatInput',
    model: ChatInputModel,
    inject: { suggestions: $AutocompleteProviderService },
    props: declareProps<ChatInputProps>(),
  },
  function ChatInput({ model, suggestions, channel }) {
    const { autocompleteSlashCommands } = suggestions;
    return (
      <Flex flexShrink={0} style={{ pointerEvents: model.preventEvents ? 'none' : undefined }}>
        <RichInput
          editorRef={editor => {
            model.editor = editor;
          }}
          recipient={channel.name}
          onSubmit={model.sendText}
          onChange={model.handleChange}
          plugins={anchor => (
            <>
              {autocompleteSlashCommands && <SlashPlugin anchor={anchor} />}
              <InputBarPlugins anchor={anchor} />
            </>
          )}
        />
      </Flex>
    );
  },
);
