import { observable } from 'mobx';
import { createContext, type ReactNode, use, useState } from 'react';
import { runNamedAction } from '#core/container/reactions.ts';

/** The keys of all entries whose rooms are visible. */
const ExpandedGroupsContext = createContext(observable.set<string>());

/**
 * Remembers which entries are expanded while the member scrolls or changes the tab. Reset when the screen is closed.
 */
export function ExpansionScope({ children }: { children: ReactNode }) {
  const [expanded] = useState(() => observable.set<string>());
  return <ExpandedGroupsContext value={expanded}>{children}</ExpandedGroupsContext>;
}

/** Must be called in an observer component. */
export function useExpansion(key: string) {
  const expanded = use(ExpandedGroupsContext);
  const isExpanded = expanded.has(key);
  const toggle = () =>
    runNamedAction('Unfold or fold a channel', () => (isExpanded ? expanded.delete(key) : expanded.add(key)));
  return { isExpanded, toggle };
}
