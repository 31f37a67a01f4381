import { useRef, useState } from 'react';
import { parseSmileyImageGroup } from '#core/formatted-text/smiley-image-group.ts';
import { Button } from '#ui/controls/buttons/button.tsx';
import { createMentionNode } from '#ui/input/nodes/mention-node.ts';
import { RichTextEditor } from '#ui/input/rich-text-editor.tsx';
import type { RichTextEditorHandle } from '#ui/input/rich-text-editor-handle.ts';
import { FlexCol } from '#ui/layout/box.tsx';
import cup from '#ui/pictures/murvel/coin.svg';
import { Text } from '#ui/text/text.tsx';

const g = parseSmileyImageGroup(
  JSON.stringify([{ url: new URL(cup, location.href).href, pseudoCSS: { pw: '26', ph: '26' } }]),
)!;
export default function ComposerPage() {
  const [text, setText] = useState('');
  const [sent, setSent] = useState<string[]>([]);
  const editor = useRef<RichTextEditorHandle>(null);
  Object.assign(window, { editor, g, createMentionNode });
  return (
    <FlexCol p="base" gap="base">
      <RichTextEditor
        ref={editor}
        placeholder="Schreib was Nettes..."
        onChange={setText}
        onEnter={() => {
          setSent(s => [...s, text]);
          editor.current!.dispatchSubmit(text);
          editor.current!.clear();
        }}
      />
      <Text data-test-id="text" id="text">
        {JSON.stringify(text)}
      </Text>
      <Text id="sent">{JSON.stringify(sent)}</Text>
      <Button onPress={() => editor.current!.insertSmiley(':freu:', g)}>Smiley</Button>
      <Button
        onPress={() => {
          editor.current!.setNodes(() => [
            createMentionNode({ trigger: '@', text: 'Anna Lena', class: 'user-mention' }),
          ]);
        }}
      >
        Mention
      </Button>
    </FlexCol>
  );
}
