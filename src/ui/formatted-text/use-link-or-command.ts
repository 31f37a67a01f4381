import { useCallback } from 'react';
import { openInNewWindow } from '#core/environment/open-in-new-window.ts';

/** Receives the target of a pressed link. Returns true if the press has been handled. */
export type LinkHandler = (target: string) => boolean;

export const notHandled: LinkHandler = () => false;

/**
 * Returns the URL of a link and its press handler. Targets that begin with a slash are commands and have no URL, so
 * only `onClick` can run them.
 */
export function useLinkOrCommand(onClick: LinkHandler, target: string | undefined) {
  const url = target && !target.startsWith('/') ? target : undefined;
  const press = useCallback(() => {
    const isHandled = !target || onClick(target);
    if (!isHandled && url) openInNewWindow(url);
  }, [onClick, target, url]);
  return { url, onClick: press };
}
