/**
 * Tells whether the browser has scrolled a list by itself, which looks as if the member had scrolled up. It does so when
 * the list would end above its lower edge otherwise, even for less than a frame: while the input below it is replaced, or
 * while a card above the messages is loading. A `ResizeObserver` only sees the sizes at the end of a frame. The probe
 * consists of two boxes that the browser scrolls at the same moments, but no member can.
 */
export class ScrollProbe {
  /** As high as the list, and scrolled to its own end. Moves when the list becomes higher. */
  private readonly listBox = createBox();
  /** As high as the content, and scrolled to the lower edge of the list. Moves when the content ends above it. */
  private readonly contentBox = createBox();
  /** The lowest positions of the boxes at which the list isn't scrolled. */
  private listTop = 0;
  private contentTop = 0;

  constructor(
    private readonly list: HTMLElement,
    content: HTMLElement,
  ) {
    list.append(this.listBox);
    content.append(this.contentBox);
  }

  dispose(): void {
    this.listBox.remove();
    this.contentBox.remove();
  }

  /** Whether the browser has scrolled the list since the last reset. */
  get hasMoved(): boolean {
    return this.listBox.scrollTop < this.listTop || this.contentBox.scrollTop < this.contentTop;
  }

  /** Must be called whenever the list has been scrolled and has come to rest. */
  reset(): void {
    const { list, listBox, contentBox } = this;
    const lowerEdge = list.scrollTop + list.clientHeight;
    const hiddenBelow = list.scrollHeight - lowerEdge;
    listBox.scrollTop = listBox.scrollHeight;
    contentBox.scrollTop = lowerEdge;
    this.listTop = listBox.scrollTop - hiddenBelow;
    this.contentTop = contentBox.scrollTop;
  }
}

function createBox() {
  const box = document.createElement('div');
  box.className = 'Mur-ScrollProbe';
  box.append(document.createElement('div'));
  return box;
}
