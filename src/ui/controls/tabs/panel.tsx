import { memo, type ReactNode, use } from 'react';
import { PositionContext, useTabState, useTabsContext } from './tabs-context.ts';

/** Keeps its place in the row even without content. Only the active panel can be focused. */
export const Panel = memo(function Panel({ children }: { children: ReactNode }) {
  const manager = useTabsContext();
  const index = use(PositionContext);
  const isActive = useTabState(index, tabs => tabs.isActive(index));
  const isMounted = useTabState(index, tabs => tabs.shouldMountPanel(index));

  return (
    <section
      className="Mur-Panel Mur-Flex"
      aria-labelledby={manager.tabCount > 0 ? manager.getTabId(index) : undefined}
      inert={!isActive}
    >
      {isMounted && children}
    </section>
  );
});
