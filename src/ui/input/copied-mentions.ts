import {
  $getSelection,
  $isRangeSelection,
  COMMAND_PRIORITY_LOW,
  COPY_COMMAND,
  CUT_COMMAND,
  type LexicalEditor,
  type LexicalNode,
  mergeRegister,
  PASTE_COMMAND,
  PASTE_TAG,
} from 'lexical';
import { makeTextNodes } from './nodes/make-text-nodes.ts';
import { createMentionNode, isMentionNode, type MentionArgs, mentionClasses } from './nodes/mention-node.ts';

/** Clipboard type for mentions, stored beside the plain text. Other programs ignore it. */
const clipboardType = 'application/x-murvels-mentions';

type CopiedMention = Pick<MentionArgs, 'trigger' | 'text'>;

const clipboardOf = (event: unknown) => (event instanceof ClipboardEvent ? event.clipboardData : null);

/** Keeps mentions intact when text is copied or cut and pasted again. */
export function registerCopiedMentions(editor: LexicalEditor): () => void {
  const storeMentions = (event: unknown) => {
    const mentions = $getSelection()?.getNodes().filter(isMentionNode) ?? [];
    if (mentions.length > 0) {
      clipboardOf(event)?.setData(clipboardType, JSON.stringify(mentions.map(mention => mention.__mention)));
    }
    return false; // lets the editor copy the text as usual
  };
  return mergeRegister(
    editor.registerCommand(COPY_COMMAND, storeMentions, COMMAND_PRIORITY_LOW),
    editor.registerCommand(CUT_COMMAND, storeMentions, COMMAND_PRIORITY_LOW),
    editor.registerCommand(
      PASTE_COMMAND,
      event => {
        const clipboard = clipboardOf(event);
        const mentions = readMentions(clipboard?.getData(clipboardType));
        if (!clipboard || mentions.length === 0) return false;
        event.preventDefault();
        const text = clipboard.getData('text/plain');
        editor.update(
          () => {
            const selection = $getSelection();
            if ($isRangeSelection(selection)) selection.insertNodes(makeNodes(text, mentions));
          },
          { tag: PASTE_TAG },
        );
        return true;
      },
      COMMAND_PRIORITY_LOW,
    ),
  );
}

/** Validates the clipboard data, because any page can write it. */
function readMentions(json: string | undefined): CopiedMention[] {
  try {
    const mentions: unknown = JSON.parse(json || '[]');
    return Array.isArray(mentions) ? mentions.filter(isMention) : [];
  } catch {
    return [];
  }
}

const isMention = (value: Partial<CopiedMention> | null): value is CopiedMention =>
  (value?.trigger === '@' || value?.trigger === '#') && typeof value.text === 'string' && value.text !== '';

/** Creates nodes for a pasted text, with mentions in place of their names. */
function makeNodes(text: string, mentions: readonly CopiedMention[]): LexicalNode[] {
  const nodes: LexicalNode[] = [];
  let rest = text;
  for (const { trigger, text: name } of mentions) {
    const place = rest.indexOf(trigger + name);
    if (place < 0) continue; // the selection contained only part of the mention
    nodes.push(
      ...makeTextNodes(rest.slice(0, place)),
      createMentionNode({ trigger, text: name, class: mentionClasses[trigger] }),
    );
    rest = rest.slice(place + trigger.length + name.length);
  }
  return [...nodes, ...makeTextNodes(rest)];
}
