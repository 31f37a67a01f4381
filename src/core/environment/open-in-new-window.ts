import { safeLinkTarget } from '../formatted-text/safe-link-target.ts';

/** Opens a URL in a new window that has no access to the client. Ignores unsafe URLs. */
export function openInNewWindow(address: string): void {
  const target = safeLinkTarget(address);
  if (target !== undefined) window.open(target, '_blank', 'noopener,noreferrer');
}
