import {
  memo,
  type ReactNode,
  type Ref,
  useEffect,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import { type ListItem as RenderedRow, Virtuoso, type VirtuosoHandle } from 'react-virtuoso';
import { useStableCallback } from '#ui/layout/use-stable-callback.ts';
import type { SpacingToken } from '#ui/theme/tokens.ts';
import { EndZone, type Viewport } from './end-zone.ts';
import { ListKeys } from './list-keys.ts';
import { ListStops } from './list-stops.tsx';
import { RowBoundary } from './row-boundary.tsx';
import { stayWithRows } from './stay-with-rows.ts';
import { useRestingRows } from './use-resting-rows.ts';
import './virtual-list.css';

export interface VirtualListItem {
  /** Keeps the row's state when other rows are inserted before it. */
  readonly key?: string | number;
  /** Estimated height in px. The real one is measured when the row is drawn. */
  readonly height?: number;
}

export interface RowRange {
  readonly startIndex: number;
  readonly endIndex: number;
}

export interface VirtualListHandle {
  scrollTo(top: number): void;
  scrollToItem(index: number, align?: 'start' | 'center' | 'end'): void;
}

export interface VirtualListProps<Item extends VirtualListItem> {
  data: readonly Item[];
  /** Identifies the list in error reports. */
  name?: string;
  /** Should be the same function in every render, so that only new rows are rendered. */
  renderItem: (row: { item: Item; index: number }) => ReactNode;
  listRef?: Ref<VirtualListHandle>;
  /** Defaults to the average height of the items. */
  estimatedItemSize?: number;
  initialScrollIndex?: number;
  /** Number of rows drawn beyond each edge. */
  overscanCount?: number;
  /** Empty space before and after the rows. The one at the top counts as row 0 in all indexes. */
  gapTop?: SpacingToken | number;
  gapBottom?: SpacingToken | number;
  disableScroll?: boolean;
  /** Lets the Tab key move through all rows, as in any form. Otherwise the list is a single stop. */
  isForm?: boolean;
  /**
   * The element that scrolls the list together with its surroundings. Null until it is mounted. If undefined, the list
   * scrolls by itself.
   */
  scrollParent?: HTMLElement | null;
  onRenderedItemsChanged?: (rows: RowRange) => void;
  onScroll?: (scrollTop: number) => void;
  /** Called with the first visible row after each scrolling. */
  onTopRowChanged?: (index: number) => void;
  onEndReached?: () => void;
  /** Distance from the end at which `onEndReached` is called, as a share of the visible height. */
  onEndReachedThreshold?: number;
  className?: string;
}

interface RowProps {
  item: VirtualListItem;
  index: number;
  renderItem: (row: { item: VirtualListItem; index: number }) => ReactNode;
}

const Row = memo(function Row({ item, index, renderItem }: RowProps) {
  return renderItem({ item, index });
});

const isGap = (size: SpacingToken | number) => size !== 'none' && size !== 0;

function Gap({ size }: { size: SpacingToken | number }) {
  return <div style={{ height: typeof size === 'number' ? size : `var(--spacing-${size})` }} />;
}

function averageHeight(items: readonly VirtualListItem[]): number {
  const heights = items.flatMap(({ height }) => height ?? []);
  return heights.length > 0 ? heights.reduce((sum, height) => sum + height) / heights.length : 100;
}

/** Returns the first visible row. A row that only touches the upper edge doesn't count. */
const findTopRow = (rows: readonly RenderedRow<unknown>[], scrollTop: number) =>
  rows.find(({ offset, size }) => offset + size > scrollTop + 1)?.index;

/** Returns the visible part of a list that is scrolled by another element, as if the list scrolled by itself. */
function findViewport(scrollParent: HTMLElement, list: HTMLElement): Viewport {
  const { top, height } = list.getBoundingClientRect();
  const scrollTop = scrollParent.getBoundingClientRect().top - top;
  return { scrollTop, clientHeight: scrollParent.clientHeight, scrollHeight: height };
}

/** The list stands between the two stops of the Tab key. It scrolls by itself unless `scrollParent` is set. */
const findList = (frame: HTMLElement) => frame.children[1] as HTMLElement;

/** The Tab key only finds rows that are in the page, so a form's next rows must be there before they are visible. In px. */
const FORM_REACH = 200;

const scrollerStyle = { flex: 1, touchAction: 'pan-y', overflowX: 'hidden' } as const;

/** A list of any length. Only the rows near the visible area are in the page. */
export const VirtualList = memo(function VirtualList<Item extends VirtualListItem>(props: VirtualListProps<Item>) {
  const {
    renderItem,
    gapTop = 'none',
    gapBottom = 'none',
    overscanCount = 2,
    disableScroll,
    isForm,
    scrollParent,
  } = props;
  const frame = useRef<HTMLDivElement>(null);
  const { rows: data, keepPressed } = useRestingRows(
    props.data,
    () => scrollParent ?? findList(frame.current!),
    scrollParent,
  );
  const [keys] = useState(() => new ListKeys(() => findList(frame.current!), { rowSelector: '[data-index]' }));
  const list = useRef<VirtuosoHandle>(null);
  const renderedRows = useRef<readonly RenderedRow<unknown>[]>([]);
  /** `NaN` until the list has found its first position. */
  const scrollTop = useRef(Number.NaN);
  // Virtuoso only draws the new rows after this effect, but before the next microtask.
  // biome-ignore lint/correctness/useExhaustiveDependencies: has to run before every change of the rows.
  useLayoutEffect(() => {
    if (!frame.current) return;
    requestAnimationFrame(keys.watchFocus());
    // At the top, new rows are shown instead.
    const element = findList(frame.current);
    if (scrollTop.current > 0) stayWithRows(scrollParent ?? element, element.firstElementChild!);
  }, [keys, data]);
  const endZone = useRef(new EndZone()).current;

  useImperativeHandle(
    props.listRef,
    () => ({
      scrollTo: top => list.current?.scrollTo({ top }),
      scrollToItem: (index, align = 'start') => list.current?.scrollToIndex({ index, align }),
    }),
    [],
  );

  const firstDataRow = isGap(gapTop) ? 1 : 0;
  const rowCount = firstDataRow + data.length + (isGap(gapBottom) ? 1 : 0);

  // After a jump, the rows at the new position are only drawn a moment later.
  const reportTopRow = () => {
    const topRow = findTopRow(renderedRows.current, scrollTop.current);
    if (topRow !== undefined) props.onTopRowChanged?.(topRow);
  };
  const handleScroll = useStableCallback((viewport: Viewport) => {
    scrollTop.current = viewport.scrollTop;
    props.onScroll?.(scrollTop.current);
    reportTopRow();
    if (props.onEndReached && endZone.enters(viewport, props.onEndReachedThreshold ?? 0)) props.onEndReached();
  });
  useEffect(() => {
    if (!scrollParent) return;
    const readScroll = () => handleScroll(findViewport(scrollParent, frame.current!));
    scrollParent.addEventListener('scroll', readScroll, { passive: true });
    return () => scrollParent.removeEventListener('scroll', readScroll);
  }, [scrollParent, handleScroll]);

  const drawRow = (row: number) => {
    const index = row - firstDataRow;
    const item = data[index];
    if (!item) return <Gap size={index < 0 ? gapTop : gapBottom} />;
    return (
      <RowBoundary name={props.name ?? 'VirtualList'} item={item}>
        <Row item={item} index={index} renderItem={renderItem as RowProps['renderItem']} />
      </RowBoundary>
    );
  };

  if (scrollParent === null) return null;
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: it only moves the focus between its rows
    <div
      ref={frame}
      onFocus={isForm ? undefined : keys.handleFocus}
      onKeyDown={isForm ? undefined : keys.handleKeyDown}
      className={`Mur-FlexCol Mur-VirtualList ${scrollParent ? '' : 'minSize-0 flex-1'} ${props.className ?? ''}`}
    >
      <ListStops keys={isForm ? undefined : keys}>
        <Virtuoso
          ref={list}
          className={scrollParent ? undefined : 'Mur-ListScroller'}
          tabIndex={-1} // Tab moves to the rows instead
          customScrollParent={scrollParent}
          style={scrollParent ? undefined : { ...scrollerStyle, overflowY: disableScroll ? 'hidden' : 'auto' }}
          totalCount={rowCount}
          itemContent={drawRow}
          computeItemKey={row => data[row - firstDataRow]?.key ?? `row ${row}`}
          defaultItemHeight={props.estimatedItemSize ?? averageHeight(data)}
          initialTopMostItemIndex={props.initialScrollIndex ?? 0}
          minOverscanItemCount={overscanCount}
          increaseViewportBy={isForm ? FORM_REACH : 0}
          itemsRendered={rows => {
            renderedRows.current = rows;
            reportTopRow();
          }}
          totalListHeightChanged={keepPressed}
          rangeChanged={props.onRenderedItemsChanged}
          onScroll={({ currentTarget }) => handleScroll(currentTarget)}
        />
      </ListStops>
    </div>
  );
}) as <Item extends VirtualListItem>(props: VirtualListProps<Item>) => ReactNode;
