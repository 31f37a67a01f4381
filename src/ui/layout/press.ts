import type { CSSProperties, KeyboardEvent, MouseEvent, PointerEvent } from 'react';
import { noteMemberAction } from '#core/environment/press.ts';

type PagePointerEvent = MouseEvent | PointerEvent;

/** The event that all pointer handlers of the library receive. The position is only measured when it is read. */
export class PressEvent {
  constructor(readonly originalEvent: PagePointerEvent) {}

  get pointerId(): number {
    return 'pointerId' in this.originalEvent ? this.originalEvent.pointerId : -1;
  }
  get pageX(): number {
    return this.originalEvent.pageX;
  }
  get pageY(): number {
    return this.originalEvent.pageY;
  }
  /** Distance from the left edge of the pressed element, in px. −1 if the element has no position on the page. */
  get locationX(): number {
    return this.targetRect ? this.originalEvent.clientX - this.targetRect.left : -1;
  }
  get locationY(): number {
    return this.targetRect ? this.originalEvent.clientY - this.targetRect.top : -1;
  }
  private get targetRect(): DOMRect | undefined {
    return (this.originalEvent.target as Partial<Element> | null)?.getBoundingClientRect?.();
  }

  preventDefault = () => this.originalEvent.preventDefault();
  stopPropagation = () => this.originalEvent.stopPropagation();
}

export type PressHandler = (event: PressEvent) => void;

const toPressEvent = (event: PagePointerEvent) => new PressEvent(event);

export function adaptPressHandler(handler: PressHandler | undefined) {
  return handler && ((event: PagePointerEvent) => handler(toPressEvent(event)));
}

/** Maps keys to callbacks: `new KeyBinding().map('ArrowUp').and('ArrowLeft').to(decrease)`. */
export class KeyBinding {
  private readonly callbacks = new Map<string, () => void>();
  private keys: string[] = [];

  map(key: string): this {
    this.keys = [key];
    return this;
  }

  and(key: string): this {
    this.keys.push(key);
    return this;
  }

  to(callback: () => void): this {
    for (const key of this.keys) this.callbacks.set(key, callback);
    return this;
  }

  readonly handle = (event: Pick<KeyboardEvent, 'key' | 'preventDefault'>): void => {
    const callback = this.callbacks.get(event.key);
    if (!callback) return;
    event.preventDefault();
    callback();
  };
}

const pageEventNames: Readonly<Record<string, string>> = {
  onPress: 'onClick',
  onSecondaryPress: 'onContextMenu',
  onHover: 'onMouseEnter',
  onHoverEnd: 'onMouseLeave',
};

/** Returns React's name for one of the library's pointer events. */
export const toPageEventName = (property: string) => pageEventNames[property] ?? property;

interface PressableOptions {
  pointerCallback?: () => void;
  pointerEventType?: 'onPress' | 'onPointerDown' | 'onPointerUp';
  disabled?: boolean;
  ariaRole?: string;
}

/** Returns the props that make a box a button for pointers, keyboards and screen readers. */
export function getPressableProps(options: PressableOptions) {
  const { pointerCallback, pointerEventType = 'onPress', disabled = false, ariaRole = 'button' } = options;
  if (!pointerCallback) return {};
  return {
    cursor: disabled ? 'default' : 'pointer',
    [pointerEventType]: disabled ? undefined : stopAndCall(pointerCallback),
    onKeyPress: disabled ? undefined : pressByKey(pointerCallback),
    ariaRole,
    tabIndex: disabled ? -1 : 0,
    ariaDisabled: disabled,
  };
}

/** Like `getPressableProps`, but for a plain DOM element. */
export function getPressableDomProps(options: PressableOptions) {
  const { pointerCallback, pointerEventType = 'onPress', disabled = false, ariaRole = 'button' } = options;
  if (!pointerCallback) return {};
  return {
    style: { cursor: disabled ? 'default' : 'pointer' } satisfies CSSProperties,
    [toPageEventName(pointerEventType)]: disabled ? undefined : stopAndCall(pointerCallback),
    onKeyDown: disabled ? undefined : pressByKey(pointerCallback),
    role: ariaRole,
    tabIndex: disabled ? -1 : 0,
    'aria-disabled': disabled,
  };
}

const stopAndCall = (callback: () => void) => (event: { stopPropagation(): void }) => {
  event.stopPropagation();
  callback();
};

/**
 * Only reacts if the element itself has the focus, so that a key pressed in a field doesn't press the row around it.
 */
function pressByKey(callback: (element: HTMLElement) => void) {
  return (event: KeyboardEvent<HTMLElement>) => {
    const element = event.currentTarget;
    if (event.target !== element) return;
    const press = () => {
      event.stopPropagation();
      if (!event.repeat) noteMemberAction(); // because the space bar sends no click here
      callback(element);
    };
    new KeyBinding().map('Enter').and(' ').to(press).handle(event);
  };
}

/** Key handler for elements whose press handler expects a DOM click event. */
export const clickByKey = pressByKey(element => element.click());
