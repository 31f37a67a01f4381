import { type ReactNode, useLayoutEffect, useState } from 'react';
import { TabsContext } from './tabs-context.ts';
import { type MountingType, TabsManager, type TabsVariant } from './tabs-manager.ts';
import './tabs.css';

interface TabsProps {
  /** The active index. If undefined, the tabs keep their own state. */
  value?: number;
  onChange?: (index: number) => void;
  mountingType?: MountingType;
  variant?: TabsVariant;
  /** A `TabsList` with `Tab`s and a `PanelsList` with `Panel`s, or only one of them. */
  children: ReactNode;
}

export function Tabs({ value, onChange, mountingType = 'keepInactive', variant = 'auto', children }: TabsProps) {
  const [manager] = useState(
    () => new TabsManager({ activeIndex: value ?? 0, mountingType, variant, manageState: value === undefined }),
  );
  manager.onChange = onChange;
  useLayoutEffect(() => {
    if (value !== undefined && !manager.isActive(value)) manager.setTabActive(value, true);
  }, [manager, value]);

  return (
    <TabsContext value={manager}>
      <div className="Mur-Tabs Mur-FlexCol">{children}</div>
    </TabsContext>
  );
}
