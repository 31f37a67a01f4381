/** A click that hasn't come this long after the finger was lifted, in ms, doesn't come any more. */
const longestClickDelay = 400;
/** A press holds the list for this long at most, in ms. */
const longestPress = 3000;
/** Scrolling that pauses this long, in ms, has come to rest. */
export const scrollPause = 150;

interface Press {
  readonly target: Element;
  /** Where the target stood when it was touched, in px from the window's upper edge. */
  readonly top: number;
  readonly ending: AbortController;
  /** Other rows were shown before the click. */
  hasMissed: boolean;
}

/**
 * Keeps a list still while the member aims at something in it: from the touch until its click has been handled, and while
 * they scroll. The list asks `isResting` before it shows other rows, and `keepPressed` when something in it has grown.
 */
export class ListRest {
  private press: Press | undefined;
  private pressTimer: number | undefined;
  private scrollTimer: number | undefined;
  private readonly ending = new AbortController();

  constructor(
    private readonly scroller: HTMLElement,
    /** Called when rows that had to wait may be shown, and after a press also when the list may move again. */
    private readonly onOver: (wasPressed: boolean) => void,
  ) {
    const options = { capture: true, passive: true, signal: this.ending.signal };
    scroller.addEventListener('pointerdown', this.beginPress, options);
    scroller.addEventListener('wheel', this.scrollByHand, options);
    // A list also scrolls by itself, to follow new rows.
    scroller.addEventListener('scroll', () => this.isScrolling && this.goOnScrolling(), options);
  }

  dispose(): void {
    this.ending.abort();
    this.press?.ending.abort();
    clearTimeout(this.pressTimer);
    clearTimeout(this.scrollTimer);
  }

  get isPressed(): boolean {
    return this.press !== undefined && !this.press.hasMissed;
  }

  get isScrolling(): boolean {
    return this.scrollTimer !== undefined;
  }

  /** Puts what is pressed back to where it was touched. */
  keepPressed(): void {
    const { target, top } = this.press!;
    const off = target.isConnected ? target.getBoundingClientRect().top - top : 0;
    if (Math.abs(off) >= 0.5) this.scroller.scrollTop += off;
  }

  /** Called when rows are shown that can't wait. The press then only counts if its target still lies under the finger. */
  interrupt(): void {
    if (this.press) this.press.hasMissed = true;
  }

  endScrolling(): void {
    if (!this.isScrolling) return;
    clearTimeout(this.scrollTimer);
    this.scrollTimer = undefined;
    if (!this.isPressed) this.onOver(false);
  }

  private readonly beginPress = ({ target, isPrimary }: PointerEvent) => {
    if (!isPrimary || !(target instanceof Element)) return;
    this.press?.ending.abort();
    const ending = new AbortController();
    this.press = { target, top: target.getBoundingClientRect().top, ending, hasMissed: false };
    const options = { capture: true, signal: ending.signal };
    addEventListener('pointerup', () => this.waitForPress(this.endPress, longestClickDelay), options);
    addEventListener('pointercancel', this.scrollByHand, options);
    addEventListener('click', this.handleClick, options);
    this.waitForPress(this.missPress, longestPress);
  };

  private waitForPress(goOn: () => void, time: number) {
    clearTimeout(this.pressTimer);
    this.pressTimer = window.setTimeout(goOn, time);
  }

  private readonly missPress = () => {
    this.interrupt();
    this.onOver(true);
  };

  private readonly handleClick = (event: MouseEvent) => {
    const { target, hasMissed } = this.press!;
    if (hasMissed && document.elementFromPoint(event.clientX, event.clientY) !== target) {
      event.preventDefault();
      event.stopImmediatePropagation();
    }
    this.waitForPress(this.endPress, 0); // once everybody has heard of the click
  };

  private readonly endPress = () => {
    this.press?.ending.abort();
    this.press = undefined;
    if (!this.isScrolling) this.onOver(true);
  };

  /** Called for a wheel, and when the browser takes a finger for scrolling: no click will come of it. */
  private readonly scrollByHand = () => {
    this.goOnScrolling();
    clearTimeout(this.pressTimer);
    this.endPress();
  };

  private goOnScrolling() {
    clearTimeout(this.scrollTimer);
    this.scrollTimer = window.setTimeout(() => this.endScrolling(), scrollPause);
  }
}
