import { useLayoutEffect, useRef } from 'react';
import type { Album } from '../album-info.ts';
import type { EditAlbumItem } from './edit-album-items.ts';

/** Returns the element id of an album's header, which holds the buttons that move the album. */
export const albumHeaderId = (albumId: string) => `album-${albumId}`;

interface MovedAlbum {
  readonly albumId: string;
  /** The element that scrolls the albums. */
  readonly scroller: Element;
  /** The header's distance from the upper edge of the window, in px. */
  readonly top: number;
  /** The label of the pressed button, which gets the focus back. */
  readonly button: string | null;
}

/**
 * Scrolls the list along with an album that is moved, so that its buttons stay under the finger and keep the focus.
 * Also scrolls back if the service refuses the new order.
 */
export function useStayWithAlbum(albums: readonly Album[], items: readonly EditAlbumItem[]) {
  const moved = useRef<MovedAlbum>(undefined);
  const isPressed = useRef(false);
  const drawn = useRef({ albums, items });

  useLayoutEffect(() => {
    const before = drawn.current;
    drawn.current = { albums, items };
    const album = moved.current;
    if (!album || !isReordered(before.albums, albums) || !findHeader(album)) return;
    album.scroller.scrollTop += findPlace(items, album) - findPlace(before.items, album);
    // The list renders the rows at the new position in the next frame.
    if (isPressed.current) requestAnimationFrame(() => requestAnimationFrame(() => settle(album)));
    isPressed.current = false;
  }, [albums, items]);

  return (albumId: string) => {
    const header = findHeader({ albumId });
    const scroller = header?.closest('.Mur-ListScroller');
    if (!header || !scroller) return;
    const { activeElement } = document;
    const button = header.contains(activeElement) ? activeElement!.getAttribute('aria-label') : null;
    moved.current = { albumId, scroller, top: header.getBoundingClientRect().top, button };
    isPressed.current = true;
  };
}

const findHeader = ({ albumId }: Pick<MovedAlbum, 'albumId'>) => document.getElementById(albumHeaderId(albumId));

const isReordered = (before: readonly Album[], after: readonly Album[]) =>
  before.length === after.length && before.some(({ id }, index) => id !== after[index]?.id);

/** Returns the distance of the album's header from the first item, in px. */
function findPlace(items: readonly EditAlbumItem[], { albumId }: MovedAlbum): number {
  const index = items.findIndex(({ key }) => key === albumId);
  return items.slice(0, index).reduce((sum, { height }) => sum + height, 0);
}

function settle({ albumId, scroller, top, button }: MovedAlbum): void {
  const header = findHeader({ albumId });
  if (!header) return;
  scroller.scrollTop += header.getBoundingClientRect().top - top;
  if (button && !header.contains(document.activeElement)) {
    header.querySelector<HTMLElement>(`[aria-label="${button}"]`)?.focus({ preventScroll: true });
  }
}
