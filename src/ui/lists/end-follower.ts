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
  private following = true;
  private isAtEnd: boolean | undefined;
  private lastTop = 0;
  private lastInput = 0;
  private restTimer: number | undefined;
  private scroller: HTMLElement | undefined;

  constructor(private readonly onAtEndChanged?: (isAtEnd: boolean) => void) {}

  /** Gives what ends it. */
  attach(scroller: HTMLElement, content: Element): () => void {
    this.scroller = scroller;
    const observer = new ResizeObserver(() => this.following && this.goToEnd());
    observer.observe(scroller);
    observer.observe(content);
    scroller.addEventListener('scroll', this.handleScroll, { passive: true });
    for (const input of inputs) scroller.addEventListener(input, this.handleInput, { passive: true });
    this.waitForRest();
    return () => {
      observer.disconnect();
      clearTimeout(this.restTimer);
      scroller.removeEventListener('scroll', this.handleScroll);
      for (const input of inputs) scroller.removeEventListener(input, this.handleInput);
      this.scroller = undefined;
    };
  }

  get isFollowing(): boolean {
    return this.following;
  }

  /** Call it before you scroll to another place, or the next growth leads back to the end. */
  letGo(): void {
    this.following = false;
    this.waitForRest();
  }

  scrollToEnd(): void {
    this.following = true;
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
    if (isMovedUp && distance > 1) this.following = false;
    else if (distance <= nearness) this.following = true;

    if (this.following || distance > nearness) this.reportAtEnd(this.following);
    this.waitForRest();
  };

  private waitForRest() {
    clearTimeout(this.restTimer);
    this.restTimer = window.setTimeout(() => {
      if (!this.scroller) return;
      this.following ||= this.distanceToEnd <= nearness;
      this.reportAtEnd(this.following);
    }, restTime);
  }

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
