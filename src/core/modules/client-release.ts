declare global {
  /** The addresses of the client's own files. Missing during development. */
  var clientFiles: { readonly script: string; readonly later: string } | undefined;
}

const LONGEST_WAIT_MS = 5000;

/**
 * Returns whether the server has a newer version of the client than this page, so that files of this one may be gone.
 */
export async function isOutdated(): Promise<boolean> {
  const { clientFiles } = globalThis;
  if (!clientFiles) return false;
  const page = await fetch('/', { cache: 'no-cache', signal: AbortSignal.timeout(LONGEST_WAIT_MS) })
    .then(response => response.text())
    .catch(() => ''); // no connection
  // A page without these names comes from somebody else, such as a proxy.
  return page.includes('clientFiles') && !page.includes(clientFiles.script);
}
