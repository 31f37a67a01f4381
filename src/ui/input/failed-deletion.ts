import {
  $getRoot,
  BEFORE_INPUT_COMMAND,
  COMMAND_PRIORITY_LOW,
  DELETE_CHARACTER_COMMAND,
  IS_ANDROID_CHROME,
  type LexicalEditor,
} from 'lexical';

const getText = () => $getRoot().getTextContent();

/**
 * Repeats failed deletions in Chrome on Android, which deletes text by itself. Next to mentions, smileys and line
 * breaks it removes more than one character. The editor then restores everything, and the key seems to do nothing. In
 * that case the editor deletes the character itself.
 */
export function repairFailedDeletions(editor: LexicalEditor): () => void {
  if (!IS_ANDROID_CHROME) return () => {};
  return editor.registerCommand(
    BEFORE_INPUT_COMMAND,
    event => {
      if (event.inputType !== 'deleteContentBackward') return false;
      const textBefore = getText();
      setTimeout(() => {
        if (editor.read(getText) === textBefore) editor.dispatchCommand(DELETE_CHARACTER_COMMAND, true);
      }, 30);
      return false;
    },
    COMMAND_PRIORITY_LOW,
  );
}
