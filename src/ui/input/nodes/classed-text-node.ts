import { type EditorConfig, type NodeKey, TextNode } from 'lexical';

/** A text node with a CSS class. */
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

/** A text node that represents something, such as a mention. Typing at its edges doesn't extend it. */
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
