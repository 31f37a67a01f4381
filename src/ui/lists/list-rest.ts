/** How long to wait for a click after the finger was lifted, in ms. */
const longestClickDelay = 400;
/** The longest time for which a press keeps the list still, in ms. */
const longestPress = 3000;
/** Scrolling counts as finished after a pause of this length, in ms. */
export const scrollPause = 150;

interface Press {
  /** Undefined for the scroll bar, and after `letGo`. */
  target: Element | undefined;
  /** Distance between the target and the top of the window when it was touched, in px. */
  readonly top: number;
  readonly ending: AbortController;
  /** True if other rows were shown between the touch and its click. */
  hasMissed: boolean;
}

/**
 * Keeps a list still while the member scrolls, and from the touch of an element until its click has been handled. The
 * list must check `isPressed` and `isScrolling` before it shows other rows, and call `keepPressed` when something in it
 * has been resized.
 */
export class ListRest {
  private press: Press | undefined;
  private pressTimer: number | undefined;
  private scrollTimer: number | undefined;
  private readonly ending = new AbortController();

  constructor(
    private readonly scroller: HTMLElement,
    /** Called when waiting rows may be shown. `wasPressed` is true after a press, when the list may move again. */
    private readonly onOver: (wasPressed: boolean) => void,
  ) {
    const options = { capture: true, passive: true, signal: this.ending.signal };
    scroller.addEventListener('pointerdown', this.beginPress, options);
    scroller.addEventListener('wheel', this.scrollByHand, options);
    // Keys scroll a list that has the focus itself. It only begins to move a moment later.
    scroller.addEventListener('keydown', ({ target }) => target === scroller && this.goOnScrolling(), options);
    // The list also scrolls by itself to follow new rows. Such events only prolong scrolling by the member.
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

  /** Scrolls the pressed element back to where it was touched. Returns false if nothing in the list is pressed. */
  keepPressed(): boolean {
    const { target, top = 0, hasMissed } = this.press ?? {};
    if (!target?.isConnected || hasMissed) return false;
    const off = target.getBoundingClientRect().top - top;
    if (Math.abs(off) >= 0.5) this.scroller.scrollTop += off;
    return true;
  }

  /**
   * Must be called when the member scrolls during a press, for example by selecting text beyond the edge of the list.
   * The pressed element then moves along. New rows still have to wait.
   */
  letGo(): void {
    if (this.press) this.press.target = undefined;
  }

  /**
   * Called when rows are shown that can't wait. The click then only counts if its target still lies under the finger.
   */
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
    const pressed = target === this.scroller ? undefined : target;
    this.press = { target: pressed, top: target.getBoundingClientRect().top, ending, hasMissed: false };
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
    this.waitForPress(this.endPress, 0); // after all click handlers have run
  };

  private readonly endPress = () => {
    this.press?.ending.abort();
    this.press = undefined;
    if (!this.isScrolling) this.onOver(true);
  };

  /** Called when the wheel is turned, or when the browser turns a touch into scrolling. No click will follow. */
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
