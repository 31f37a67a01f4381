/** Resolves when the picture is in the browser's cache. */
export function prefetchImage(url: string): Promise<true> {
  return new Promise((resolve, reject) => {
    const image = new Image();
    image.onload = () => resolve(true);
    image.onerror = () => reject(new Error(`Failed to prefetch url ${url}`));
    image.onabort = () => reject(new Error(`Prefetch cancelled for url ${url}`));
    image.src = url;
  });
}
