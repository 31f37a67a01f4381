import { useCallback, useState } from 'react';
import type { ImageGroup } from '#core/formatted-text/smiley-image-group.ts';
import { memberMemory } from '#core/storage/member-memory.ts';
import type { LinkHandler } from './use-link-or-command.ts';

/** Lives as long as the page: the same smiley may stand in many texts. */
const clickedOnceGroupIds = memberMemory(new Set<string>());

/** Whether a smiley shows its other pictures. One that can be clicked once stays so, and its links rest. */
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
