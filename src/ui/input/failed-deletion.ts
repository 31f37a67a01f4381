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
 * Chrome on Android deletes by itself. Beside mentions, smileys and line breaks it takes more than the character, and
 * the editor puts all of it back: the key seems dead. A deletion that came to nothing is done by the editor instead.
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
