import { type PointerEvent, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { debounce } from '#core/foundation/debounce.ts';
import { useOnLayout } from '#ui/layout/measure.tsx';
import { useStableCallback } from '#ui/layout/use-stable-callback.ts';

/** Height of the visible part of the photo at which the close button moves to the header, in px. */
const MIN_VISIBLE_PHOTO = 200;

/** Whether the browser can leave downward swipes to the surrounding layer, which is closed by pulling it down. */
const knowsPanDown = () => CSS.supports('touch-action', 'pan-x pan-down');

/**
 * Handles the scrolling of a profile on a phone. Each tab keeps its own scroll position while the sheet covers the
 * photo.
 */
export function usePageScroll(activeTabIndex: number) {
  const [scroller, setScroller] = useState<HTMLElement | null>(null);
  const [flags, setFlags] = useState({ isScrolled: false, iconsInHeader: false });
  const scrollTop = useRef(0);
  const places = useRef(new Places()).current;
  const photoWindow = useRef<HTMLDivElement>(null);
  /** Offset of the sheet in the page, in px. Stored, so that nothing is measured during scrolling. */
  const sheetTop = useRef(0);
  useOnLayout(({ height }) => {
    sheetTop.current = height;
  }, photoWindow);

  const handleScroll = useStableCallback(() => {
    if (!scroller) return;
    scrollTop.current = scroller.scrollTop;
    const isScrolled = scrollTop.current > 0;
    const iconsInHeader = scrollTop.current >= sheetTop.current - MIN_VISIBLE_PHOTO;
    if (isScrolled !== flags.isScrolled || iconsInHeader !== flags.iconsInHeader)
      setFlags({ isScrolled, iconsInHeader });
    if (scrollTop.current < sheetTop.current) places.forget();
  });

  const shownTab = useRef(activeTabIndex);
  useLayoutEffect(() => {
    const leftTab = shownTab.current;
    if (!scroller || leftTab === activeTabIndex) return;
    shownTab.current = activeTabIndex;
    const { current: top } = sheetTop;
    places.keep(scroller, leftTab, Math.max(0, scrollTop.current - top));
    if (scrollTop.current >= top) scroller.scrollTop = top + places.get(activeTabIndex);
  }, [scroller, activeTabIndex, places]);

  useEffect(() => {
    if (!scroller) return;
    // The height of the app in the admin tab is only set after scrolling. Otherwise, the app would be laid out again at
    // every step.
    const showAppHeight = () =>
      scroller.style.setProperty('--scrolled', `${Math.min(scroller.scrollTop, sheetTop.current)}px`);
    // Without `scrollend` events, as in Safari, the scrolling counts as ended after a short pause.
    const [type, handle] =
      'onscrollend' in window ? ['scrollend', showAppHeight] : ['scroll', debounce(showAppHeight, 100)];
    scroller.addEventListener(type, handle);
    return () => scroller.removeEventListener(type, handle);
  }, [scroller]);

  useEffect(() => {
    if (!scroller || !photoWindow.current || knowsPanDown()) return;
    return preventScrollingDown(photoWindow.current, scroller);
  }, [scroller]);

  /** Lets the member pull the surrounding layer down by the photo, but not by the sticky header. */
  const limitDragToPhoto = (event: PointerEvent) => {
    const isOnPhoto = photoWindow.current?.contains(event.target as Node) && (scroller?.scrollTop ?? 0) <= 0;
    if (!event.isPrimary || !isOnPhoto) event.stopPropagation();
  };
  return {
    ...flags,
    scroller,
    photoWindow,
    bind: { ref: setScroller, onScroll: handleScroll, onPointerDown: limitDragToPhoto },
  };
}

/**
 * Stores the scroll position of each tab. Hidden tabs are shifted by it, so that a swipe shows them as the member left
 * them.
 */
class Places {
  private readonly places = new Map<number, number>();
  private panels: readonly HTMLElement[] = [];

  get(tab: number): number {
    return this.places.get(tab) ?? 0;
  }

  keep(page: HTMLElement, tab: number, place: number): void {
    this.panels = [...page.querySelectorAll<HTMLElement>('.Mur-Panel')];
    this.set(tab, place);
  }

  forget(): void {
    for (const tab of this.places.keys()) this.set(tab, 0);
    this.places.clear();
  }

  private set(tab: number, place: number): void {
    this.places.set(tab, place);
    this.panels[tab]?.style.setProperty('--place', String(place));
  }
}

/** Keeps the browser from handling downward swipes on the photo, so that the surrounding layer can. */
function preventScrollingDown(photo: HTMLElement, scroller: HTMLElement): () => void {
  let startedAt = 0;
  const start = ({ touches }: TouchEvent) => {
    startedAt = touches[0]?.clientY ?? 0;
  };
  const move = (event: TouchEvent) => {
    const isDownwards = (event.touches[0]?.clientY ?? 0) > startedAt;
    if (isDownwards && scroller.scrollTop <= 0 && event.cancelable) event.preventDefault();
  };
  photo.addEventListener('touchstart', start, { passive: true });
  photo.addEventListener('touchmove', move, { passive: false });
  return () => {
    photo.removeEventListener('touchstart', start);
    photo.removeEventListener('touchmove', move);
  };
}
