import { useLexicalComposerContext } from '@lexical/react/LexicalComposerContext';
import { memo, type RefObject } from 'react';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { ExitPresence } from '#ui/chat/exit-presence.tsx';
import { Text } from '#ui/text/text.tsx';
import { AutocompleteMenu } from './autocomplete-menu.tsx';
import { HistoryOption } from './autocomplete-options.ts';
import { type HistoryMenuProps, HistoryModel } from './history-model.ts';

const drawOption = (option: HistoryOption) => <Text numberOfLines={1}>{option.toString()}</Text>;

const HistoryMenu = createInjectedComponent(
  { name: 'HistoryMenu', model: HistoryModel, props: declareProps<HistoryMenuProps>() },
  function HistoryMenu({ model, anchor }) {
    const { selectedIndex, highlightedIndex, setHighlightedIndex } = model;
    return (
      <ExitPresence>
        {model.isOpen && (
          <AutocompleteMenu
            anchor={anchor}
            options={model.entries.map(entry => new HistoryOption(entry))}
            itemProps={{
              selectedIndex,
              highlightedIndex,
              setHighlightedIndex,
              selectOptionAndCleanUp: ({ entry }) => model.restore(entry),
            }}
            renderItem={drawOption}
            onClose={model.close}
          />
        )}
      </ExitPresence>
    );
  },
);

/** Offers the last texts that the member has sent when the up arrow is pressed. */
export const HistoryPlugin = memo(function HistoryPlugin({ anchor }: { anchor: RefObject<HTMLElement | null> }) {
  const [editor] = useLexicalComposerContext();
  return <HistoryMenu editor={editor} anchor={anchor} />;
});
