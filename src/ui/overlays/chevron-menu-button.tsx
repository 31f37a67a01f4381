import { type FocusEvent, type ReactNode, useRef, useState } from 'react';
import { useAriaLabel } from '#ui/controls/aria-label.ts';
import { IconSortDown } from '#ui/icons/icons.ts';
import { FlexCol } from '#ui/layout/box.tsx';
import { useHover } from '#ui/layout/hover.ts';
import { getPressableProps } from '#ui/layout/press.ts';
import { type Color, colorVariable } from '#ui/theme/color-variable.ts';
import { useContentClass } from '#ui/theme/theme-scope.tsx';
import { Rotate } from '#ui/transitions/transitions.tsx';
import { useLongPress } from './long-press.ts';
import { measureAnchor, type ShowContextMenu } from './menu-buttons.tsx';

/** Size of the square that the menu is anchored to, in px. Doesn't depend on the size of the chevron. */
const anchorSize = 24;

interface ChevronMenuButtonProps {
  showContextMenu: ShowContextMenu;
  isMenuActive?: boolean;
  /** If this is a CSS variable, the colour must be similar to that of the surrounding surface. */
  chevronBackgroundColor: Color;
  position?: 'top' | 'bottom';
  /** Overrides the distance between the chevron and the upper edge. */
  overrideTop?: number;
  onContentWrapperClick?: () => void;
  testId?: string;
  children: ReactNode;
}

/** Adds a menu to its content. The menu opens with a chevron in the corner, a right click or a long press. */
export function ChevronMenuButton(props: ChevronMenuButtonProps) {
  const { showContextMenu, isMenuActive, position = 'top', overrideTop = -6, onContentWrapperClick } = props;
  const content = useRef<HTMLDivElement>(null);
  const { hovered, bind } = useHover();
  const { hasKeyboardFocus, bindFocus } = useKeyboardFocus();

  const openMenu = () =>
    measureAnchor(content.current, ({ x, y, width, height }) => {
      const left = x + width - anchorSize;
      if (position === 'top') showContextMenu(left + 4, Math.max(0, y) + overrideTop, anchorSize, anchorSize);
      else showContextMenu(left - 16, y + height - anchorSize - 9, anchorSize, anchorSize);
    });
  const longPress = useLongPress(openMenu);
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: the content has its own buttons; this only adds the menu
    // biome-ignore lint/a11y/useKeyWithClickEvents: see above
    <div
      ref={content}
      className={`Mur-FlexCol position-relative overflow-visible ${onContentWrapperClick ? 'cursor-pointer' : 'cursor-default'}`}
      data-has-menu
      onClick={onContentWrapperClick}
      onContextMenu={event => {
        event.preventDefault();
        openMenu();
      }}
      onMouseEnter={bind.onHover}
      onMouseLeave={bind.onHoverEnd}
      {...bindFocus}
      {...longPress}
    >
      {props.children}
      {(hovered || hasKeyboardFocus || isMenuActive) && <Chevron {...props} openMenu={openMenu} />}
    </div>
  );
}

/** Shows the chevron while the content has the keyboard focus, because keyboard users can't hover over it. */
function useKeyboardFocus() {
  const [hasKeyboardFocus, setHasKeyboardFocus] = useState(false);
  const bindFocus = {
    onFocus: (event: FocusEvent) => setHasKeyboardFocus(event.target.matches(':focus-visible')),
    // Stays true while the menu is open, because the focus returns to the chevron afterwards.
    onBlur: ({ currentTarget, relatedTarget: next }: FocusEvent) => {
      if (!currentTarget.contains(next) && !next?.closest('[role="menu"]')) setHasKeyboardFocus(false);
    },
  };
  return { hasKeyboardFocus, bindFocus };
}

/**
 * Returns the whole height for content of less than two lines, because the lower half of a message's time would be
 * visible otherwise. Higher content is only covered in its corner.
 */
const heightFrom = (top: number) =>
  `max(${anchorSize}px, min(100% - ${top}px, 100 * (2 * var(--lineHeight-body1) - 100%)))`;

function Chevron(props: ChevronMenuButtonProps & { openMenu: () => void }) {
  const { isMenuActive = false, chevronBackgroundColor, position = 'top', overrideTop = -6, testId, openMenu } = props;
  const isOnTop = position === 'top';
  const place = isOnTop
    ? { top: overrideTop, right: -4, width: 48, height: heightFrom(overrideTop) }
    : { bottom: 9, right: 16, width: 24, height: anchorSize };
  const contentClass = useContentClass(chevronBackgroundColor);
  // Fades the text out below the chevron instead of cutting off a letter.
  const background = `linear-gradient(to right, transparent, ${colorVariable(chevronBackgroundColor)} ${isOnTop ? 12 : 0}px)`;
  return (
    <FlexCol
      {...getPressableProps({ pointerCallback: openMenu })}
      {...place}
      ariaLabel={useAriaLabel('menu')}
      aria-haspopup="menu"
      aria-expanded={isMenuActive}
      position="absolute"
      placeItems="center"
      p="tiny"
      zIndex={100_000}
      className={chevronBackgroundColor.startsWith('var(') ? undefined : contentClass}
      style={{ background }}
      data-test-id={testId}
    >
      <Rotate rotated={isMenuActive} to={180} delay={100}>
        <IconSortDown size="large" />
      </Rotate>
    </FlexCol>
  );
}
