/*
 * Wraps a Lexical plain-text editor with undo history as a React text field. The outer component
 * creates the editor from an extension defined once for the module. The inner one runs inside the
 * composer's context, where it picks up the editor, gives the parent a handle and draws the
 * editable element with the plugins after it. Commands and updates from Lexical reach the parent
 * through listeners that are registered once per editor and look up the newest callbacks in a ref,
 * so a new set of callbacks needs no new registration.
 */
import { HistoryExtension } from '@lexical/history';
import { PlainTextExtension } from '@lexical/plain-text';
import { useLexicalComposerContext } from '@lexical/react/LexicalComposerContext';
import { ContentEditable } from '@lexical/react/LexicalContentEditable';
import { LexicalExtensionComposer } from '@lexical/react/LexicalExtensionComposer';
import {
  $getRoot,
  BLUR_COMMAND,
  CLICK_COMMAND,
  COMMAND_PRIORITY_BEFORE_EDITOR,
  DELETE_CHARACTER_COMMAND,
  defineExtension,
  type EditorState,
  FOCUS_COMMAND,
  KEY_ENTER_COMMAND,
  type LexicalCommand,
  type LexicalEditor,
  mergeRegister,
  SELECTION_CHANGE_COMMAND,
} from 'lexical';
import {
  type ReactNode,
  type Ref,
  useImperativeHandle,
  useInsertionEffect,
  useLayoutEffect,
  useMemo,
  useRef,
} from 'react';
import { registerCopiedMentions } from './copied-mentions.ts';
import { deleteSmileyBeforeBlank } from './delete-smiley.ts';
import { flingDownCommand, flingUpCommand } from './editor-commands.ts';
import { repairFailedDeletions } from './failed-deletion.ts';
import { getParagraph } from './get-paragraph.ts';
import { getMessageText } from './message-text.ts';
import { AutocompleteNode } from './nodes/autocomplete-node.ts';
import { EmojiNode } from './nodes/emoji-node.ts';
import { MentionNode } from './nodes/mention-node.ts';
import { isSmileyNode, SmileyNode } from './nodes/smiley-node.ts';
import { moveCaretBesideSmiley, moveCaretOutOfSmiley } from './press-on-smiley.ts';
import { RichTextEditorHandle } from './rich-text-editor-handle.ts';
import './rich-text-editor.css';
import { showEndOfText } from './show-end-of-text.ts';
import { stepOverMention } from './step-over-mention.ts';
import { useVerticalFling } from './vertical-fling.ts';

const richTextEditorTheme = {
  ltr: 'ltr',
  rtl: 'rtl',
  placeholder: 'editor-placeholder',
  paragraph: 'editor-paragraph',
};

const editorExtension = defineExtension({
  name: 'editor',
  namespace: 'editor',
  theme: richTextEditorTheme,
  nodes: [EmojiNode, MentionNode, SmileyNode, AutocompleteNode],
  dependencies: [PlainTextExtension, HistoryExtension],
  // After logging, this looks only at the very last node of the document. If that is a smiley, it
  // is removed in an update of its own; any other content stays as it is.
  onError(error, editor) {
    console.error(error);
    editor.update(() => {
      const last = $getRoot().getLastDescendant();
      if (isSmileyNode(last)) last.remove();
    });
  },
});

interface EditorCallbacks {
  onChange?: (text: string, state: EditorState) => void;
  onFocus?: () => void;
  onBlur?: () => void;
  /** If undefined, Enter inserts a line break. */
  onEnter?: () => void;
  onFlingUp?: () => void;
  onFlingDown?: () => void;
  onInputPress?: () => void;
}

interface RichTextEditorProps extends EditorCallbacks {
  ref?: Ref<RichTextEditorHandle>;
  /** The name for screen readers, by default the placeholder. */
  label?: string;
  placeholder: string;
  /** Plugins, which reach the editor through its context. */
  children?: ReactNode;
}

/** A text field for one message. Mentions and smileys in it are selected and deleted as a whole. */
export function RichTextEditor(props: RichTextEditorProps) {
  // Null keeps the composer from rendering an editable element of its own. EditorSurface renders
  // it instead, with the label, the placeholder and the press and fling handlers.
  return (
    <LexicalExtensionComposer extension={editorExtension} contentEditable={null}>
      <EditorSurface {...props} />
    </LexicalExtensionComposer>
  );
}

/**
 * The default of label refers to placeholder, so placeholder must be destructured before it.
 */
function EditorSurface({ ref, placeholder, label = placeholder, children, ...callbacks }: RichTextEditorProps) {
  const [editor] = useLexicalComposerContext();
  // There is one handle per editor, so a parent's ref keeps pointing to the same object when the
  // field renders again.
  const handle = useMemo(() => new RichTextEditorHandle(editor), [editor]);
  useImperativeHandle(ref, () => handle, [handle]);
  useEditorEvents(editor, callbacks);
  const flingHandlers = useVerticalFling(
    () => {
      // Plugins hear of the fling before the parent does. The result of the dispatch is ignored,
      // so a plugin that handles the command doesn't suppress the callback.
      editor.dispatchCommand(flingUpCommand, undefined);
      callbacks.onFlingUp?.();
    },
    () => {
      editor.dispatchCommand(flingDownCommand, undefined);
      callbacks.onFlingDown?.();
    },
  );
  return (
    <div className="editor-container">
      <ContentEditable
        className="editor-input"
        aria-label={label}
        aria-placeholder={placeholder}
        placeholder={<div className="editor-placeholder">{placeholder}</div>}
        onClick={callbacks.onInputPress}
        {...flingHandlers}
      />
      {children}
    </div>
  );
}

/**
 * Calls the callbacks for the editor's events, unless a plugin with a low or higher priority has handled them first.
 */
function useEditorEvents(editor: LexicalEditor, callbacks: EditorCallbacks): void {
  const latest = useRef(callbacks);
  // Insertion effects run before layout effects, so the ref is already current when the listeners
  // below are registered. Without a dependency list, this runs after each render that is
  // committed.
  useInsertionEffect(() => {
    latest.current = callbacks;
  });

  useLayoutEffect(() => {
    // A listener that returns nothing counts as not having handled the command, and Lexical passes
    // it on. Only true ends it, as for Enter below.
    const listen = <T,>(command: LexicalCommand<T>, listener: (payload: T) => boolean | undefined) =>
      editor.registerCommand(command, payload => listener(payload) ?? false, COMMAND_PRIORITY_BEFORE_EDITOR);

    // The merged function undoes all of these registrations at once, when the field is unmounted
    // or gets another editor.
    return mergeRegister(
      repairFailedDeletions(editor),
      registerCopiedMentions(editor),
      showEndOfText(editor),
      listen(FOCUS_COMMAND, () => void latest.current.onFocus?.()),
      listen(BLUR_COMMAND, () => void latest.current.onBlur?.()),
      listen(SELECTION_CHANGE_COMMAND, () => {
        moveCaretOutOfSmiley();
        stepOverMention();
        return false;
      }),
      listen(CLICK_COMMAND, moveCaretBesideSmiley),
      listen(DELETE_CHARACTER_COMMAND, deleteSmileyBeforeBlank),
      listen(KEY_ENTER_COMMAND, event => {
        const { onEnter } = latest.current;
        // Returning false leaves the key to the editor, which inserts a line break. This is also
        // how Shift+Enter works when onEnter is set. Lexical may dispatch the command without an
        // event, hence the optional access.
        if (!onEnter || event?.shiftKey) return false;
        event?.preventDefault();
        onEnter();
        return true;
      }),
      editor.registerUpdateListener(({ editorState, dirtyElements, dirtyLeaves }) => {
        // A moved caret also produces a new editor state, but no dirty nodes. Other updates are
        // reported without comparing texts, so onChange can receive the same text twice.
        const onlyCaretMoved = dirtyElements.size === 0 && dirtyLeaves.size === 0;
        if (!onlyCaretMoved) latest.current.onChange?.(editorState.read(readMessageText), editorState);
      }),
    );
  }, [editor]);
}

/**
 * Must run inside a read or an update, because nodes find their children through the active editor
 * state. Without a paragraph, the text is made from an empty list.
 */
const readMessageText = () => getMessageText(getParagraph()?.getChildren() ?? []);
