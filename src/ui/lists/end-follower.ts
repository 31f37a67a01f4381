/** Within this many px of the end the member counts as reading the newest. */
const nearness = 50;
/** Scrolling that pauses this long, in ms, has come to rest. */
const restTime = 150;
/** For so long after a wheel, a finger or a key, in ms, scrolling is the member's own. */
const inputTime = 500;
const inputs = ['wheel', 'touchmove', 'pointerdown', 'keydown'] as const;

/**
 * Keeps a scrolled element at its end while its content grows, until the member scrolls up. Growth alone never leaves
 * the end, however fast it comes.
 */
export class EndFollower {
  /** Asked between scrolling and the next growth. Set it to false before you scroll to another place. */
  isFollowing = true;
  private isAtEnd = true;
  private lastTop = 0;
  private lastInput = 0;
  private restTimer: number | undefined;
  private scroller: HTMLElement | undefined;

  constructor(private readonly onAtEndChanged?: (isAtEnd: boolean) => void) {}

  /** Gives what ends it. */
  attach(scroller: HTMLElement, content: Element): () => void {
    this.scroller = scroller;
    const observer = new ResizeObserver(() => this.isFollowing && this.goToEnd());
    observer.observe(scroller);
    observer.observe(content);
    scroller.addEventListener('scroll', this.handleScroll, { passive: true });
    for (const input of inputs) scroller.addEventListener(input, this.handleInput, { passive: true });
    return () => {
      observer.disconnect();
      clearTimeout(this.restTimer);
      scroller.removeEventListener('scroll', this.handleScroll);
      for (const input of inputs) scroller.removeEventListener(input, this.handleInput);
      this.scroller = undefined;
    };
  }

  scrollToEnd(): void {
    this.isFollowing = true;
    this.goToEnd();
  }

  private goToEnd() {
    if (this.scroller) this.scroller.scrollTop = this.scroller.scrollHeight;
  }

  private readonly handleInput = () => {
    this.lastInput = performance.now();
  };

  private readonly handleScroll = () => {
    const { scrollTop } = this.scroller!;
    const distance = this.distanceToEnd;
    // Rows that shrink or vanish also move the list up.
    const isMovedUp = scrollTop < this.lastTop && performance.now() - this.lastInput < inputTime;
    this.lastTop = scrollTop;

    // The first step up lets go, or a growing list would pull a slow finger back.
    if (isMovedUp && distance > 1) this.isFollowing = false;
    else if (distance <= nearness) this.isFollowing = true;

    clearTimeout(this.restTimer);
    if (this.isFollowing || distance > nearness) this.reportAtEnd(this.isFollowing);
    else this.restTimer = window.setTimeout(this.rest, restTime);
  };

  private readonly rest = () => {
    this.isFollowing = this.distanceToEnd <= nearness;
    this.reportAtEnd(this.isFollowing);
  };

  private get distanceToEnd(): number {
    const { scrollHeight, scrollTop, clientHeight } = this.scroller!;
    return scrollHeight - scrollTop - clientHeight;
  }

  private reportAtEnd(isAtEnd: boolean) {
    if (isAtEnd === this.isAtEnd) return;
    this.isAtEnd = isAtEnd;
    this.onAtEndChanged?.(isAtEnd);
  }
}
