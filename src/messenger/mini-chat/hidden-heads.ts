/** The position of a head in the strip, in px. */
export interface HeadPlace {
  readonly left: number;
  readonly width: number;
}

export interface HiddenHeads {
  readonly isLeft?: boolean;
  readonly isRight?: boolean;
  readonly isUnreadLeft?: boolean;
  readonly isUnreadRight?: boolean;
}

/** Smaller hidden parts (in px) don't get a button. */
const EDGE = 10;

/** Returns on which sides of the strip more heads are hidden, and whether any of them has unread messages. */
export function findHiddenHeads(
  { scrollLeft, clientWidth, scrollWidth }: Pick<HTMLElement, 'scrollLeft' | 'clientWidth' | 'scrollWidth'>,
  unreadHeads: readonly HeadPlace[],
): HiddenHeads {
  const hiddenUnread = unreadHeads.findLast(({ left, width }) => left < 0 || left + width > clientWidth);
  return {
    isLeft: scrollLeft >= EDGE,
    isRight: scrollWidth - clientWidth - scrollLeft > EDGE,
    isUnreadLeft: hiddenUnread !== undefined && hiddenUnread.left < 0,
    isUnreadRight: hiddenUnread !== undefined && hiddenUnread.left >= 0,
  };
}
