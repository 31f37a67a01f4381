import { createContext, use, useCallback, useSyncExternalStore } from 'react';
import type { TabsManager } from './tabs-manager.ts';

export const TabsContext = createContext<TabsManager | null>(null);

export function useTabsContext(): TabsManager {
  const manager = use(TabsContext);
  if (!manager) throw new Error('TabsContext is null');
  return manager;
}

/** The place of a tab or panel among its siblings; it belongs to the panel or tab in the same place. */
export const PositionContext = createContext(0);

/** Reads something about one tab or panel, and again whenever that one changes. */
export function useTabState<T>(index: number, read: (manager: TabsManager) => T): T {
  const manager = useTabsContext();
  const subscribe = useCallback(
    (listener: () => void) => manager.subscribeForIndexChange(index, listener),
    [manager, index],
  );
  return useSyncExternalStore(subscribe, () => read(manager));
}

/** What a tab's content needs to know about it. */
export function useTab() {
  const index = use(PositionContext);
  const isActive = useTabState(index, tabs => tabs.isActive(index));
  return { id: useTabsContext().getTabId(index), isActive };
}
