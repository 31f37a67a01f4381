import { memo, useRef } from 'react';
import { openInNewWindow } from '#core/environment/open-in-new-window.ts';
import { CountBadge } from '#ui/controls/badges.tsx';
import { Ripple } from '#ui/layout/ripple.tsx';
import { TintedIconImage } from '#ui/media/tinted-icon-image.tsx';
import { Text } from '#ui/text/text.tsx';
import type { NormalizedNavBarItem } from './normalized-nav-bar-item.ts';
import './nav-item.css';

interface NavItemProps extends Omit<NormalizedNavBarItem, 'onClick'> {
  index: number;
  /** "centered" has the title below the icon, "aligned" beside it. */
  type: 'centered' | 'aligned';
  /** Leaves the title out where it would stand beside the icon. */
  collapsed?: boolean;
  /** Never changes, so that an entry is drawn again only for news of its own. */
  onClick: (index: number) => void;
}

/** One entry of a navigation bar. */
export const NavItem = memo(function NavItem(props: NavItemProps) {
  const { index, type, collapsed, icon: Icon, iconUrl, title, badge, badgeColor, active, url, onClick } = props;
  const element = useRef<HTMLButtonElement>(null);
  const isCentered = type === 'centered';
  const hasTitle = isCentered || !collapsed;
  const isBadgeAtIcon = isCentered || collapsed;
  const count = badge && <CountBadge number={badge} rawColor={badgeColor} />;
  const press = () => {
    onClick(index);
    if (url) openInNewWindow(url);
  };

  return (
    <button
      ref={element}
      type="button"
      className={`Mur-NavItem ${type}`}
      aria-current={active ? 'page' : undefined}
      aria-label={badge ? `${title} ${badge}` : title}
      title={hasTitle ? undefined : title}
      data-test-id={props.testId}
      onClick={press}
    >
      <span className="Mur-NavItemIcon">
        <span className="Mur-NavItemRipple">
          <Ripple containerRef={element} />
        </span>
        {iconUrl && <TintedIconImage iconUrl={iconUrl} active={active} />}
        {Icon && <Icon size="large" color={active ? 'white-solid-white' : 'rgb(101, 101, 101)'} />}
        {isBadgeAtIcon && count && <span className="Mur-NavItemCorner">{count}</span>}
      </span>
      {hasTitle && (
        <Text
          type={isCentered ? 'tiny' : 'body1'}
          bold={isCentered}
          state={active ? 'primary' : 'tertiary'}
          numberOfLines={1}
        >
          {title}
        </Text>
      )}
      {!isBadgeAtIcon && count && <span className="Mur-NavItemEnd">{count}</span>}
    </button>
  );
});
