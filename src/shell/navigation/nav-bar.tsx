/*
 * Renders the navigation element, whose position, size, shadow and content follow from the layout
 * config of the model. A full bar shows the header and the grouped entries, a minimal one the
 * bottom entries. Hovering is reported back to the model, which holds back late entries meanwhile.
 */
import { useEffect } from 'react';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { $I18n } from '#core/service-ids.ts';
import { useHover } from '#ui/layout/hover.ts';
import { useContentClass } from '#ui/theme/theme-scope.tsx';
import { ZIndexLayer } from '#ui/theme/tokens.ts';
import { BottomItems } from './bottom-items.tsx';
import { NavBarHeader } from './nav-bar-header.tsx';
import { NavBarLeft } from './nav-bar-left.tsx';
import type { NavModel } from './nav-model.ts';
import { navigationTexts } from './navigation-texts.ts';
import { $NavHidingService } from './service-ids.ts';
import { bottomNavBarHeight, collapsedNavWidth, extendedNavWidth } from './sizes.ts';
import './nav-bar.css';

/** The navigation bar in the form that suits the window. */
export const NavBar = createInjectedComponent(
  { name: 'NavBar', inject: { i18n: $I18n, hiding: $NavHidingService }, props: declareProps<{ nav: NavModel }>() },
  function NavBar({ i18n, hiding, nav }) {
    const contentClass = useContentClass('naviBg');
    const { hovered, bind } = useHover();
    // The model returns the function that ends the wait, and React calls it as the effect's
    // cleanup when the pointer leaves, `nav` changes or the bar unmounts. Without it, the wait
    // count would never return to zero and late entries would stay out.
    useEffect(() => (hovered ? nav.delayLateItems() : undefined), [hovered, nav]);
    const { config, isCollapsed } = nav;
    const isBottom = config.navLocation === 'bottom';
    const isFull = config.shownItems === 'full';
    // A full bar ignores the hiding service. A hidden minimal bar stays mounted with size 0, so
    // `inert` is needed to keep its buttons out of the tab order.
    const isHidden = hiding.isHidden && !isFull;
    // A minimal bar at the left has the collapsed width even if `isCollapsed` is false.
    const width = isFull && !isCollapsed ? extendedNavWidth : collapsedNavWidth;
    const shadow = typeof config.shadow === 'function' ? config.shadow(isCollapsed) : config.shadow;

    return (
      <nav
        className={`Mur-NavBar ${contentClass}`}
        aria-label={i18n.format(navigationTexts.name)}
        inert={isHidden}
        onMouseEnter={bind.onHover}
        onMouseLeave={bind.onHoverEnd}
        style={{
          position: config.contentMarginLeft ? 'absolute' : 'relative',
          zIndex: ZIndexLayer.NAV,
          boxShadow: shadow === 'none' ? undefined : `var(--shadows-${shadow})`,
          ...(isBottom ? { height: isHidden ? 0 : bottomNavBarHeight } : { width: isHidden ? 0 : width }),
        }}
      >
        {/* Has its final size from the start, so that its content isn't squeezed during the animation. */}
        <div className="Mur-NavBarContent" style={isBottom ? { minHeight: bottomNavBarHeight } : { width }}>
          {isFull ? (
            <>
              <NavBarHeader nav={nav} />
              <NavBarLeft nav={nav} />
            </>
          ) : (
            <BottomItems nav={nav} />
          )}
        </div>
      </nav>
    );
  },
);
