import { $createTextNode, type LexicalNode } from 'lexical';
import type { Disposable } from '#core/foundation/disposable.ts';
import type { CommandService } from '#shell/commands/command-service.ts';
import { createMentionNode } from '#ui/input/nodes/mention-node.ts';
import type { RichTextEditorHandle } from '#ui/input/rich-text-editor-handle.ts';
import { parseSelectionMarkers } from './parse-selection-markers.ts';

type EditorChange = (editor: RichTextEditorHandle, parameter: string) => void;

const replace: EditorChange = (editor, parameter) => editor.setText(parameter);
const append: EditorChange = (editor, parameter) => editor.appendText(parameter);

const replaceAndSelect: EditorChange = (editor, parameter) => {
  const { text, selection } = parseSelectionMarkers(parameter);
  editor.setText(text, selection);
};
const appendAndSelect: EditorChange = (editor, parameter) => {
  const { text, selection } = parseSelectionMarkers(parameter);
  editor.appendText(text, selection);
};

/** The commands that let buttons, apps and links change the text in the input. */
const changes: Readonly<Record<string, EditorChange>> = {
  'tf-override': replace,
  'tf-overrideb': replace,
  'tf-override-nodes': (editor, parameter) => editor.setNodes(() => parameter.split('|').map(toNode)),
  'tf-overrides': replaceAndSelect,
  'tf-overridesb': replaceAndSelect,
  'tf-insert': append,
  'tf-insertb': append,
  'tf-inserta': append,
  'tf-inserts': appendAndSelect,
  'tf-insertsb': appendAndSelect,
};

const toNode = (part: string): LexicalNode =>
  part.startsWith('@')
    ? createMentionNode({ trigger: '@', text: part.slice(1), class: 'user-mention' })
    : $createTextNode(part);

/** Registers the commands for one input. If another input has already registered them, they stay with that one. */
export function registerTextFieldOverrideCommands(
  commands: CommandService,
  getEditor: () => RichTextEditorHandle | null,
  showKeyboard: () => void,
): readonly (Disposable | undefined)[] {
  return Object.entries(changes).map(([commandName, change]) =>
    commands.registerCommand({
      commandName,
      invoke: async parameter => {
        const editor = getEditor();
        if (!editor) return;
        editor.focus();
        showKeyboard();
        // Focusing the editor moves the caret asynchronously, so the text is changed afterwards.
        setTimeout(() => change(editor, parameter));
      },
    }),
  );
}
