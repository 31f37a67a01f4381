import { type LexicalNode, TextNode } from 'lexical';
import { EntityNode } from './classed-text-node.ts';

export interface MentionArgs {
  /** "@" for a member, "#" for a channel. */
  readonly trigger: '@' | '#';
  readonly text: string;
  readonly class: 'user-mention' | 'channel-mention';
  readonly toMessageFormat?: (text: string) => string;
}

/** The service reads a "#" in a message as a line break. */
const messageTriggers = { '@': '@', '#': '^' };

/** A member or a channel that is called by name. */
export class MentionNode extends EntityNode {
  __mention: MentionArgs | undefined;

  override $config() {
    return this.config('mention', { extends: TextNode, $transform: removeUnlessWhole });
  }

  override afterCloneFrom(previous: this): void {
    super.afterCloneFrom(previous);
    this.__mention = previous.__mention;
  }

  get trigger(): MentionArgs['trigger'] | undefined {
    return this.__mention?.trigger;
  }

  get isWhole(): boolean {
    return this.__mention !== undefined && this.__text === this.__mention.trigger + this.__mention.text;
  }

  getMessageText(): string {
    if (!this.__mention) return this.__text;
    const { trigger, text, toMessageFormat } = this.__mention;
    return toMessageFormat?.(text) ?? `{${messageTriggers[trigger]}${text}}`;
  }
}

/** Deleting takes a name with blanks word by word, and what is left would call somebody else. */
function removeUnlessWhole(node: MentionNode): void {
  if (!node.isWhole) node.remove();
}

export function createMentionNode(args: MentionArgs): MentionNode {
  const node = new MentionNode(args.trigger + args.text, `mention ${args.class}`);
  node.__mention = args;
  return node.setMode('segmented').toggleDirectionless();
}

export const isMentionNode = (node: LexicalNode | null | undefined): node is MentionNode => node instanceof MentionNode;
