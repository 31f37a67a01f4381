import { useState } from 'react';
import { namedObserver } from '#core/container/named-observer.ts';
import { ErrorBoundary } from '#core/failures/error-boundary.tsx';
import { useStableCallback } from '#ui/layout/use-stable-callback.ts';
import { NavItem } from './nav-item.tsx';
import type { NavModel } from './nav-model.ts';
import './bottom-items.css';

/** The entries of the bar in a narrow window. */
export const BottomItems = namedObserver('BottomItems', ({ nav }: { nav: NavModel }) => {
  const { bottomItems, config } = nav;
  /** The current entry is only animated until the first press, to show members where they are. */
  const [wasPressed, setWasPressed] = useState(false);
  const press = useStableCallback((index: number) => {
    setWasPressed(true);
    nav.handleItemClick(bottomItems[index]!);
  });
  const entries = bottomItems.map((item, index) => (
    <div key={item.id} className={item.active && !wasPressed ? 'popping' : undefined}>
      <ErrorBoundary name="Navigation entry">
        <NavItem {...item} type="centered" index={index} onClick={press} />
      </ErrorBoundary>
    </div>
  ));
  const freePlace = nav.isSlotAwaited && <div key="awaited" />;
  return (
    <div className={`Mur-BottomItems ${config.navLocation}`}>
      {entries.slice(0, -1)}
      {freePlace}
      {entries.slice(-1)}
    </div>
  );
});
