import { useRef } from 'react';
import { useAriaLabel } from '#ui/controls/aria-label.ts';
import { IconMoreVertical } from '#ui/icons/icons.ts';
import { Flex } from '#ui/layout/box.tsx';
import { measureLayoutRelativeToWindow, type WindowRect } from '#ui/layout/measure.tsx';
import type { Color } from '#ui/theme/color-variable.ts';

/** Opens a menu. Receives the position and size of the element that it belongs to, in window coordinates. */
export type ShowContextMenu = (x: number, y: number, width: number, height: number) => void;

/** Measures an element and passes the result to `show`. Does nothing if the element is no longer in the page. */
export async function measureAnchor(element: Element | null, show: (rect: WindowRect) => void): Promise<void> {
  try {
    show(await measureLayoutRelativeToWindow(element));
  } catch (error) {
    console.warn(error);
  }
}

/** Returns the `ref` and the press handler that let any element open a menu next to it. */
export function useContextMenuTrigger(showContextMenu: ShowContextMenu) {
  const ref = useRef<HTMLDivElement>(null);
  const onPress = () => {
    if (!ref.current) return;
    measureAnchor(ref.current, ({ x, y, width, height }) => showContextMenu(x + 12, y + 12, width, height));
  };
  return { ref, onPress };
}

interface OverflowMenuButtonProps {
  showOverflowMenu: ShowContextMenu;
  isMenuActive?: boolean;
  bg?: Color;
  testId?: string;
}

/** A button with three dots that opens a menu. */
export function OverflowMenuButton({ showOverflowMenu, isMenuActive, bg, testId }: OverflowMenuButtonProps) {
  const { ref, onPress } = useContextMenuTrigger(showOverflowMenu);
  return (
    <Flex innerRef={ref} bg={bg} flexShrink={0} data-test-id={testId}>
      <IconMoreVertical size="large" active={isMenuActive} onPress={onPress} ariaLabel={useAriaLabel('menu')} />
    </Flex>
  );
}
