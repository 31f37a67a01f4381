/*
 * Renders one entry as a button with icon, title and badge. The layout type and the collapsed flag
 * decide whether the title is shown and where the badge goes, while the active and hovered states
 * set the colors. A press is reported to the parent by index, and an entry with a URL also opens a
 * window.
 */
import { type MouseEvent, memo, useRef } from 'react';
import { openInNewWindow } from '#core/environment/open-in-new-window.ts';
import { CountBadge } from '#ui/controls/badges.tsx';
import { useHover } from '#ui/layout/hover.ts';
import { Ripple } from '#ui/layout/ripple.tsx';
import { TintedIconImage } from '#ui/media/tinted-icon-image.tsx';
import { Text } from '#ui/text/text.tsx';
import type { NormalizedNavBarItem } from './normalized-nav-bar-item.ts';
import './nav-item.css';
import { useEntryName } from './use-entry-name.ts';

/**
 * The entry's own `onClick` is left out because the registry creates a new closure whenever it
 * normalizes an entry, which would defeat `memo`. The index lets one shared handler serve all
 * entries.
 */
interface NavItemProps extends Omit<NormalizedNavBarItem, 'onClick'> {
  index: number;
  /** "centered" shows the title below the icon, "aligned" next to it. */
  type: 'centered' | 'aligned';
  /** Hides the title of an "aligned" entry. */
  collapsed?: boolean;
  /** Must stay the same function, so that an entry only renders again when its own props change. */
  onClick: (index: number) => void;
}

export const NavItem = memo(function NavItem(props: NavItemProps) {
  const { index, type, collapsed, icon: Icon, iconUrl, title, badge, badgeColor, active, url, onClick } = props;
  const element = useRef<HTMLButtonElement>(null);
  const { hovered, bind } = useHover();
  const isCentered = type === 'centered';
  const hasTitle = isCentered || !collapsed;
  // Only an aligned entry with a visible title has room for the badge at its end. Otherwise it
  // sits on the corner of the icon.
  const isBadgeAtIcon = isCentered || collapsed;
  const iconColor = active ? 'white-solid-white' : hovered ? 'naviIconHover' : 'rgb(101, 101, 101)';
  // A missing or empty badge makes this falsy, so neither of the two places renders an element
  // around it.
  const count = badge && <CountBadge number={badge} rawColor={badgeColor} />;
  // `detail` is 1 for a first click, 2 for the second of a double click and 0 for a press by
  // keyboard, which therefore passes.
  const press = ({ detail: clickCount }: MouseEvent) => {
    if (clickCount > 1) return; // otherwise a double click would open a view and close it again
    onClick(index);
    // Link entries are opened here, not by the registry. It happens synchronously within the
    // click, because browsers tend to block windows that are opened later.
    if (url) openInNewWindow(url);
  };

  return (
    <button
      ref={element}
      type="button"
      className={`Mur-NavItem ${type}`}
      aria-current={active ? 'page' : undefined}
      aria-label={useEntryName(title, badge)}
      title={hasTitle ? undefined : title}
      data-test-id={props.testId}
      onClick={press}
      onMouseEnter={bind.onHover}
      onMouseLeave={bind.onHoverEnd}
    >
      <span className="Mur-NavItemIcon">
        <span className="Mur-NavItemRipple">
          <Ripple containerRef={element} />
        </span>
        {iconUrl && <TintedIconImage iconUrl={iconUrl} active={active} hovered={hovered} />}
        {Icon && <Icon size="large" color={iconColor} />}
        {isBadgeAtIcon && count && <span className="Mur-NavItemCorner">{count}</span>}
      </span>
      {hasTitle && (
        <Text
          type={isCentered ? 'tiny' : 'body1'}
          bold={isCentered}
          state={active ? 'primary' : hovered ? 'secondary' : 'tertiary'}
          numberOfLines={1}
        >
          {title}
        </Text>
      )}
      {!isBadgeAtIcon && count && <span className="Mur-NavItemEnd">{count}</span>}
    </button>
  );
});
