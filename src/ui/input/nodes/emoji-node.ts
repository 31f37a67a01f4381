import { TextNode } from 'lexical';
import { EntityNode } from './classed-text-node.ts';

export class EmojiNode extends EntityNode {
  override $config() {
    return this.config('emoji', { extends: TextNode });
  }
}
