import { memo, type ReactNode, use, useRef } from 'react';
import { Flex } from '#ui/layout/box.tsx';
import { getPressableProps } from '#ui/layout/press.ts';
import { Ripple } from '#ui/layout/ripple.tsx';
import { PositionContext, useTab, useTabsContext } from './tabs-context.ts';

interface TabProps {
  ariaLabel?: string;
  variant?: 'default' | 'condensed';
  /** A `TabLabel`, or a component that calls `useTab`. */
  children: ReactNode;
}

export const Tab = memo(function Tab({ ariaLabel, variant = 'default', children }: TabProps) {
  const manager = useTabsContext();
  const index = use(PositionContext);
  const { isActive } = useTab();
  const element = useRef<HTMLDivElement>(null);
  const pressable = getPressableProps({
    pointerCallback: () => manager.setTabActive(index),
    // In a scrollable row, a press may be the start of scrolling.
    pointerEventType: manager.isScrollable() ? 'onPress' : 'onPointerDown',
  });

  return (
    <Flex
      {...pressable}
      innerRef={element}
      className={`Mur-Tab Mur-Quiet ${variant}`}
      ariaLabel={ariaLabel}
      aria-current={isActive}
    >
      <div className="Mur-TabContent">
        <Ripple containerRef={element} />
        {children}
      </div>
    </Flex>
  );
});
