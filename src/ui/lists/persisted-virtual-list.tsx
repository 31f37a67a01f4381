import { type ReactNode, useState } from 'react';
import { startIndexStore } from './start-index-store.ts';
import { VirtualList, type VirtualListItem, type VirtualListProps } from './virtual-list.tsx';

interface PersistedVirtualListProps<Item extends VirtualListItem>
  extends Omit<VirtualListProps<Item>, 'initialScrollIndex' | 'onTopRowChanged'> {
  id: string;
  /** Identifies the content of the list, such as a search or a filter. The position is stored separately for each. */
  param?: string;
  resetOnParamChange?: boolean;
}

/** A `VirtualList` that starts at the row where the member left it. */
export function PersistedVirtualList<Item extends VirtualListItem>(props: PersistedVirtualListProps<Item>): ReactNode {
  const { id, param = '', resetOnParamChange = false, ...list } = props;
  const [startIndex, setStartIndex] = useState<number>();
  const isWaiting = startIndex === undefined;
  if (isWaiting && list.data.length > 0) {
    setStartIndex(Math.min(startIndexStore.getStartIndex(id, param, resetOnParamChange), list.data.length - 1));
  }
  return (
    <VirtualList
      key={isWaiting ? 'waiting' : 'ready'} // the start index only has an effect when the list is mounted
      name={id}
      {...list}
      initialScrollIndex={startIndex}
      onTopRowChanged={isWaiting ? undefined : index => startIndexStore.persist(index, id, param)}
    />
  );
}
