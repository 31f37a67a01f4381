import { vi } from 'vitest';

const letterWidth = 8;
const lineHeight = 20;

type Heights = readonly [visible: number, whole: number];

/** An element that can be scrolled as far as its heights allow. */
class ScrollBox extends EventTarget {
  hasScrolled = false;
  private top = 0;

  constructor(public findHeights: () => Heights = () => [0, 0]) {
    super();
  }

  get clientHeight() {
    return this.findHeights()[0];
  }

  get scrollHeight() {
    return Math.max(...this.findHeights());
  }

  get scrollTop() {
    this.limit();
    return this.top;
  }

  set scrollTop(top) {
    this.limit(Math.round(top));
  }

  limit(wanted = this.top) {
    const top = Math.max(0, Math.min(wanted, this.scrollHeight - this.clientHeight));
    this.hasScrolled ||= top !== this.top;
    this.top = top;
  }

  append(_child: ScrollBox) {}
  remove() {}
}

/** A row with a text, which has more lines in a narrow list. */
export class SimulatedRow extends EventTarget {
  readonly dataset: { readonly key: string };

  constructor(
    private readonly list: SimulatedList,
    key: number,
    public letters: number,
  ) {
    super();
    this.dataset = { key: String(key) };
  }

  get isConnected() {
    return this.list.rows.includes(this);
  }

  get offsetWidth() {
    return this.list.width;
  }

  get offsetHeight() {
    return Math.ceil((this.letters * letterWidth) / this.list.width) * lineHeight;
  }

  get top() {
    const { rows, heightAbove, scrollTop } = this.list;
    return rows.slice(0, rows.indexOf(this)).reduce((top, row) => top + row.offsetHeight, heightAbove - scrollTop);
  }

  getBoundingClientRect() {
    const { top, offsetHeight: height } = this;
    return { top, height, bottom: top + height };
  }
}

/**
 * A list of messages for tests without a browser. Like a browser, it limits its position at each layout, and reports
 * that it was scrolled or resized with the next frame.
 */
export class SimulatedList extends ScrollBox {
  readonly isConnected = true;
  width = 400;
  height = 500;
  /** The height of a card above the rows. */
  heightAbove = 40;
  rows: readonly SimulatedRow[] = [];
  /** Contains all rows in one block. */
  readonly blocks = {
    parentElement: { append: (box: ScrollBox) => this.addBox(box, () => [this.scrollHeight, 2 * this.scrollHeight]) },
    children: [
      {
        getBoundingClientRect: () => this.getBoundingClientRect(),
        firstElementChild: {},
        children: { [Symbol.iterator]: () => this.rows.values() },
      },
    ],
    querySelector: (selector: string) => this.rows.find(({ dataset }) => selector === `[data-key="${dataset.key}"]`),
  };

  private readonly page = new EventTarget();
  private readonly boxes: ScrollBox[] = [this];
  private rowCount = 0;
  private lastLayout = '';
  private handleResize = () => {};

  constructor() {
    super(() => [this.height, this.rows.reduce((height, row) => height + row.offsetHeight, this.heightAbove)]);
    const list = this;
    vi.stubGlobal('window', globalThis);
    vi.stubGlobal('document', { createElement: () => new ScrollBox() });
    vi.stubGlobal('addEventListener', this.page.addEventListener.bind(this.page));
    vi.stubGlobal('CSS', { escape: String });
    vi.stubGlobal('Element', EventTarget);
    vi.stubGlobal(
      'ResizeObserver',
      class {
        constructor(handleResize: () => void) {
          list.handleResize = handleResize;
        }
        observe() {}
        disconnect() {}
      },
    );
  }

  override append(box: ScrollBox) {
    this.addBox(box, () => [this.height, 10_000]);
  }

  getBoundingClientRect() {
    return { top: 0, bottom: this.height };
  }

  get distanceToEnd() {
    return this.scrollHeight - this.scrollTop - this.height;
  }

  createRow(letters: number) {
    return new SimulatedRow(this, this.rowCount++, letters);
  }

  /** Dispatches a mouse event. Without a row, its target is the scroll bar. */
  dispatch(type: string, target: SimulatedRow | undefined) {
    const event = Object.defineProperties(new Event(type), {
      target: { value: target ?? this },
      isPrimary: { value: true },
    });
    this.dispatchEvent(event);
    this.page.dispatchEvent(event);
  }

  /** Browsers do this before each frame, and whenever a script reads a measure. */
  layOut() {
    for (const box of this.boxes) box.limit();
  }

  /** The event of scrolling by `animate` is only sent with the next frame, as in browsers. */
  showFrame(animate?: () => void) {
    if (this.hasScrolled) this.dispatchEvent(new Event('scroll'));
    this.hasScrolled = false;
    animate?.();
    this.layOut();
    const layout = [this.width, this.height, this.heightAbove, ...this.rows.map(row => row.offsetHeight)].join();
    if (layout !== this.lastLayout) this.handleResize();
    this.lastLayout = layout;
    vi.advanceTimersByTime(16);
  }

  private addBox(box: ScrollBox, findHeights: () => Heights) {
    box.findHeights = findHeights;
    this.boxes.push(box);
  }
}
