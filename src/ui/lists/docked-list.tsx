import {
  type CSSProperties,
  type ReactNode,
  type Ref,
  useImperativeHandle,
  useLayoutEffect,
  useReducer,
  useRef,
  useState,
} from 'react';
import { flushSync } from 'react-dom';
import { useStableCallback } from '#ui/layout/use-stable-callback.ts';
import { DockedBlock } from './docked-block.tsx';
import './docked-list.css';
import { type Dock, DockedRows } from './docked-rows.ts';
import { ListKeys } from './list-keys.ts';
import { ListStops } from './list-stops.tsx';
import type { HeldRow } from './reading-place.ts';
import type { DockedListItem } from './row-blocks.ts';

export interface DockedListHandle {
  /** Back to the end of a list that is docked there, where it stays while rows come. */
  scrollToBottom(): void;
  /** Puts a row into the middle and keeps it there until the member scrolls. One that is only just arriving is waited for. */
  scrollToItem(uniqueKey: string): void;
  /** What is being read, for `initialPlace` in the list's next life. Nothing at the end. */
  getPlace(): HeldRow | undefined;
}

export interface DockedListProps<Item extends DockedListItem> {
  /** Told in error reports. */
  name: string;
  /** Records that stay the same for as long as nothing in them changes, in a new list after each change. */
  items: readonly Item[];
  /** Keep it the same from one drawing to the next. What depends on a row's neighbours belongs into its item. */
  renderItem: (item: Item) => ReactNode;
  ref?: Ref<DockedListHandle>;
  /** Where the list begins: a conversation at its newest message, others at their first row. */
  dock?: Dock;
  header?: ReactNode;
  footer?: ReactNode;
  /**
   * Asks for what comes after the end away from the dock, before the member gets there. It may ask again while rows are on
   * their way.
   */
  onEndReached?: () => void;
  onScrollToBottomStateChange?: (isAtBottom: boolean) => void;
  /** Called for Enter and the menu key on a row in which nothing else opens a menu. */
  openMenu?: (item: Item) => void;
  /** Brought into the middle as soon as it is there, unless the member has gone somewhere else meanwhile. */
  initialScrollToUniqueKey?: string;
  initialPlace?: HeldRow;
  /** In px, about, for rows that haven't been seen yet. */
  estimatedItemSize?: number;
  wrapperStyle?: CSSProperties;
  contentContainerStyle?: CSSProperties;
}

const inTheMiddle = (uniqueKey: string): HeldRow => ({ uniqueKey, distance: 0, isFromMiddle: true });

/**
 * A conversation, or another list that is read from one end. All its rows are in the page, so that they can be searched and
 * selected; what is being read keeps its place whatever comes, goes or grows around it.
 */
export function DockedList<Item extends DockedListItem>(props: DockedListProps<Item>) {
  const {
    name,
    items,
    renderItem,
    dock = 'bottom',
    estimatedItemSize = 60,
    initialScrollToUniqueKey: startKey,
  } = props;
  const scroller = useRef<HTMLDivElement>(null);
  const content = useRef<HTMLDivElement>(null);

  const reachFarEnd = useStableCallback(() => props.onEndReached?.());
  const changeAtEnd = useStableCallback((isAtEnd: boolean) => props.onScrollToBottomStateChange?.(isAtEnd));
  const [rests, countRest] = useReducer((count: number) => count + 1, 0);
  const [rows] = useState(() => {
    const start = startKey === undefined ? props.initialPlace : inTheMiddle(startKey);
    return new DockedRows(items, {
      dock,
      start,
      onFarEndReached: reachFarEnd,
      onAtEndChanged: changeAtEnd,
      onRested: countRest,
    });
  });
  const [blocks, setBlocks] = useState(rows.blocks);

  const openMenu = useStableCallback(({ dataset }: HTMLElement) => {
    const item = items.find(({ uniqueKey }) => uniqueKey === dataset.key);
    if (item) props.openMenu?.(item);
  });
  const [keys] = useState(
    () =>
      new ListKeys(() => scroller.current!, {
        rowSelector: '[data-key]',
        focusesRows: true,
        entersAtEnd: dock === 'bottom',
        openMenu,
      }),
  );

  useLayoutEffect(() => rows.attach(scroller.current!, content.current!), [rows]);

  // At most one drawing a frame, however fast rows come.
  // biome-ignore lint/correctness/useExhaustiveDependencies: after a rest, what has waited is taken.
  useLayoutEffect(() => {
    const frame = requestAnimationFrame(() => {
      const handFocusOn = keys.watchFocus();
      flushSync(() => setBlocks(rows.take(items)));
      handFocusOn();
    });
    return () => cancelAnimationFrame(frame);
  }, [rows, keys, items, rests]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: other blocks were drawn.
  useLayoutEffect(() => rows.settle(), [rows, blocks]);

  const lastStartKey = useRef(startKey);
  useLayoutEffect(() => {
    if (startKey !== lastStartKey.current) rows.changeStart(startKey === undefined ? undefined : inTheMiddle(startKey));
    lastStartKey.current = startKey;
  }, [rows, startKey]);

  useImperativeHandle(
    props.ref,
    () => ({
      scrollToBottom: () => rows.goToDock(),
      scrollToItem: uniqueKey => rows.goTo(inTheMiddle(uniqueKey)),
      getPlace: () => rows.heldRow,
    }),
    [rows],
  );

  return (
    <ListStops keys={keys}>
      {/* biome-ignore lint/a11y/noStaticElementInteractions: it only moves the focus between its rows */}
      <div
        ref={scroller}
        className="Mur-ScrollView Mur-DockedList"
        style={props.wrapperStyle}
        onFocus={keys.handleFocus}
        onKeyDown={keys.handleKeyDown}
      >
        <div className="Mur-DockedContent" style={props.contentContainerStyle}>
          {props.header}
          {dock === 'bottom' && <div className="filler" />}
          <div ref={content} className="Mur-DockedRows">
            {blocks.map(block => (
              <DockedBlock key={block.id} {...{ block, rows, name, renderItem, estimatedItemSize }} />
            ))}
          </div>
          {props.footer}
        </div>
      </div>
    </ListStops>
  );
}
