/** In px, as the strip shows it. */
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

/** Less than this isn't worth a button. */
const EDGE = 10;

/** Tells on which side of the strip there is more, and on which of them something is unread. */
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
