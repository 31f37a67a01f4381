/**
 * Distance from the end at which more rows are requested, in heights of the visible area. Large enough for rows to
 * arrive before a quick finger gets there.
 */
const heightsAhead = 2;

/** Decides when to load more rows at the end away from the dock. */
export class FarEnd {
  /** 0 is far from the end, 1 is near it, 2 is at the end. */
  private nearness = 0;
  private askedFor = -1;

  /**
   * Returns true once when the member comes near the end and once at the end itself, where a failed request is
   * repeated. Also after new rows have been added, if the end is still near.
   */
  wantsMore(distance: number, clientHeight: number, rowCount: number): boolean {
    const nearness = distance <= 1 ? 2 : distance < heightsAhead * clientHeight ? 1 : 0;
    const isNearer = nearness > this.nearness;
    const hasGrown = nearness > 0 && rowCount > this.askedFor;
    this.nearness = nearness;
    if (isNearer || hasGrown) this.askedFor = rowCount;
    else this.askedFor = Math.min(this.askedFor, rowCount);
    return isNearer || hasGrown;
  }
}
