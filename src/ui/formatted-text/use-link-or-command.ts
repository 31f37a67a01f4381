import { useCallback } from 'react';
import { openInNewWindow } from '#core/environment/open-in-new-window.ts';

/** Gets the target of a pressed link and tells whether it has seen to it. */
export type LinkHandler = (target: string) => boolean;

export const notHandled: LinkHandler = () => false;

/** A target that begins with a slash is a command: only the handler can run it. Others have an address to open. */
export function useLinkOrCommand(onClick: LinkHandler, target: string | undefined) {
  const url = target && !target.startsWith('/') ? target : undefined;
  const press = useCallback(() => {
    const isHandled = !target || onClick(target);
    if (!isHandled && url) openInNewWindow(url);
  }, [onClick, target, url]);
  return { url, onClick: press };
}
