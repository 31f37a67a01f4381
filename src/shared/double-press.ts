/** The longest time between the clicks of a double click, in ms. */
export const DOUBLE_CLICK_MS = 500;

/** The longest time and distance between the taps of a double tap, in ms and px. Phones don't always count taps. */
const doubleTap = { time: 250, distance: 24 };

const pressable = 'a, button, input, label, select, summary, [tabindex="0"]';

/** An area that is pressed several times on purpose, although each press changes its content, such as a photo. */
const repeatable = '[data-repeatable]';

interface Hit {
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
  if (!button) return { element: target.closest(repeatable) ?? target, state: undefined };
  const words = `${button.ariaLabel} ${button.textContent}`.replace(/\d+/g, '');
  const dialogs = document.querySelectorAll('[role="dialog"]').length;
  return { element: button, state: [words, button.ariaExpanded, dialogs].join() };
}

function isDoubleTap(first: PointerEvent, second: PointerEvent): boolean {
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
  let first: (Hit & { readonly pointer: PointerEvent }) | undefined;
  let isStrayTouch = false;

  const isSecond = ({ detail }: MouseEvent) =>
    pointer?.pointerType === 'touch' ? first !== undefined && isDoubleTap(first.pointer, pointer) : detail === 2;
  const hasChanged = (event: MouseEvent) => {
    const { element, state } = readHit(event);
    return element !== first?.element || state !== first.state;
  };
  const ignore = (event: Event) => {
    event.preventDefault();
    event.stopImmediatePropagation();
  };

  page.addEventListener(
    'pointerdown',
    event => {
      pointer = event;
      isStrayTouch = event.pointerType === 'touch' && isSecond(event) && hasChanged(event);
    },
    true,
  );
  // Sliders and swipes react before the click, so they must not receive any event of a stray touch.
  for (const type of ['pointerdown', 'pointerup', 'touchstart', 'touchmove', 'touchend']) {
    const options = { capture: true, passive: true };
    page.addEventListener(type, event => isStrayTouch && event.stopImmediatePropagation(), options);
  }
  // Otherwise it would take the focus from a field that has just opened, or select a word.
  page.addEventListener('mousedown', event => isSecond(event) && hasChanged(event) && ignore(event), true);
  page.addEventListener(
    'click',
    event => {
      // A press on a label also sends a click to the label's field. It has no pointer of its own.
      if (!pointer || event.detail === 0) return;
      const wasSecond = isSecond(event);
      if (wasSecond && hasChanged(event)) ignore(event);
      first = wasSecond ? undefined : { ...readHit(event), pointer };
      pointer = undefined;
    },
    true,
  );
}
