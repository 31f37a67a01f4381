import { safeLinkTarget } from '../formatted-text/safe-link-target.ts';

/** Opens an address in a window that knows nothing of the client. Ignores targets that no link may have. */
export function openInNewWindow(address: string): void {
  const target = safeLinkTarget(address);
  if (target !== undefined) window.open(target, '_blank', 'noopener,noreferrer');
}
