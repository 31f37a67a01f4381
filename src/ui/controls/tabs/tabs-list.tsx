import { Children, isValidElement, type ReactNode, useCallback, useEffect, useRef } from 'react';
import { useOnLayout } from '#ui/layout/measure.tsx';
import { smoothScroll } from '#ui/transitions/animate.ts';
import { PositionContext, useTabsContext } from './tabs-context.ts';

/** How much shorter the line under the active tab is at each end, in px. */
const tabIndicatorInset = 10;

/** A row of tabs with a line that slides under the active one. */
export function TabsList({ children }: { children: ReactNode }) {
  const manager = useTabsContext();
  const row = useRef<HTMLDivElement>(null);
  const content = useRef<HTMLDivElement>(null);
  const indicator = useRef<HTMLDivElement>(null);
  const tabs = Children.toArray(children).filter(isValidElement);
  manager.tabCount = tabs.length;

  const showActiveTab = useCallback(
    (behavior: ScrollBehavior) => {
      const tab = content.current?.children[manager.activeIndex] as HTMLElement | undefined;
      if (!row.current || !indicator.current || !tab) return;
      const { style } = indicator.current;
      style.display = 'block';
      style.width = `${tab.offsetWidth - 2 * tabIndicatorInset}px`;
      style.setProperty('--translateX', `${tab.offsetLeft + tabIndicatorInset}px`);
      row.current.scrollTo({ left: findScrollPosition(row.current.clientWidth, tab), behavior });
    },
    [manager],
  );
  useEffect(() => manager.subscribeForActiveIndexChange(() => showActiveTab(smoothScroll())), [manager, showActiveTab]);
  // The content is as wide as its tabs, so this also runs when a label changes or a font arrives late.
  useOnLayout(
    useCallback(() => showActiveTab('instant'), [showActiveTab]),
    content,
  );

  return (
    <div ref={row} className={`Mur-TabsList hide-scroll-indicator ${manager.isScrollable() ? 'scrollable' : ''}`}>
      <div ref={content} className="Mur-TabsListContent">
        {tabs.map((tab, index) => (
          <PositionContext key={tab.key} value={index}>
            {tab}
          </PositionContext>
        ))}
        <div ref={indicator} className="Mur-TabIndicator" />
      </div>
    </div>
  );
}

/** Returns the scroll position at which the tab and the next one are visible at the right end of the row. */
function findScrollPosition(rowWidth: number, tab: HTMLElement): number {
  const next = tab.nextElementSibling as HTMLElement;
  const nextWidth = next.matches('.Mur-Tab') ? next.offsetWidth : 0;
  return tab.offsetLeft + tab.offsetWidth + nextWidth - rowWidth;
}
