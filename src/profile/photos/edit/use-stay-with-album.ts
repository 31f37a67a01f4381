import { useLayoutEffect, useRef } from 'react';
import type { EditAlbumItem } from './edit-album-items.ts';

/** Of the header with the buttons that move an album. */
export const albumHeaderId = (albumId: string) => `album-${albumId}`;

interface MovedAlbum {
  readonly albumId: string;
  /** What scrolls the albums. */
  readonly scroller: Element;
  /** In px: from the first item, and in the window. */
  readonly placeInList: number;
  readonly placeInWindow: number;
  /** The one that was pressed, as it can be found again. */
  readonly button: string | null;
}

/** The list scrolls along with an album that is moved: its buttons stay under the finger, and keep the focus. */
export function useStayWithAlbum(items: readonly EditAlbumItem[]): (albumId: string) => void {
  const moved = useRef<MovedAlbum>(undefined);

  useLayoutEffect(() => {
    const album = moved.current;
    moved.current = undefined;
    if (!album) return;
    album.scroller.scrollTop += findPlace(items, album.albumId) - album.placeInList;
    // The list draws what belongs to its new place in the next frame.
    requestAnimationFrame(() => requestAnimationFrame(() => settle(album)));
  }, [items]);

  return albumId => {
    const header = document.getElementById(albumHeaderId(albumId));
    const scroller = header?.closest('[data-virtuoso-scroller]');
    if (!header || !scroller) return;
    moved.current = {
      albumId,
      scroller,
      placeInList: findPlace(items, albumId),
      placeInWindow: header.getBoundingClientRect().top,
      button: header.contains(document.activeElement) ? document.activeElement!.getAttribute('aria-label') : null,
    };
  };
}

function findPlace(items: readonly EditAlbumItem[], albumId: string): number {
  const index = items.findIndex(({ key }) => key === albumId);
  return items.slice(0, index).reduce((sum, { height }) => sum + height, 0);
}

function settle({ albumId, scroller, placeInWindow, button }: MovedAlbum): void {
  const header = document.getElementById(albumHeaderId(albumId));
  if (!header) return;
  scroller.scrollTop += header.getBoundingClientRect().top - placeInWindow;
  if (button && !header.contains(document.activeElement)) {
    header.querySelector<HTMLElement>(`[aria-label="${button}"]`)?.focus({ preventScroll: true });
  }
}
