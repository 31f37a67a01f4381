import { observable } from 'mobx';
import { createContext, type ReactNode, use, useState } from 'react';
import { runNamedAction } from '#core/container/reactions.ts';

/** The keys of the entries whose rooms are unfolded. */
const ExpandedGroupsContext = createContext(observable.set<string>());

/** What is unfolded within stays so while the member scrolls or changes the tab, and is forgotten with the screen. */
export function ExpansionScope({ children }: { children: ReactNode }) {
  const [expanded] = useState(() => observable.set<string>());
  return <ExpandedGroupsContext value={expanded}>{children}</ExpandedGroupsContext>;
}

/** For a component that observes. */
export function useExpansion(key: string) {
  const expanded = use(ExpandedGroupsContext);
  const isExpanded = expanded.has(key);
  const toggle = () =>
    runNamedAction('Unfold or fold a channel', () => (isExpanded ? expanded.delete(key) : expanded.add(key)));
  return { isExpanded, toggle };
}
