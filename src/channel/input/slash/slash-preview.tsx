import { useLexicalComposerContext } from '@lexical/react/LexicalComposerContext';
import { $getSelection } from 'lexical';
import { useLayoutEffect, useState } from 'react';
import { FullscreenLayer } from '#ui/layout/layers.tsx';
import { Text } from '#ui/text/text.tsx';
import { useContentClass } from '#ui/theme/theme-scope.tsx';

/** Shows the rest of the selected suggestion after the typed text. */
export function SlashPreview({ text }: { text: string }) {
  const [editor] = useLexicalComposerContext();
  const contentClass = useContentClass('inputFieldBg');
  const [place, setPlace] = useState<{ left: number; top: number; height: number }>();

  // biome-ignore lint/correctness/useExhaustiveDependencies: the position of the caret changes with the text
  useLayoutEffect(() => {
    const key = editor.getEditorState().read(() => $getSelection()?.getNodes()[0]?.getKey());
    const rect = key && editor.getElementByKey(key)?.getBoundingClientRect();
    setPlace(rect ? { left: rect.right, top: rect.top, height: rect.height } : undefined);
  }, [editor, text]);

  if (!place) return null;
  return (
    <FullscreenLayer pointerEvents="none">
      <div
        className={`slash-preview ${contentClass}`}
        style={{ position: 'absolute', display: 'flex', alignItems: 'center', ...place }}
      >
        <Text state="tertiary">{text}</Text>
      </div>
    </FullscreenLayer>
  );
}
