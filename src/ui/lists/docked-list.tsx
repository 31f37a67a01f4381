import {
  type CSSProperties,
  memo,
  type ReactNode,
  type Ref,
  type RefObject,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import { isShallowEqual } from '#core/foundation/equal-to-depth.ts';
import { useOnLayout } from '#ui/layout/measure.tsx';
import { useStableCallback } from '#ui/layout/use-stable-callback.ts';
import './docked-list.css';
import { countUpTo, type DockedListItem, findFirstDrawn, rowStep } from './docked-rows.ts';
import { EndFollower } from './end-follower.ts';
import { PlaceKeeper } from './place-keeper.tsx';

export interface DockedListHandle {
  scrollToBottom(): void;
}

interface DockedListProps<Item extends DockedListItem> {
  items: readonly Item[];
  /** Keep it the same from one drawing to the next, and only rows whose item has changed are drawn again. */
  renderItem: (item: Item, index: number) => ReactNode;
  ref?: Ref<DockedListHandle>;
  /** Where the list begins: a conversation at its newest message, others at their first row. */
  dock?: 'top' | 'bottom';
  /** Stands above the first row once that is drawn. */
  header?: ReactNode;
  footer?: ReactNode;
  /** Asks for what comes after the end away from the dock. */
  onEndReached?: () => void;
  /** For lists docked at the bottom. */
  onScrollToBottomStateChange?: (isAtBottom: boolean) => void;
  /** Brought into the middle as soon as it is there. */
  initialScrollToUniqueKey?: string;
  wrapperStyle?: CSSProperties;
  contentContainerStyle?: CSSProperties;
  disableHorizontalScroll?: boolean;
}

/** A conversation, or another list that is read from one end. Its rows are drawn step by step and then stay. */
export function DockedList<Item extends DockedListItem>(props: DockedListProps<Item>) {
  const { items, dock = 'bottom', initialScrollToUniqueKey: initialKey } = props;
  const isFromBottom = dock === 'bottom';
  const scroller = useRef<HTMLDivElement>(null);
  const content = useRef<HTMLDivElement>(null);

  const [newestAtStart] = useState(items.at(-1)?.uniqueKey);
  const [count, setCount] = useState(rowStep);
  const neededCount = countUpTo(items, initialKey);
  if (neededCount > count) setCount(neededCount);

  const start = isFromBottom ? findFirstDrawn(items, count, newestAtStart) : 0;
  const drawn = items.slice(start, isFromBottom ? items.length : count);
  const areAllDrawn = drawn.length === items.length;

  const drawMore = () => setCount(Math.min(count, items.length) + rowStep);
  const reachFarEnd = useStableCallback(() => (areAllDrawn ? props.onEndReached?.() : drawMore()));
  const isAtFarEnd = () => {
    const { scrollTop, clientHeight, scrollHeight } = scroller.current!;
    if (clientHeight === 0) return false;
    return isFromBottom ? scrollTop <= 0 : scrollTop + clientHeight >= scrollHeight - 1;
  };

  const wasAtFarEnd = useRef(false);
  const handleScroll = () => {
    const isThere = isAtFarEnd();
    if (isThere && !wasAtFarEnd.current) reachFarEnd();
    wasAtFarEnd.current = isThere;
  };
  useFilledRoom(scroller, drawn.at(isFromBottom ? 0 : -1)?.uniqueKey, reachFarEnd);

  // Whoever waits there sees at once what has been loaded.
  const lastLength = useRef(items.length);
  useLayoutEffect(() => {
    if (items.length > lastLength.current && !areAllDrawn && isAtFarEnd()) drawMore();
    lastLength.current = items.length;
  });

  const reportAtBottom = useStableCallback((isAtBottom: boolean) => props.onScrollToBottomStateChange?.(isAtBottom));
  const [follower] = useState(() => new EndFollower(reportAtBottom));
  useImperativeHandle(props.ref, () => ({ scrollToBottom: () => follower.scrollToEnd() }), [follower]);
  useLayoutEffect(() => {
    if (!isFromBottom) return;
    const detach = follower.attach(scroller.current!, content.current!);
    follower.scrollToEnd();
    return detach;
  }, [follower, isFromBottom]);

  const hasInitialRow = drawn.some(({ uniqueKey }) => uniqueKey === initialKey);
  useLayoutEffect(() => {
    const row = hasInitialRow && content.current!.querySelector<HTMLElement>(`[data-key="${CSS.escape(initialKey!)}"]`);
    if (!row) return;
    follower.letGo();
    scroller.current!.scrollTop = row.offsetTop - (scroller.current!.clientHeight - row.offsetHeight) / 2;
  }, [follower, hasInitialRow, initialKey]);

  return (
    <div
      ref={scroller}
      className="Mur-ScrollView Mur-DockedList"
      style={{ overflowX: props.disableHorizontalScroll ? 'hidden' : undefined, ...props.wrapperStyle }}
      onScroll={handleScroll}
    >
      <PlaceKeeper scroller={scroller} content={content} isOn={() => isFromBottom && !follower.isFollowing}>
        <div ref={content} className="Mur-DockedContent" style={props.contentContainerStyle}>
          {areAllDrawn && props.header}
          {isFromBottom && <div className="filler" />}
          {drawn.map((item, index) => (
            <div key={item.uniqueKey} data-key={item.uniqueKey}>
              <Row item={item} index={start + index} renderItem={props.renderItem as RowProps['renderItem']} />
            </div>
          ))}
          {props.footer}
        </div>
      </PlaceKeeper>
    </div>
  );
}

/** Asks for more while the rows don't fill the list: there would be nothing to scroll. Once for each outermost row. */
function useFilledRoom(scroller: RefObject<HTMLElement | null>, outermostKey: string | undefined, ask: () => void) {
  const askedAt = useRef<string | undefined | null>(null);
  const fill = useStableCallback(() => {
    const { clientHeight, scrollHeight } = scroller.current!;
    if (clientHeight === 0 || scrollHeight > clientHeight || askedAt.current === outermostKey) return;
    askedAt.current = outermostKey;
    ask();
  });
  useOnLayout(fill, scroller);
  // biome-ignore lint/correctness/useExhaustiveDependencies: another outermost row means that rows were added.
  useLayoutEffect(fill, [outermostKey]);
}

interface RowProps {
  item: DockedListItem;
  index: number;
  renderItem: (item: DockedListItem, index: number) => ReactNode;
}

/** Lists are often built anew with every message; a row is drawn again only if something in its item is different. */
const Row = memo(
  function Row({ item, index, renderItem }: RowProps) {
    return renderItem(item, index);
  },
  (a, b) => a.index === b.index && a.renderItem === b.renderItem && isShallowEqual(a.item, b.item),
);
