/*
 * Places a list of options directly above an input, within a layer over the whole page. The caller
 * owns the options and both indexes. The menu draws them and reports hovering, a choice or the
 * wish to close through callbacks. Its position is measured once, so it closes when the phone's
 * keyboard does, rather than following the input.
 */
import { type ReactNode, type RefObject, type SyntheticEvent, useCallback, useEffect, useRef, useState } from 'react';
import { useService } from '#core/container/container-context.ts';
import { watchValue } from '#core/container/reactions.ts';
import { isCoarsePointer } from '#core/native/pointer.ts';
import { $KeyboardService } from '#core/service-ids.ts';
import { keepFocus } from '#ui/input/keep-focus.ts';
import { Box, Flex, FlexCol } from '#ui/layout/box.tsx';
import { FullscreenLayer } from '#ui/layout/layers.tsx';
import { LineDivider } from '#ui/layout/line-divider.tsx';
import { useStableCallback } from '#ui/layout/use-stable-callback.ts';
import { VirtualList, type VirtualListHandle } from '#ui/lists/virtual-list.tsx';
import { ActionSheet } from './action-sheet.tsx';
import './autocomplete-menu.css';
import type { AutocompleteOption } from './autocomplete-options.ts';

/**
 * In px. Sets the height of the menu and the list's estimate for a row, so it must fit the minimum
 * height of 48 in `drawRow`.
 */
const rowHeight = 49;

/**
 * The state of the selection, which the caller keeps. An index of -1 means that no option is
 * meant.
 */
export interface AutocompleteItemProps<TOption> {
  /** The option selected with the keyboard. */
  readonly selectedIndex: number;
  /** The option under the pointer. */
  readonly highlightedIndex: number;
  readonly setHighlightedIndex: (index: number) => void;
  readonly selectOptionAndCleanUp: (option: TOption) => void;
}

interface AutocompleteMenuProps<TOption> {
  /** The input above which the menu is shown. */
  anchor: RefObject<HTMLElement | null>;
  options: readonly TOption[];
  itemProps: AutocompleteItemProps<TOption>;
  /**
   * Should keep its identity between renders, because a new function also makes a new `drawRow`.
   */
  renderItem: (option: TOption, index: number) => ReactNode;
  /**
   * Called after a press outside the menu and when the phone's keyboard closes.
   */
  onClose: () => void;
  /** If there are more options, the menu scrolls. */
  maxNumberOfOptions?: number;
}

const stop = (event: SyntheticEvent) => event.stopPropagation();

/** Presses on the menu leave the focus in the input and don't reach the elements around it. */
const ownPresses = { ...keepFocus, onPointerDown: stop, onClick: stop };

/** The menu with suggestions above an input. Must be rendered inside an `ExitPresence`. */
export function AutocompleteMenu<TOption extends AutocompleteOption>(props: AutocompleteMenuProps<TOption>) {
  const { options, itemProps, renderItem, onClose, maxNumberOfOptions = 4 } = props;
  const { selectedIndex, highlightedIndex, setHighlightedIndex, selectOptionAndCleanUp } = itemProps;
  // Measured on the first render only, so the anchor must be mounted by then. Without one, the
  // menu would end up above the visible page.
  const [place] = useState(() => findPlaceAbove(props.anchor.current));
  const list = useRef<VirtualListHandle>(null);
  useCloseWithKeyboard(onClose);

  useEffect(() => {
    // Follows the keyboard only. Scrolling to the highlighted row as well would move the rows away
    // under the pointer.
    if (selectedIndex >= 0) list.current?.scrollToItem(selectedIndex, 'center');
  }, [selectedIndex]);

  const drawRow = useCallback(
    ({ item: option, index }: { item: TOption; index: number }) => {
      // Two rows can be marked at once, one by the keyboard and one by the pointer, but only the
      // first counts as selected for screen readers. With a coarse pointer, hovering marks
      // nothing.
      const isMarked = index === selectedIndex || index === highlightedIndex;
      return (
        <FlexCol
          ariaRole="option"
          ariaSelected={index === selectedIndex}
          cursor="pointer"
          bg={isMarked ? 'listHoverAtom' : undefined}
          onHover={isCoarsePointer() ? undefined : () => setHighlightedIndex(index)}
          onHoverEnd={() => setHighlightedIndex(-1)}
          onPress={() => selectOptionAndCleanUp(option)}
        >
          <Flex minHeight={48} px="base" alignItems="center">
            {renderItem(option, index)}
          </Flex>
          {index < options.length - 1 && (
            <Box pl="xxlarge">
              <LineDivider />
            </Box>
          )}
        </FlexCol>
      );
    },
    [options.length, selectedIndex, highlightedIndex, setHighlightedIndex, selectOptionAndCleanUp, renderItem],
  );

  // The layer lets presses through, and the area above the input takes them back in order to close
  // the menu. Two options give a height of 98 px, ten give 196 px with the default maximum of
  // four.
  return (
    <FullscreenLayer pointerEvents="none">
      <div {...ownPresses}>
        {/* Covers the page except for the input and its buttons, so that "send" can still be pressed. */}
        <Flex
          position="absolute"
          top={0}
          left={0}
          right={0}
          bottom={place.bottom}
          pointerEvents="all"
          onPress={onClose}
        />
        <div
          className="Mur-AutocompleteMenu"
          role="listbox"
          style={{ ...place, height: Math.min(options.length, maxNumberOfOptions) * rowHeight }}
        >
          <ActionSheet>
            <FlexCol size="full" bg="cardBg">
              <VirtualList
                name="Suggestions"
                listRef={list}
                data={options}
                renderItem={drawRow}
                estimatedItemSize={rowHeight}
              />
            </FlexCol>
          </ActionSheet>
        </div>
      </div>
    </FullscreenLayer>
  );
}

function findPlaceAbove(anchor: HTMLElement | null) {
  const { top = 0, left = 0, width = 0 } = anchor?.getBoundingClientRect() ?? {};
  // `bottom` is the distance from the lower edge of the window to the top of the anchor. In a
  // window 800 px high with the anchor at 740, it is 60.
  return { bottom: window.innerHeight - top, left, width };
}

/** Closes the menu when the phone's keyboard closes, because the input then moves down. */
function useCloseWithKeyboard(onClose: () => void) {
  const keyboard = useService($KeyboardService);
  const close = useStableCallback(onClose);
  useEffect(() => {
    // If no keyboard is open at the start, as with a physical one, there is nothing to watch and
    // the menu stays open.
    if (!keyboard.smileyOrKeyboardVisible) return;
    return watchValue(
      { name: 'Close the suggestions with the keyboard' },
      () => keyboard.smileyOrKeyboardVisible,
      isVisible => isVisible || close(),
    );
  }, [keyboard, close]);
}
