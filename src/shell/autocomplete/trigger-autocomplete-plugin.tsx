import { useLexicalComposerContext } from '@lexical/react/LexicalComposerContext';
import {
  $createTextNode,
  $getSelection,
  $isRangeSelection,
  $isTextNode,
  COMMAND_PRIORITY_LOW,
  DELETE_CHARACTER_COMMAND,
  type LexicalNode,
  type TextNode,
} from 'lexical';
import { type ReactNode, useEffect, useRef } from 'react';
import { ExitPresence } from '#ui/chat/exit-presence.tsx';
import { getParagraph } from '#ui/input/get-paragraph.ts';
import { isMentionNode } from '#ui/input/nodes/mention-node.ts';
import { useStableCallback } from '#ui/layout/use-stable-callback.ts';
import type { AutocompleteItemProps } from './autocomplete-menu.tsx';
import { type AutocompleteOption, beginsWith } from './autocomplete-options.ts';
import { useTypeaheadOptions } from './use-typeahead-options.ts';

interface MenuParams<TOption> {
  readonly options: readonly TOption[];
  /** The text typed after the trigger. */
  readonly query: string;
  readonly itemProps: AutocompleteItemProps<TOption>;
  readonly onClose: () => void;
}

interface TriggerAutocompletePluginProps<TOption> {
  trigger: '@' | '#';
  getOptions: (query: string) => Promise<readonly TOption[]>;
  createNode: (option: TOption) => LexicalNode;
  renderMenu: (params: MenuParams<TOption>) => ReactNode;
  /**
   * Only reacts to a trigger at the beginning of the text. For inputs that accept a single choice and no other text.
   */
  onlyTriggerFromStart?: boolean;
}

interface TriggeredText {
  readonly node: TextNode;
  /** The text before the trigger. */
  readonly before: string;
  /** The text between the trigger and the caret. */
  readonly query: string;
  readonly after: string;
}

/** Suggests members after "@" or channels after "#", and inserts the chosen one as a mention. */
export function TriggerAutocompletePlugin<TOption extends AutocompleteOption>(
  props: TriggerAutocompletePluginProps<TOption>,
) {
  const { trigger, getOptions, createNode, renderMenu, onlyTriggerFromStart = false } = props;
  const [editor] = useLexicalComposerContext();
  const query = useRef<string>(undefined);

  const selectOption = (option: TOption) => {
    editor.update(() => {
      const found = findTriggeredText(trigger, onlyTriggerFromStart);
      if (!found) return;
      const blank = $createTextNode(' ');
      const before = $createTextNode(found.before && `${found.before.trimEnd()} `);
      found.node.replace(before).insertAfter(createNode(option)).insertAfter(blank);
      if (found.after) blank.insertAfter($createTextNode(found.after.trimStart()));
      blank.selectEnd();
    });
    close();
  };
  const typeahead = useTypeaheadOptions<TOption>({ onOptionSelected: selectOption });
  const { options, setOptions, unsetOptions } = typeahead;
  const close = () => {
    query.current = undefined;
    unsetOptions();
  };

  const followText = useStableCallback(async () => {
    if (!$isRangeSelection($getSelection())) return;
    const found = findTriggeredText(trigger, onlyTriggerFromStart);
    if (!found) return close();
    if (found.query === query.current) return;
    query.current = found.query;
    // Suggestions that no longer match are removed at once. Otherwise, Enter could choose one of them before the answer
    // arrives.
    setOptions(options.filter(option => beginsWith(option, found.query)));
    const answer = await getOptions(found.query);
    if (query.current === found.query) setOptions(answer);
  });

  useEffect(() => {
    const endFollowing = editor.registerUpdateListener(({ editorState }) => editorState.read(() => void followText()));
    const endReopening = editor.registerCommand(
      DELETE_CHARACTER_COMMAND,
      isBackward => isBackward && reopenMention(trigger),
      COMMAND_PRIORITY_LOW,
    );
    return () => {
      endFollowing();
      endReopening();
      query.current = undefined;
    };
  }, [editor, trigger, followText]);

  return (
    <ExitPresence>
      {options.length > 0 &&
        renderMenu({
          options,
          query: query.current ?? '',
          onClose: close,
          itemProps: { ...typeahead, selectOptionAndCleanUp: selectOption },
        })}
    </ExitPresence>
  );
}

/** Returns the trigger and the query before the caret. Names may contain spaces, so a space doesn't end the query. */
function findTriggeredText(trigger: string, onlyFromStart: boolean): TriggeredText | undefined {
  const selection = $getSelection();
  if (!$isRangeSelection(selection)) return undefined;
  if (onlyFromStart && getParagraph()?.getChildrenSize() !== 1) return undefined;
  const node = selection.focus.getNode();
  if (!$isTextNode(node) || isMentionNode(node)) return undefined;
  const { offset } = selection.focus;
  const text = node.getTextContent().slice(0, offset).trimEnd();
  const place = onlyFromStart && !text.startsWith(trigger) ? -1 : text.lastIndexOf(trigger);
  if (place < 0) return undefined;
  const after = node.getTextContent().slice(offset);
  return { node, before: text.slice(0, place), query: text.slice(place + trigger.length), after };
}

/**
 * Called when the member deletes backwards right after a mention. Reduces the mention to its trigger, so that the
 * suggestions open again.
 */
function reopenMention(trigger: string): boolean {
  const selection = $getSelection();
  const nodes = selection?.getNodes() ?? [];
  const [node] = nodes;
  if (nodes.length !== 1 || !$isTextNode(node) || node.getTextContent().trim() !== '') return false;
  const mention = node.getPreviousSibling();
  if (!isMentionNode(mention) || mention.getTrigger() !== trigger) return false;
  mention.remove();
  const text = $createTextNode(trigger);
  node.replace(text);
  text.selectEnd();
  return true;
}
