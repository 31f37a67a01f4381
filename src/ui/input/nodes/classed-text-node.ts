import { type EditorConfig, type NodeKey, TextNode } from 'lexical';

/** A text with a look of its own. */
export class ClassedTextNode extends TextNode {
  __className: string;

  constructor(text = '', className = '', key?: NodeKey) {
    super(text, key);
    this.__className = className;
  }

  override afterCloneFrom(previous: this): void {
    super.afterCloneFrom(previous);
    this.__className = previous.__className;
  }

  override createDOM(config: EditorConfig): HTMLElement {
    const element = super.createDOM(config);
    element.className = this.__className;
    return element;
  }
}

/** A text that stands for something: nothing is typed into it at its edges. */
export class EntityNode extends ClassedTextNode {
  override canInsertTextBefore(): boolean {
    return false;
  }

  override canInsertTextAfter(): boolean {
    return false;
  }

  override isTextEntity(): boolean {
    return true;
  }
}
