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

/** The menu's anchor is a square of this size, whatever the chevron's own. */
const anchorSize = 24;

interface ChevronMenuButtonProps {
  showContextMenu: ShowContextMenu;
  isMenuActive?: boolean;
  chevronBackgroundColor: Color;
  position?: 'top' | 'bottom';
  /** Replaces the chevron's distance from the top. */
  overrideTop?: number;
  onContentWrapperClick?: () => void;
  testId?: string;
  children: ReactNode;
}

/** Content with a menu of its own, opened by a chevron in its corner, a right click or a held finger. */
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
    // biome-ignore lint/a11y/noStaticElementInteractions: the content is pressed by its own means; this adds the menu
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

/** Whoever comes by keyboard has to see what a pointer finds by hovering. */
function useKeyboardFocus() {
  const [hasKeyboardFocus, setHasKeyboardFocus] = useState(false);
  const bindFocus = {
    onFocus: (event: FocusEvent) => setHasKeyboardFocus(event.target.matches(':focus-visible')),
    // From the menu the focus comes back to the chevron.
    onBlur: ({ currentTarget, relatedTarget: next }: FocusEvent) => {
      if (!currentTarget.contains(next) && !next?.closest('[role="menu"]')) setHasKeyboardFocus(false);
    },
  };
  return { hasKeyboardFocus, bindFocus };
}

function Chevron(props: ChevronMenuButtonProps & { openMenu: () => void }) {
  const { isMenuActive = false, chevronBackgroundColor, position = 'top', overrideTop = -6, testId, openMenu } = props;
  const isOnTop = position === 'top';
  const place = isOnTop ? { top: overrideTop, right: -4, width: 48 } : { bottom: 9, right: 16, width: 24 };
  // The text behind it fades out instead of ending in the middle of a letter.
  const background = `linear-gradient(to right, transparent, ${colorVariable(chevronBackgroundColor)} ${isOnTop ? 12 : 0}px)`;
  return (
    <FlexCol
      {...getPressableProps({ pointerCallback: openMenu })}
      {...place}
      ariaLabel={useAriaLabel('menu')}
      aria-haspopup="menu"
      aria-expanded={isMenuActive}
      position="absolute"
      height={24}
      placeItems="center"
      p="tiny"
      zIndex={100_000}
      className={useContentClass(chevronBackgroundColor)}
      style={{ background }}
      data-test-id={testId}
    >
      <Rotate rotated={isMenuActive} to={180} delay={100}>
        <IconSortDown size="large" />
      </Rotate>
    </FlexCol>
  );
}
