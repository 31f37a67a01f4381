/*
 * Runs the collapsed state through sequences of real layout configs, because the result depends on
 * the layouts passed before as well as on the stored value.
 */
import { expect, test } from 'vitest';
import { NavCollapsedState } from './nav-collapsed-state.ts';
import { type NavLayoutName, navLayoutConfigs } from './nav-layout-configs.ts';

type Stored = 'collapsed' | 'extended' | undefined;

test.each<[way: NavLayoutName[], stored: Stored, isCollapsed: boolean]>([
  [['leftRelative'], undefined, false],
  [['leftRelative'], 'collapsed', true],
  [['leftAbsolute'], 'extended', true],
  [['leftAbsolute', 'leftRelative'], undefined, false],
  [['leftAbsolute', 'leftRelative'], 'collapsed', true],
  [['leftRelative', 'leftAbsolute'], 'extended', true],
  [['minimalBottom', 'leftRelative'], 'extended', false],
])('a bar that has been %j, with %s stored, is collapsed: %s', ([first, ...others], stored, isCollapsed) => {
  // The first layout goes to the constructor, the others arrive as changes. The store ignores
  // writes, so the stored value of a row holds for its whole sequence.
  const state = new NavCollapsedState({ state: stored, setState: () => {} }, navLayoutConfigs[first!]);
  for (const name of others) state.navConfigChanged(navLayoutConfigs[name]);
  expect(state.isCollapsed).toBe(isCollapsed);
});
