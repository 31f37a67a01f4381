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
import { OncePerFrame } from './once-per-frame.ts';
import type { HeldRow } from './reading-place.ts';
import type { DockedListItem } from './row-blocks.ts';

export interface DockedListHandle {
  /** Scrolls to the end of a list that is docked there. The list then follows new rows. */
  scrollToBottom(): void;
  /**
   * Scrolls a row to the middle and keeps it there until the member scrolls. If the row isn't loaded yet, the list
   * waits for it.
   */
  scrollToItem(uniqueKey: string): void;
  /** Returns the row that is being read, for `initialPlace` when the list is mounted again. Undefined at the dock. */
  getPlace(): HeldRow | undefined;
}

export interface DockedListProps<Item extends DockedListItem> {
  /** Identifies the list in error reports. */
  name: string;
  /** The rows. Pass a new array after each change, and keep the item objects that haven't changed. */
  items: readonly Item[];
  /**
   * Should be the same function in every render. Anything that depends on a row's neighbours must be part of its item.
   */
  renderItem: (item: Item) => ReactNode;
  ref?: Ref<DockedListHandle>;
  /**
   * The end at which the list starts: the bottom for conversations with the newest message last, the top for others.
   */
  dock?: Dock;
  header?: ReactNode;
  footer?: ReactNode;
  /**
   * Called before the member reaches the end away from the dock, to load more rows. May be called again while rows are
   * loading.
   */
  onEndReached?: () => void;
  onScrollToBottomStateChange?: (isAtBottom: boolean) => void;
  /** Called for Enter and the menu key on a row that contains no menu of its own. */
  openMenu?: (item: Item) => void;
  /** The row to scroll to as soon as it is loaded, unless the member has scrolled by then. */
  initialScrollToUniqueKey?: string;
  initialPlace?: HeldRow;
  /** Estimated height of rows that haven't been drawn yet, in px. */
  estimatedItemSize?: number;
  wrapperStyle?: CSSProperties;
  contentContainerStyle?: CSSProperties;
}

const inTheMiddle = (uniqueKey: string): HeldRow => ({ uniqueKey, top: 'middle' });

/**
 * A list that is read from one end, such as a conversation. All rows are in the page, so that they can be searched and
 * selected. The row that is being read stays in place when others are added, removed or resized.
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
        // The browser would only scroll to where the end was when the key was pressed.
        goToEnd: dock === 'bottom' ? () => rows.goToDock() : undefined,
        openMenu,
      }),
  );

  useLayoutEffect(() => rows.attach(scroller.current!, content.current!), [rows]);

  const [drawing] = useState(() => new OncePerFrame());
  // biome-ignore lint/correctness/useExhaustiveDependencies: a change of `rests` means that waiting rows may be shown.
  useLayoutEffect(() => {
    const draw = () => {
      const handFocusOn = keys.watchFocus();
      flushSync(() => setBlocks(rows.take(items)));
      handFocusOn();
    };
    // Away from the dock, a finger may be scrolling. Only within a frame is it known how far it has come.
    return drawing.run(draw, rows.heldRow !== undefined);
  }, [rows, keys, drawing, items, rests]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: has to run whenever other blocks were drawn.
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
        tabIndex={-1}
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
