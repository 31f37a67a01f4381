import { useCallback, useState } from 'react';
import type { ImageGroup } from '#core/formatted-text/smiley-image-group.ts';
import { memberMemory } from '#core/storage/member-memory.ts';
import type { LinkHandler } from './use-link-or-command.ts';

/** Remembered until the logout, because the same smiley may appear in many texts. */
const clickedOnceGroupIds = memberMemory(new Set<string>());

/**
 * Returns whether a smiley shows its clicked pictures. A smiley that can only be clicked once stays that way, and its
 * links become inactive.
 */
export function useClickOnceImageGroup({ clickable, clickOnceId }: ImageGroup, onClick: LinkHandler) {
  const [isClicked, setClicked] = useState(() => clickOnceId !== undefined && clickedOnceGroupIds.has(clickOnceId));
  const click = useCallback<LinkHandler>(
    target => {
      if (clickable) {
        setClicked(true);
        if (clickOnceId !== undefined) clickedOnceGroupIds.add(clickOnceId);
      }
      return onClick(target);
    },
    [clickable, clickOnceId, onClick],
  );
  return { isClicked, wasClickedOnce: isClicked && clickOnceId !== undefined, click };
}
