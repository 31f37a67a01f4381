import { TextNode } from 'lexical';
import { ClassedTextNode } from './classed-text-node.ts';

/** Text that was inserted by the autocompletion of a slash command. */
export class AutocompleteNode extends ClassedTextNode {
  override $config() {
    return this.config('autocomplete', { extends: TextNode });
  }
}

export function createAutocompleteNode({ text, className = '' }: { text: string; className?: string }) {
  const node = new AutocompleteNode(text, `autocomplete ${className}`.trimEnd());
  return node.setMode('segmented').toggleDirectionless();
}
