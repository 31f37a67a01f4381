/*
 * Draws one block of a long list, as its rows or as an empty box of estimated height. `rows`
 * decides on mount which it is; an empty box hands `rows` a callback that draws it later. Once
 * drawn, a block stays drawn while it is mounted.
 */
import { memo, type ReactNode, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { shallowEqual } from '#core/foundation/equal-to-depth.ts';
import type { DockedRows } from './docked-rows.ts';
import type { DockedListItem, RowBlock } from './row-blocks.ts';
import { RowBoundary } from './row-boundary.tsx';

interface RowLook<Item> {
  readonly name: string;
  readonly renderItem: (item: Item) => ReactNode;
}

interface DockedBlockProps<Item extends DockedListItem> extends RowLook<Item> {
  block: RowBlock<Item>;
  rows: DockedRows<Item>;
  estimatedItemSize: number;
}

/** A block of rows in a long list. If it is far from the visible area, it starts as an empty box. */
export const DockedBlock = memo(function DockedBlock<Item extends DockedListItem>(props: DockedBlockProps<Item>) {
  const { block, rows, estimatedItemSize, ...look } = props;
  const element = useRef<HTMLDivElement>(null);
  const [isDrawn, setDrawn] = useState(() => rows.isNeededAtOnce(block.id));

  // Passive effects, because `rows` is attached in the parent's layout effect, which runs after
  // those of its children. As layout effects, they would register nothing on the first mount.
  useEffect(() => rows.watchBlock(element.current!), [rows]);
  useEffect(() => {
    if (!isDrawn) return rows.addEmptyBlock(block.id, element.current!, () => setDrawn(true));
  }, [rows, block.id, isDrawn]);
  // Runs before the browser paints, so a difference between estimated and real height doesn't show
  // as a jump.
  useLayoutEffect(() => {
    if (isDrawn) rows.restore();
  }, [rows, isDrawn]);

  // 20 items of 60 px give a box of 1200 px.
  const height = block.items.length * estimatedItemSize;
  return (
    <div ref={element} className="block" style={isDrawn ? { containIntrinsicHeight: `auto ${height}px` } : { height }}>
      {isDrawn &&
        block.items.map(item => (
          <div key={item.uniqueKey} data-key={item.uniqueKey}>
            <RowBoundary name={look.name} item={item}>
              <Row item={item} renderItem={look.renderItem as RowProps['renderItem']} />
            </RowBoundary>
          </div>
        ))}
    </div>
  );
}) as <Item extends DockedListItem>(props: DockedBlockProps<Item>) => ReactNode;

interface RowProps {
  item: DockedListItem;
  renderItem: (item: DockedListItem) => ReactNode;
}

/** A row is only rendered again if a field of its item has changed. */
const Row = memo(
  function Row({ item, renderItem }: RowProps) {
    return renderItem(item);
  },
  (a, b) => a.renderItem === b.renderItem && shallowEqual(a.item, b.item),
);
