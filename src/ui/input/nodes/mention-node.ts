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

/**
 * The characters that mark a mention in a sent message. "#" is replaced because the service reads it as a line break.
 */
const messageTriggers = { '@': '@', '#': '^' };

/** A mention of a member or a channel. */
export class MentionNode extends EntityNode {
  __mention: MentionArgs | undefined;

  override $config() {
    return this.config('mention', { extends: TextNode });
  }

  override afterCloneFrom(previous: this): void {
    super.afterCloneFrom(previous);
    this.__mention = previous.__mention;
  }

  /** Returns "@" for a member, "#" for a channel. */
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
  // A token is always deleted as a whole. The rest of a name with spaces could mention somebody else.
  return node.setMode('token').toggleDirectionless();
}

export const isMentionNode = (node: LexicalNode | null | undefined): node is MentionNode => node instanceof MentionNode;
