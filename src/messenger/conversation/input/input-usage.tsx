/*
 * Listens to the editor's commands and turns them into analytics events: focus, blur, line breaks
 * and the way of sending. The listeners share one flag that tells sending by Enter from sending by
 * the button, and they are removed on unmount.
 */
import { useLexicalComposerContext } from '@lexical/react/LexicalComposerContext';
import {
  BLUR_COMMAND,
  COMMAND_PRIORITY_CRITICAL,
  FOCUS_COMMAND,
  INSERT_LINE_BREAK_COMMAND,
  KEY_ENTER_COMMAND,
  type LexicalCommand,
} from 'lexical';
import { useEffect } from 'react';
import { submitCommand } from '#ui/input/editor-commands.ts';
import { inputBarEvent } from '../../conversation-events.ts';

/** Reports to analytics how members write and send. Doesn't affect the editor. */
export function InputUsage() {
  const [editor] = useLexicalComposerContext();
  useEffect(() => {
    let isInEnterKey = false;
    // Critical priority runs these listeners before handlers of lower priority, which could stop
    // the command by returning true.
    const listen = <T,>(command: LexicalCommand<T>, report: () => void) =>
      editor.registerCommand(
        command,
        () => {
          report();
          // False lets the command go on to the other handlers; true would swallow it.
          return false;
        },
        COMMAND_PRIORITY_CRITICAL,
      );
    const stopListening = [
      listen(FOCUS_COMMAND, () => inputBarEvent.track('Inputbar_Focused')),
      listen(BLUR_COMMAND, () => inputBarEvent.track('Inputbar_Unfocused')),
      listen(INSERT_LINE_BREAK_COMMAND, () => inputBarEvent.track('InputBar_LinebreakAdded')),
      listen(KEY_ENTER_COMMAND, () => {
        isInEnterKey = true;
        // A submitCommand dispatched synchronously while Enter is handled still sees true; the
        // microtask resets the flag before a later press of the button.
        queueMicrotask(() => {
          isInEnterKey = false;
        });
      }),
      listen(submitCommand, () => inputBarEvent.track(isInEnterKey ? 'InputBar_EnterUsed' : 'InputBar_SendButtonUsed')),
    ];
    return () => {
      for (const stop of stopListening) stop();
    };
  }, [editor]);
  return null;
}
