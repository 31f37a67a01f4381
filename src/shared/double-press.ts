/** The longest time and distance between the taps of a double tap, in ms and px. Phones don't always count taps. */
const doubleTap = { time: 250, distance: 24 };

const pressable = 'a, button, input, label, select, summary, [tabindex="0"]';

interface Hit {
  readonly event: MouseEvent;
  readonly element: Element;
  /** The words of a button and whether it is expanded. Digits are left out, because they may count the presses. */
  readonly state: string | undefined;
}

function readHit(event: MouseEvent): Hit {
  const target = event.target as Element;
  const button = target.closest(pressable);
  const state = button && [button.ariaExpanded, button.ariaLabel, button.textContent].join(' ').replace(/\d+/g, '');
  return { event, element: button ?? target, state: state ?? undefined };
}

function isDoubleTap(first: MouseEvent, second: MouseEvent): boolean {
  const distance = Math.hypot(second.clientX - first.clientX, second.clientY - first.clientY);
  return second.timeStamp - first.timeStamp <= doubleTap.time && distance <= doubleTap.distance;
}

/**
 * Makes a double press do what a single one does. Many people double-click everything, and some phones report a tap
 * twice. If the first press changes what is under the pointer, the second one would press something else, such as a
 * button behind the view that has just been closed. So it is ignored. Presses by key always count.
 *
 * Must be called before other listeners are added to the page, because they would still receive the ignored press.
 */
export function ignoreDoublePresses(page: Pick<Window, 'addEventListener'>): void {
  let pointer: PointerEvent | undefined;
  let first: Hit | undefined;

  const isSecond = (event: MouseEvent) =>
    pointer?.pointerType === 'touch' ? first !== undefined && isDoubleTap(first.event, event) : event.detail === 2;
  const ignoreIfChanged = (event: MouseEvent) => {
    const { element, state } = readHit(event);
    if (element === first?.element && state === first.state) return;
    event.preventDefault();
    event.stopImmediatePropagation();
  };

  page.addEventListener('pointerdown', event => (pointer = event), true);
  // Otherwise it would take the focus from a field that has just opened, or select a word.
  page.addEventListener('mousedown', event => isSecond(event) && ignoreIfChanged(event), true);
  page.addEventListener(
    'click',
    event => {
      // A press on a label also sends a click to the label's field. It has no pointer of its own.
      if (!pointer || event.detail === 0) return;
      const wasSecond = isSecond(event);
      if (wasSecond) ignoreIfChanged(event);
      first = wasSecond ? undefined : readHit(event);
      pointer = undefined;
    },
    true,
  );
}
