import { Component, type ReactNode, type RefObject } from 'react';

interface PlaceKeeperProps {
  scroller: RefObject<HTMLElement | null>;
  /** Holds the rows; each carries its key as `data-key`. */
  content: RefObject<HTMLElement | null>;
  isOn: () => boolean;
  children: ReactNode;
}

interface SeenRow {
  readonly row: HTMLElement;
  readonly top: number;
}

/**
 * Holds what the member reads in its place while rows above it come and go. Browsers that do so themselves don't do it
 * at the very top, where older rows arrive; they go on holding it while pictures load.
 */
export class PlaceKeeper extends Component<PlaceKeeperProps> {
  /** Only a class is told before the page changes. */
  override getSnapshotBeforeUpdate(): SeenRow[] {
    const { scroller, content, isOn } = this.props;
    if (!isOn() || !scroller.current || !content.current) return [];
    scroller.current.style.overflowAnchor = 'none';
    const { scrollTop, clientHeight } = scroller.current;
    const seen: SeenRow[] = [];
    for (const row of content.current.querySelectorAll<HTMLElement>(':scope > [data-key]')) {
      const top = row.offsetTop;
      if (top > scrollTop + clientHeight) break;
      if (top + row.offsetHeight > scrollTop) seen.push({ row, top });
    }
    return seen;
  }

  override componentDidUpdate(_props: PlaceKeeperProps, _state: unknown, seen: SeenRow[]): void {
    const scroller = this.props.scroller.current;
    const kept = seen.find(({ row }) => row.isConnected);
    if (!scroller) return;
    if (kept) scroller.scrollTop += kept.row.offsetTop - kept.top;
    scroller.style.overflowAnchor = '';
  }

  override render(): ReactNode {
    return this.props.children;
  }
}
