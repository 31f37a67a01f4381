/*
 * Shows a menu at its anchor and lets the member move through it with the keyboard. The menu is
 * rendered once to be measured, then placed, and its first enabled entry gets the focus. Escape
 * and presses on the layer behind the menu only call `closeContextMenu`; the owner has to unmount
 * the menu.
 */
import { type KeyboardEvent, type ReactNode, useLayoutEffect, useRef, useState } from 'react';
import { Flex } from '#ui/layout/box.tsx';
import { FullscreenLayer } from '#ui/layout/layers.tsx';
import { getSafeAreaBottomInset, getWindowRect } from '#ui/layout/measure.tsx';
import { KeyBinding, type PressEvent } from '#ui/layout/press.ts';
import { useContentClass } from '#ui/theme/theme-scope.tsx';
import './context-menu.css';
import { useDialogFocus } from './dialog-focus.ts';
import { useEscape } from './escape-key.ts';
import { type ContextMenuAnchor, placeContextMenu } from './place-context-menu.ts';
import { usePressOutside } from './press-outside.ts';

interface ContextMenuProps extends ContextMenuAnchor {
  closeContextMenu: () => void;
  /** `ContextMenuEntry` and `ContextMenuTitle` elements. */
  children: ReactNode;
}

/** A menu next to the element that it belongs to. Closes when the member presses outside of it. */
export function ContextMenu({ closeContextMenu, children, ...anchor }: ContextMenuProps) {
  const menu = useRef<HTMLDivElement>(null);
  // The corner is only used for measuring. The layout effect sets the real place before the
  // browser paints, so the menu doesn't jump.
  const [{ x, y }, setPlace] = useState({ x: 0, y: 0 });

  // biome-ignore lint/correctness/useExhaustiveDependencies: an open menu keeps its position
  useLayoutEffect(() => {
    const { offsetWidth: width, offsetHeight: height } = menu.current as HTMLElement;
    setPlace(placeContextMenu(anchor, { width, height }, getWindowRect(), getSafeAreaBottomInset()));
    // `useDialogFocus` has already noted the opener during rendering, so taking the focus here
    // doesn't keep it from returning there later.
    findEntries(menu.current)[0]?.focus();
  }, []);
  const keepFocus = useDialogFocus(menu);
  useEscape(closeContextMenu, { isMenu: true });

  // Stops the event as well, so that elements around the menu don't answer the same press, for
  // instance with a menu of their own.
  const closeBySecondaryPress = (event: PressEvent) => {
    event.preventDefault();
    event.stopPropagation();
    closeContextMenu();
  };
  return (
    <FullscreenLayer>
      <Flex
        position="absolute"
        inset={0}
        {...usePressOutside(closeContextMenu)}
        onSecondaryPress={closeBySecondaryPress}
      />
      <div
        ref={menu}
        role="menu"
        tabIndex={-1}
        className={`Mur-ContextMenu ${useContentClass('contentLightBg')}`}
        style={{ left: x, top: y }}
        onClick={event => event.stopPropagation()}
        onKeyDown={event => {
          keepFocus(event);
          moveThroughEntries(event);
        }}
      >
        {children}
      </div>
    </FullscreenLayer>
  );
}

/**
 * Read anew for each key, because the children may have changed. Disabled entries are left out, so
 * the arrow keys skip them.
 */
const findEntries = (menu: HTMLElement | null) =>
  Array.from(menu?.querySelectorAll<HTMLElement>('[role="menuitem"]:not([aria-disabled="true"])') ?? []);

function moveThroughEntries(event: KeyboardEvent<HTMLElement>): void {
  const entries = findEntries(event.currentTarget);
  // This is -1 while the menu itself has the focus. "Down" then goes to entry 0, and `Math.max`
  // makes "up" go to the last entry instead of the one before it.
  const current = entries.indexOf(event.target as HTMLElement);
  // Wraps around at both ends. With three entries, "down" on the last gives 3 % 3 = 0, the first,
  // and "up" on the first gives -1, which `at` counts from the end. Without entries nothing is
  // focused.
  const focus = (index: number) => () => entries.at(index % entries.length)?.focus();
  new KeyBinding()
    .map('ArrowDown')
    .to(focus(current + 1))
    .map('ArrowUp')
    .to(focus(Math.max(current, 0) - 1))
    .map('Home')
    .to(focus(0))
    .map('End')
    .to(focus(-1))
    .handle(event);
}
