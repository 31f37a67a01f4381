import { type ReactNode, useState } from 'react';
import { startIndexStore } from './start-index-store.ts';
import { VirtualList, type VirtualListItem, type VirtualListProps } from './virtual-list.tsx';

interface PersistedVirtualListProps<Item extends VirtualListItem>
  extends Omit<VirtualListProps<Item>, 'initialScrollIndex' | 'onTopRowChanged'> {
  id: string;
  /** What the list shows, where it has a place for each. */
  param?: string;
  resetOnParamChange?: boolean;
}

/** A list that opens again at the row where the member left it, as soon as it has rows. */
export function PersistedVirtualList<Item extends VirtualListItem>(props: PersistedVirtualListProps<Item>): ReactNode {
  const { id, param = '', resetOnParamChange = false, ...list } = props;
  const [startIndex, setStartIndex] = useState<number>();
  const isWaiting = startIndex === undefined;
  if (isWaiting && list.data.length > 0) {
    setStartIndex(Math.min(startIndexStore.getStartIndex(id, param, resetOnParamChange), list.data.length - 1));
  }
  return (
    <VirtualList
      key={isWaiting ? 'waiting' : 'ready'} // a list takes its place when it is made
      name={id}
      {...list}
      initialScrollIndex={startIndex}
      onTopRowChanged={isWaiting ? undefined : index => startIndexStore.persist(index, id, param)}
    />
  );
}
