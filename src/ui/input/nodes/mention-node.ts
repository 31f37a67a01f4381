import { type LexicalNode, TextNode } from 'lexical';
import { EntityNode } from './classed-text-node.ts';

export interface MentionArgs {
  /** "@" for a member, "#" for a channel. */
  readonly trigger: '@' | '#';
  readonly text: string;
  readonly class: 'user-mention' | 'channel-mention';
  readonly toMessageFormat?: (text: string) => string;
}

export const mentionClasses = { '@': 'user-mention', '#': 'channel-mention' } as const;

/** The service reads a "#" in a message as a line break. */
const messageTriggers = { '@': '@', '#': '^' };

/** A member or a channel that is called by name. */
export class MentionNode extends EntityNode {
  __mention: MentionArgs | undefined;

  override $config() {
    return this.config('mention', { extends: TextNode });
  }

  override afterCloneFrom(previous: this): void {
    super.afterCloneFrom(previous);
    this.__mention = previous.__mention;
  }

  /** What calls it. */
  getTrigger(): string | undefined {
    return this.__mention?.trigger;
  }

  getMessageText(): string {
    if (!this.__mention) return this.__text;
    const { trigger, text, toMessageFormat } = this.__mention;
    return toMessageFormat?.(text) ?? `{${messageTriggers[trigger]}${text}}`;
  }
}

export function createMentionNode(args: MentionArgs): MentionNode {
  const node = new MentionNode(args.trigger + args.text, `mention ${args.class}`);
  node.__mention = args;
  // As a token it is deleted as a whole: what was left of a name with blanks would call somebody else.
  return node.setMode('token').toggleDirectionless();
}

export const isMentionNode = (node: LexicalNode | null | undefined): node is MentionNode => node instanceof MentionNode;
