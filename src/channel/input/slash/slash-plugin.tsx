import { useLexicalComposerContext } from '@lexical/react/LexicalComposerContext';
import { $createTextNode, $getSelection, $isRangeSelection, $isTextNode, type LexicalNode } from 'lexical';
import { type RefObject, useEffect, useRef } from 'react';
import { useService } from '#core/container/container-context.ts';
import { AutocompleteMenu } from '#shell/autocomplete/autocomplete-menu.tsx';
import {
  beginsWith,
  ChannelMentionOption,
  ChannelNameOption,
  fetchChannelMentionOptions,
  fetchUserMentionOptions,
  UserMentionOption,
} from '#shell/autocomplete/autocomplete-options.ts';
import { ChannelOptionRow } from '#shell/autocomplete/channel-option-row.tsx';
import { useTypeaheadOptions } from '#shell/autocomplete/use-typeahead-options.ts';
import { UserAutocompleteOption } from '#shell/autocomplete/user-autocomplete-option.tsx';
import { $AutocompleteProviderService } from '#shell/service-ids.ts';
import { ExitPresence } from '#ui/chat/exit-presence.tsx';
import { createAutocompleteNode } from '#ui/input/nodes/autocomplete-node.ts';
import { useStableCallback } from '#ui/layout/use-stable-callback.ts';
import { SlashCommandRow } from './slash-command-row.tsx';
import {
  completeCommandWord,
  controlKeysOf,
  parseSlashTrigger,
  SlashCommandOption,
  type SlashContext,
  withoutControlKeys,
} from './slash-completion.ts';
import { SlashPreview } from './slash-preview.tsx';

const TYPED_ID = '-1';

type ParameterOption = UserMentionOption | ChannelMentionOption | ChannelNameOption;
type SlashOption = SlashCommandOption | ParameterOption;

const isFound = (option: SlashOption): option is ParameterOption =>
  option instanceof UserMentionOption ? option.user.id !== TYPED_ID : option instanceof ChannelMentionOption;

/** Offers the typed name too, since the suggestions don't contain every name. */
function withTypedText(found: readonly ParameterOption[], query: string, isChannel: boolean) {
  if (query === '' || found[0]?.toString().toLowerCase() === query) return found;
  const own = isChannel ? new ChannelNameOption(query) : new UserMentionOption({ id: TYPED_ID, nick: query });
  return [own, ...found];
}

/** Returns the text node with the caret. */
function findTypedText() {
  const selection = $getSelection();
  const node = $isRangeSelection(selection) ? selection.getNodes()[0] : undefined;
  return $isTextNode(node) ? node : undefined;
}

/** Suggests slash commands, and members or channels for their parameters. */
export function SlashPlugin({ anchor }: { anchor: RefObject<HTMLElement | null> }) {
  const [editor] = useLexicalComposerContext();
  const suggestions = useService($AutocompleteProviderService);
  const context = useRef<SlashContext>(undefined);
  /** The typed text that the suggestions complete. */
  const typed = useRef('');
  const lastText = useRef<string>(undefined);

  const selectOption = (option: SlashOption, key?: 'Enter' | 'Tab') => {
    if (option instanceof SlashCommandOption) context.current = parseSlashTrigger(option.key);
    editor.update(() => {
      if (option instanceof SlashCommandOption) insertCommand(option, key === 'Enter');
      else insertParameter(option);
    });
    unsetOptions();
  };
  const typeahead = useTypeaheadOptions<SlashOption>({
    onOptionSelected: selectOption,
    retriggerEnter: option =>
      option instanceof SlashCommandOption
        ? !context.current?.command?.parameterRequired
        : !context.current?.command?.hasFreeParams,
  });
  const { options, selectedIndex, setOptions, unsetOptions } = typeahead;

  /** Enter sends a chosen command at once, unless the command needs a parameter. */
  function insertCommand({ key: word }: SlashCommandOption, isByEnter: boolean): void {
    const isComplete = isByEnter && !context.current?.command?.parameterRequired;
    const text = $createTextNode(`/${word}${isComplete ? '' : ' '}`);
    findTypedText()?.replace(text);
    text.selectEnd();
  }

  function insertParameter(option: ParameterOption): void {
    const { trigger = '', command } = context.current ?? {};
    const className = option instanceof UserMentionOption ? 'user-mention' : 'channel-mention';
    const parts: LexicalNode[] = [
      $createTextNode(`${trigger} ${controlKeysOf(typed.current)}`),
      createAutocompleteNode({ text: option.toString(), className }),
    ];
    if (command?.hasFreeParams) parts.push($createTextNode(':'));
    const node = findTypedText();
    for (const part of parts) node?.insertBefore(part);
    node?.remove();
    parts.at(-1)?.selectEnd();
  }

  const close = () => {
    context.current = undefined;
    unsetOptions();
  };

  const completeParameter = async (text: string) => {
    if (!context.current?.command && text.endsWith(' '))
      context.current = parseSlashTrigger(text.slice(1).split(' ')[0]!);
    const { command, trigger = '' } = context.current ?? {};
    typed.current = text.toLowerCase().replace(trigger, '').trimStart();
    const query = withoutControlKeys(typed.current);
    if (!command || command.autocompleteType === 'none') return unsetOptions();
    if (query.includes(':')) return setOptions([]);

    const isChannel = command.autocompleteType === 'channel';
    // Suggestions that no longer match are removed at once. Otherwise, Enter could choose one of them before the
    // answer arrives.
    const matching = options.filter(isFound).filter(option => beginsWith(option, query));
    setOptions(withTypedText(matching, query, isChannel));
    const requested = { context: context.current, typed: typed.current };
    const found: readonly ParameterOption[] = isChannel
      ? await fetchChannelMentionOptions(suggestions, query)
      : await fetchUserMentionOptions(suggestions, query);
    if (requested.context !== context.current || requested.typed !== typed.current) return;
    setOptions(withTypedText(found, query, isChannel));
  };

  const handleTextChange = useStableCallback(() => {
    const text = findTypedText()?.getTextContent();
    if (text === lastText.current) return;
    lastText.current = text;
    if (text === undefined || !text.startsWith('/')) close();
    else if (text === context.current?.trigger) return;
    else if (text.includes(' ')) completeParameter(text);
    else {
      context.current = undefined;
      typed.current = text.slice(1);
      setOptions(completeCommandWord(typed.current));
    }
  });

  useEffect(
    () => editor.registerUpdateListener(({ editorState }) => editorState.read(() => handleTextChange())),
    [editor, handleTextChange],
  );

  const query = withoutControlKeys(typed.current);
  const completion = options[Math.max(0, selectedIndex)]?.toString().slice(query.length);
  return (
    <>
      {completion && <SlashPreview text={completion} />}
      <ExitPresence>
        {options.length > 0 && (
          <AutocompleteMenu
            anchor={anchor}
            options={options}
            onClose={close}
            itemProps={{ ...typeahead, selectOptionAndCleanUp: selectOption }}
            renderItem={(option, index) => {
              if (option instanceof SlashCommandOption) {
                return <SlashCommandRow option={option} isSelected={index === selectedIndex} />;
              }
              if (option instanceof UserMentionOption) return <UserAutocompleteOption option={option} query={query} />;
              return <ChannelOptionRow option={option} query={query} />;
            }}
          />
        )}
      </ExitPresence>
    </>
  );
}
