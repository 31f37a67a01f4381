import { useRef, useState } from 'react';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { $I18n } from '#core/service-ids.ts';
import { IconChevronDown, IconChevronUp } from '#ui/icons/icons.ts';
import { LayoutDiv, type LayoutEvent, useOnLayout } from '#ui/layout/measure.tsx';
import { smoothScroll } from '#ui/transitions/animate.ts';
import { LeftItems } from './left-items.tsx';
import type { NavModel } from './nav-model.ts';
import { navigationTexts } from './navigation-texts.ts';
import './nav-bar-left.css';

const TOP_FADE_HEIGHT = 24;
const BUTTON_HEIGHT = 56;

/** All entries in groups. A collapsed bar has no room for a scroll bar and shows a button for scrolling instead. */
export const NavBarLeft = createInjectedComponent(
  { name: 'NavBarLeft', inject: { i18n: $I18n }, props: declareProps<{ nav: NavModel }>() },
  function NavBarLeft({ i18n, nav }) {
    const view = useRef<HTMLDivElement>(null);
    const [contentHeight, setContentHeight] = useState(0);
    const [viewHeight, setViewHeight] = useState(0);
    const [isScrolled, setIsScrolled] = useState(false);
    const [isPastHalf, setIsPastHalf] = useState(false);
    useOnLayout(({ height }: LayoutEvent) => setViewHeight(height), view);

    const range = contentHeight + BUTTON_HEIGHT - viewHeight;
    const hasButton = nav.isCollapsed && range > 0;
    const ChevronIcon = isPastHalf ? IconChevronUp : IconChevronDown;
    const handleScroll = () => {
      const { scrollTop } = view.current!;
      setIsScrolled(scrollTop >= TOP_FADE_HEIGHT);
      setIsPastHalf(scrollTop > range / 2);
    };

    return (
      <div className="Mur-NavBarLeft">
        {isScrolled && <div className="Mur-NavBarTopFade" style={{ height: TOP_FADE_HEIGHT }} />}
        <div
          ref={view}
          className="Mur-NavBarScrollView hide-scroll-indicator"
          style={{ paddingBottom: hasButton ? BUTTON_HEIGHT : 0 }}
          onScroll={handleScroll}
        >
          <LayoutDiv className="Mur-NavBarEntries" onLayout={({ height }) => setContentHeight(height)}>
            <LeftItems nav={nav} />
          </LayoutDiv>
        </div>
        {hasButton && (
          <div className="Mur-NavBarBottomFade" style={{ height: BUTTON_HEIGHT }}>
            <button
              type="button"
              className="Mur-NavBarScrollButton"
              aria-label={i18n.format(isPastHalf ? navigationTexts.scrollToTop : navigationTexts.scrollToBottom)}
              onClick={() => view.current?.scrollTo({ top: isPastHalf ? 0 : range, behavior: smoothScroll() })}
            >
              <ChevronIcon />
            </button>
          </div>
        )}
      </div>
    );
  },
);
