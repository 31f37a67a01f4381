import { describe, expect, it, vi } from 'vitest';
import { type MountingType, TabsManager, type TabsVariant } from './tabs-manager.ts';

function createManager({
  mountingType = 'keepInactive' as MountingType,
  manageState = true,
  variant = 'auto' as TabsVariant,
  tabCount = 3,
} = {}) {
  const manager = new TabsManager({ activeIndex: 0, mountingType, variant, manageState });
  manager.tabCount = tabCount;
  return manager;
}

const findMounted = (manager: TabsManager) => [0, 1, 2].filter(index => manager.shouldMountPanel(index));

it.each<{ variant: TabsVariant; tabCount: number; scrolls: boolean }>([
  { variant: 'auto', tabCount: 3, scrolls: false },
  { variant: 'auto', tabCount: 4, scrolls: true },
  { variant: 'fixed', tabCount: 4, scrolls: false },
  { variant: 'scrollable', tabCount: 2, scrolls: true },
])('$tabCount tabs that are $variant scroll: $scrolls', ({ scrolls, ...options }) => {
  expect(createManager(options).isScrollable()).toBe(scrolls);
});

describe('choosing a tab', () => {
  it('activates it, and only the two affected tabs are notified', () => {
    const manager = createManager();
    manager.onChange = vi.fn();
    const heard: string[] = [];
    for (const index of [0, 1, 2]) manager.subscribeForIndexChange(index, () => heard.push(`tab ${index}`));
    manager.subscribeForActiveIndexChange(index => heard.push(`active ${index}`));

    manager.setTabActive(2);
    expect(manager.activeIndex).toBe(2);
    expect(manager.onChange).toHaveBeenCalledWith(2);
    expect(heard).toEqual(['active 2', 'tab 2', 'tab 0']);
  });

  it('leaves the index unchanged if the owner controls it', () => {
    const manager = createManager({ manageState: false });
    manager.onChange = vi.fn();
    manager.setTabActive(1);
    expect(manager.activeIndex).toBe(0);
    expect(manager.onChange).toHaveBeenCalledOnce();

    manager.setTabActive(1, true);
    expect(manager.activeIndex).toBe(1);
    expect(manager.onChange).toHaveBeenCalledOnce();
  });
});

it.each<{ mountingType: MountingType; atStart: number[]; whileSliding: number[]; after: number[] }>([
  { mountingType: 'eager', atStart: [0, 1, 2], whileSliding: [0, 1, 2], after: [0, 1, 2] },
  { mountingType: 'keepInactive', atStart: [0], whileSliding: [0, 1], after: [0, 1] },
  { mountingType: 'unmountInactive', atStart: [0], whileSliding: [0, 1], after: [1] },
])('$mountingType: panels are mounted', ({ mountingType, atStart, whileSliding, after }) => {
  const manager = createManager({ mountingType });
  expect(findMounted(manager)).toEqual(atStart);
  manager.setTabActive(1);
  expect(findMounted(manager)).toEqual(whileSliding);
  manager.animationDone();
  expect(findMounted(manager)).toEqual(after);
});
