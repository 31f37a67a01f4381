import { type RefObject, useLayoutEffect, useRef, useState } from 'react';
import { Flex } from '#ui/layout/box.tsx';
import { ModalBackdrop } from '#ui/layout/layers.tsx';
import type { PressEvent } from '#ui/layout/press.ts';
import { useEscape } from '#ui/overlays/escape-key.ts';
import { Text } from '#ui/text/text.tsx';
import { useContentClass, useTheme } from '#ui/theme/theme-scope.tsx';
import { placeDropdown, selectOptionHeight } from './place-dropdown.ts';
import './select.css';
import type { ListedOption } from './select-option.tsx';
import type { SelectState } from './select-state.ts';

/** How far the field's label rises above its border, in px. */
const labelOverhang = 8;

interface SelectDropdownProps {
  /** The select's field. It keeps the focus while the list is open. */
  field: RefObject<HTMLElement | null>;
  listId: string;
  options: readonly ListedOption[];
  selectedIndex: number;
  state: SelectState;
  onHighlight: (index: number) => void;
  onChoose: (index: number) => void;
  onClose: () => void;
}

export function SelectDropdown({ field, onClose, ...list }: SelectDropdownProps) {
  const fieldRect = usePlaceOnScreen(field);
  useEscape(onClose, { isMenu: true });

  // The press that closes the list must not reach the elements around the select.
  const closeOnly = (event: PressEvent) => {
    event.stopPropagation();
    onClose();
  };
  return (
    fieldRect && (
      <ModalBackdrop backgroundStyle="transparent" onPress={closeOnly}>
        <OptionList fieldRect={fieldRect} {...list} />
      </ModalBackdrop>
    )
  );
}

/**
 * Follows an element that is moved by something else, such as a screen that still slides in or a keyboard that closes.
 * Browsers have no event for that, so its place is compared in each frame.
 */
function usePlaceOnScreen(element: RefObject<HTMLElement | null>): DOMRect | undefined {
  const [rect, setRect] = useState<DOMRect>();
  useLayoutEffect(() => {
    let frame: number;
    let last = '';
    const follow = () => {
      const next = element.current?.getBoundingClientRect();
      const place = JSON.stringify([next, innerHeight]);
      if (place !== last) setRect(next);
      last = place;
      frame = requestAnimationFrame(follow);
    };
    follow();
    return () => cancelAnimationFrame(frame);
  }, [element]);
  return rect;
}

interface OptionListProps extends Omit<SelectDropdownProps, 'field' | 'onClose'> {
  fieldRect: DOMRect;
}

function OptionList({ fieldRect, listId, options, selectedIndex, state, onHighlight, onChoose }: OptionListProps) {
  const { spacings } = useTheme();
  const contentClass = useContentClass('inputFieldBg');
  const { side, dropdownHeight, visibleOptions } = placeDropdown(
    fieldRect,
    innerHeight,
    options.length,
    spacings.minor,
  );
  const list = useRef<HTMLDivElement>(null);

  // Scrolls the option reached by keyboard to the last visible place.
  useLayoutEffect(() => {
    list.current?.scrollTo(0, selectOptionHeight * (state.activeIndex + 1 - visibleOptions));
  }, [state.activeIndex, visibleOptions]);

  const { left, width, top, bottom } = fieldRect;
  const place = side === 'below' ? { top: bottom } : { bottom: `calc(100% - ${top - labelOverhang}px)` };
  return (
    <div
      ref={list}
      id={listId}
      role="listbox"
      tabIndex={-1}
      className={`Mur-SelectList ${contentClass}`}
      style={{ left, width, height: dropdownHeight, ...place }}
      onMouseDown={event => event.preventDefault()}
    >
      {options.map((option, index) => (
        <Flex
          // biome-ignore lint/suspicious/noArrayIndexKey: options are identified by their position.
          key={index}
          id={`${listId}-${index}`}
          className={option.isAfterDivider ? 'divided' : undefined}
          ariaRole="option"
          ariaSelected={index === selectedIndex}
          bg={[selectedIndex, state.highlightedIndex, state.activeIndex].includes(index) ? 'listActiveAtom' : undefined}
          height={selectOptionHeight}
          flexShrink={0}
          px="minor"
          alignItems="center"
          cursor="pointer"
          onHover={() => onHighlight(index)}
          onPress={event => {
            event.stopPropagation();
            onChoose(index);
          }}
        >
          <Text numberOfLines={1}>{option.children}</Text>
        </Flex>
      ))}
    </div>
  );
}
