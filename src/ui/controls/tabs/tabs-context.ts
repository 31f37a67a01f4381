import { createContext, use, useCallback, useSyncExternalStore } from 'react';
import type { TabsManager } from './tabs-manager.ts';

export const TabsContext = createContext<TabsManager | null>(null);

export function useTabsContext(): TabsManager {
  const manager = use(TabsContext);
  if (!manager) throw new Error('TabsContext is null');
  return manager;
}

/** The index of a tab or panel. A tab belongs to the panel with the same index. */
export const PositionContext = createContext(0);

/** Reads a value about one tab or panel and renders again when that tab or panel changes. */
export function useTabState<T>(index: number, read: (manager: TabsManager) => T): T {
  const manager = useTabsContext();
  const subscribe = useCallback(
    (listener: () => void) => manager.subscribeForIndexChange(index, listener),
    [manager, index],
  );
  return useSyncExternalStore(subscribe, () => read(manager));
}

/** Returns the id and the state of the surrounding tab. */
export function useTab() {
  const index = use(PositionContext);
  const isActive = useTabState(index, tabs => tabs.isActive(index));
  return { id: useTabsContext().getTabId(index), isActive };
}
