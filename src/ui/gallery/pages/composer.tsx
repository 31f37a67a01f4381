/*
 * Lets two rich text inputs be tried out, one inside the scrolled content and one below it at the
 * lower edge. Both submit to the same `send`, which appends the text to the list at the top and
 * passes it to `noteSentText`. A button fills the lower input with a text that contains mentions.
 */
import { $createTextNode } from 'lexical';
import { useRef, useState } from 'react';
import { Mv3ApolloProvider } from '#connection/hooks/mv3-apollo-provider.tsx';
import { TextButton } from '#ui/controls/buttons/text-button.tsx';
import { IconImagePermit } from '#ui/icons/messenger-icons.tsx';
import { AfterSubmitBehavior } from '#ui/input/after-submit-behavior.ts';
import { createMentionNode } from '#ui/input/nodes/mention-node.ts';
import { RichInput } from '#ui/input/rich-input.tsx';
import type { RichTextEditorHandle } from '#ui/input/rich-text-editor-handle.ts';
import { Flex, FlexCol } from '#ui/layout/box.tsx';
import { KeyboardAvoidance } from '#ui/layout/keyboard-avoidance.tsx';
import { ScrollView } from '#ui/layout/scroll-view.tsx';
import { Text } from '#ui/text/text.tsx';
import { noteSentText } from '../sample-smileys.ts';
import { Specimen } from '../specimen.tsx';

/**
 * Passed to the editor as a function, not as a finished list, because Lexical nodes can only be
 * created while an editor is active. Each call also makes new nodes.
 */
const greetAnna = () => [
  $createTextNode('Hallo '),
  createMentionNode({ trigger: '@', text: 'Anna Lena', class: 'user-mention' }),
  $createTextNode(' in '),
  createMentionNode({ trigger: '#', text: 'Flirt', class: 'channel-mention' }),
];

/** Shows the sent texts above the input, exactly as the service would receive them. */
export default function ComposerPage() {
  const [sent, setSent] = useState('');
  // Belongs to the lower input only. The greeting button does nothing while it is null.
  const editor = useRef<RichTextEditorHandle>(null);
  const send = (text: string) => {
    // Written as JSON, so that spaces at the ends and line breaks can be seen. A text of two
    // lines, a and b, appears as "a\nb" on a single line.
    setSent(`${sent}${JSON.stringify(text)}\n`);
    noteSentText(text);
  };
  return (
    <Mv3ApolloProvider>
      <FlexCol height="full" overflow="hidden">
        <KeyboardAvoidance type="shrink">
          <ScrollView flex={1} minHeight={0}>
            <Specimen title="sent">
              <Text selectable>{sent}</Text>
            </Specimen>
            <Specimen title="a comment: the keyboard closes after it">
              <RichInput
                onSubmit={send}
                placeholder="Schreib einen Kommentar"
                afterSubmitBehavior={AfterSubmitBehavior.ClearAndDismissKeyboard}
              />
            </Specimen>
            <Flex px="base">
              <TextButton text="Greet Anna Lena" onClick={() => editor.current?.setNodes(greetAnna)} />
            </Flex>
          </ScrollView>
          <FlexCol flexShrink={0}>
            <RichInput
              editorRef={editor}
              onSubmit={send}
              adornmentLeft={<IconImagePermit size="large" ariaLabel="Bild" onPress={() => undefined} />}
            />
          </FlexCol>
        </KeyboardAvoidance>
      </FlexCol>
    </Mv3ApolloProvider>
  );
}
