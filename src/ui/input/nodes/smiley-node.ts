import { DecoratorNode, type LexicalNode } from 'lexical';
import type { ImageGroup } from '#core/formatted-text/smiley-image-group.ts';
import { placePicture } from '#ui/formatted-text/place-picture.ts';

interface SmileyArgs {
  /** The text that represents the smiley in a sent message. */
  readonly code: string;
  readonly data: ImageGroup;
}

/** A smiley inside the text. It looks the same as in the sent message. */
export class SmileyNode extends DecoratorNode<null> {
  __smiley: SmileyArgs | undefined;

  override $config() {
    return this.config('smiley', { extends: DecoratorNode });
  }

  override afterCloneFrom(previous: this): void {
    super.afterCloneFrom(previous);
    this.__smiley = previous.__smiley;
  }

  override createDOM(): HTMLElement {
    const element = document.createElement('span');
    element.className = 'SmileyToken';
    if (this.__smiley) drawPictures(element, this.__smiley);
    return element;
  }

  override updateDOM(): boolean {
    return false;
  }

  override isKeyboardSelectable(): boolean {
    return false;
  }

  /** Copying a smiley copies its code. A message with the code shows the smiley again. */
  override getTextContent(): string {
    return this.__smiley?.code ?? '';
  }
}

function drawPictures(element: HTMLElement, { code, data }: SmileyArgs): void {
  element.style.width = `${data.containerWidth}px`;
  element.style.height = `${data.containerHeight}px`;
  for (const image of data.images) {
    const { url, ...place } = placePicture(image, data, false);
    const picture = new Image();
    Object.assign(picture, { src: url, alt: image === data.images[0] ? code : '', draggable: false });
    Object.assign(picture.style, place);
    element.append(picture);
  }
}

export function createSmileyNode(args: SmileyArgs): SmileyNode {
  const node = new SmileyNode();
  node.__smiley = args;
  return node;
}

export const isSmileyNode = (node: LexicalNode | null | undefined): node is SmileyNode => node instanceof SmileyNode;
