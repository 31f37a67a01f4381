import {
  $copyNode,
  $createLineBreakNode,
  $createTextNode,
  $getSelection,
  $isRangeSelection,
  $setCompositionKey,
  CLEAR_HISTORY_COMMAND,
  type EditorState,
  type ElementNode,
  type LexicalEditor,
  type LexicalNode,
  SKIP_DOM_SELECTION_TAG,
} from 'lexical';
import type { ImageGroup } from '#core/formatted-text/smiley-image-group.ts';
import { submitCommand } from './editor-commands.ts';
import { getParagraph } from './get-paragraph.ts';
import { makeTextNodes } from './nodes/make-text-nodes.ts';
import { createSmileyNode } from './nodes/smiley-node.ts';

interface TextRange {
  readonly start: number;
  readonly end: number;
}

/** Lets other components control an editor. */
export class RichTextEditorHandle {
  constructor(private readonly editor: LexicalEditor) {}

  /** With "none" the on-screen keyboard stays closed. */
  setInputMode(mode: 'none' | 'text'): void {
    const element = this.editor.getRootElement();
    if (element) element.inputMode = mode;
  }

  get hasFocus(): boolean {
    const element = this.editor.getRootElement();
    return element !== null && element === document.activeElement;
  }

  /** False while something else covers the editor, such as another view or an enlarged app. */
  get isReachable(): boolean {
    return !this.editor.getRootElement()?.closest('[inert]');
  }

  get isEmpty(): boolean {
    return this.editor.read(() => getParagraph()?.isEmpty() ?? true);
  }

  focus(): void {
    this.editor.focus();
  }

  blur(): void {
    this.editor.blur();
  }

  selectLastNode(): void {
    this.change(paragraph => paragraph.selectEnd());
  }

  /** Notifies the editor's plugins, such as the history of sent messages. */
  dispatchSubmit(text: string): void {
    this.editor.dispatchCommand(submitCommand, { text, state: this.editor.getEditorState() });
  }

  /** Removes the text and the undo history, so that sent text can't come back. */
  clear(): void {
    this.change(paragraph => paragraph.clear());
    this.editor.dispatchCommand(CLEAR_HISTORY_COMMAND, undefined);
  }

  appendText(text: string, selection?: TextRange): void {
    this.change(paragraph => appendText(paragraph, text, selection));
  }

  setText(text: string, selection?: TextRange): void {
    this.change(paragraph => appendText(paragraph.clear(), text, selection));
  }

  /** Replaces the content. Takes a function because nodes can only be created during an editor update. */
  setNodes(makeNodes: () => LexicalNode[]): void {
    this.change(paragraph =>
      paragraph
        .clear()
        .append(...makeNodes())
        .selectEnd(),
    );
  }

  /** Replaces the content with an earlier one. */
  setState(state: EditorState): void {
    this.editor.setEditorState(state, { tag: this.backgroundTag });
  }

  /** Inserts a text on a line of its own at the beginning. The caret stays where it is. */
  prepend(text: EditorState | string): void {
    const saved = typeof text === 'string' ? [] : text.read(() => getParagraph()?.getChildren() ?? []);
    this.change(paragraph => {
      const nodes = typeof text === 'string' ? makeTextNodes(text) : saved.map(node => $copyNode(node));
      if (paragraph.isEmpty()) paragraph.append(...nodes).selectEnd();
      else paragraph.splice(0, 0, [...nodes, $createLineBreakNode()]);
    }, this.backgroundTag);
  }

  insertSmiley(code: string, data: ImageGroup): void {
    this.change(paragraph => {
      const selection = $getSelection();
      const target = $isRangeSelection(selection) ? selection : paragraph.selectEnd();
      target.insertNodes([createSmileyNode({ code, data }), $createTextNode(' ')]);
    });
  }

  appendSmiley(code: string, data: ImageGroup): void {
    this.selectLastNode();
    this.insertSmiley(code, data);
  }

  /** Keeps the focus where it is. Texts return while the member may already be typing in another field. */
  private get backgroundTag(): string | undefined {
    return this.hasFocus ? undefined : SKIP_DOM_SELECTION_TAG;
  }

  private change(change: (paragraph: ElementNode) => void, tag?: string): void {
    const update = () => {
      $setCompositionKey(null); // phone keyboards treat every word as being composed, also the one that was just sent
      change(getParagraph()!);
    };
    this.editor.update(update, { discrete: true, tag });
  }
}

function appendText(paragraph: ElementNode, text: string, selection?: TextRange): void {
  const node = $createTextNode(text);
  paragraph.append(node);
  node.select(selection?.start, selection?.end);
}
