/** So many heights before the end of the rows, more are asked for: a quick finger gets there while they are on their way. */
const heightsAhead = 2;

/** Tells when more rows are wanted at the end away from the dock, where a list grows by loading. */
export class FarEnd {
  /** 0 is far, 1 is near, 2 is there. */
  private nearness = 0;
  private askedFor = -1;

  /**
   * True once when the member comes near and once at the very end, where a failed question is asked again; and after each
   * growth that hasn't led away from there.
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
