/** The longest time and distance between the taps of a double tap, in ms and px. Phones don't always count taps. */
const doubleTap = { time: 250, distance: 24 };

const pressable = 'a, button, input, label, select, summary, [tabindex="0"]';

interface Hit {
  readonly event: MouseEvent;
  readonly element: Element;
  /**
   * What the first press of a button may have changed: its words, except for digits, which may count the presses, whether
   * it is expanded, and the number of open dialogs. A new dialog lets presses through while it fades in.
   */
  readonly state: string | undefined;
}

function readHit(event: MouseEvent): Hit {
  const target = event.target as Element;
  const button = target.closest(pressable);
  if (!button) return { event, element: target, state: undefined };
  const words = `${button.ariaLabel} ${button.textContent}`.replace(/\d+/g, '');
  const dialogs = document.querySelectorAll('[role="dialog"]').length;
  return { event, element: button, state: [words, button.ariaExpanded, dialogs].join() };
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
