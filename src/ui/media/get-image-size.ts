/*
 * Loads a picture outside the page to learn its natural size. A load that fails or is cancelled is
 * logged as a warning and gives undefined, but a source that isn't a string throws at once, before
 * there is a promise to catch.
 */
import type { Size } from './fit-picture.ts';

export interface ImageSize extends Size {
  readonly source: string;
}

function prefetch(source: string): Promise<ImageSize> {
  return new Promise((resolve, reject) => {
    const image = new window.Image();
    image.onload = () => resolve({ source, width: image.naturalWidth, height: image.naturalHeight });
    image.onerror = () => reject(new Error(`Failed to prefetch url ${source}`));
    image.onabort = () => reject(new Error(`Prefetch cancelled for url ${source}`));
    // Set last, so that the handlers are in place before loading starts.
    image.src = source;
  });
}

/** Loads a picture and returns its natural size. Undefined if it can't be loaded. */
export function getImageSize(source: string): Promise<ImageSize | undefined> {
  if (typeof source !== 'string') throw new Error(`getImageSize: Invalid source: ${source}.`);
  return prefetch(source).catch(error => {
    console.warn(error);
    return undefined;
  });
}
