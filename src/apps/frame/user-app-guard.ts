import { action, observable, observableRef } from 'mobx';
import { Disposable } from '#core/foundation/disposable.ts';
import { disposableTimeout } from '#core/foundation/timers.ts';
import { isTextInput } from '#core/native/text-input.ts';
import type { AppInstance } from '../bridge/app-instance.ts';

/** No event tells that one frame has taken the focus from another. */
const FRAME_INTERVAL_MS = 20;
const FIELD_INTERVAL_MS = 200;

/** The time for which browsers count a press or key as recent. */
const RECENT_MS = 5000;

interface GuardedPage {
  readonly app: AppInstance;
  /** Called when the page has taken the focus without having been pressed. */
  readonly onTheft: () => void;
}

/**
 * Keeps the keyboard from apps that members have made, until the member presses into one. Their pages may take the focus
 * at any moment, and hear what is typed from then on. Only a frame that isn't drawn hears nothing.
 */
export class UserAppGuard {
  readonly dispose = Disposable.fn();

  /** The field, or frame, in which the member may be typing. */
  @observableRef private accessor typingPlace: Element | undefined;
  /** Whether the member has pressed or typed anything within the last seconds, inside of frames too. */
  @observable private accessor isActive = false;

  private readonly pages = new Map<HTMLIFrameElement, GuardedPage>();
  /** What has the focus by the member's own doing. */
  private focused: Element | undefined;
  /** When the client itself was last pressed or typed into. */
  private lastInputAt = Number.NEGATIVE_INFINITY;
  private nextLook = Disposable.empty;
  private isFocusMoving = false;

  constructor() {
    const noteInput = () => {
      this.lastInputAt = performance.now();
      this.look();
    };
    this.listen('keydown', noteInput, true);
    this.listen('pointerdown', noteInput, true);
    this.listen('pointerup', noteInput, true);
    this.listen('focusin', () => this.look());
    this.listen('focusout', () => this.lookIn(0));
    this.listen('blur', () => this.followFocus());
    this.dispose.track(() => this.nextLook.dispose());
  }

  /** Returns the function that ends it. */
  watch(frame: HTMLIFrameElement, page: GuardedPage): () => void {
    this.pages.set(frame, page);
    frame.focus = () => {}; // a dialog that closes would give the keyboard back to the page
    this.look();
    return () => this.pages.delete(frame);
  }

  /** Whether Tab has to pass the frame, since the member is typing elsewhere. */
  isPassedByTab(frame: Element | undefined): boolean {
    return this.typingPlace !== undefined && this.typingPlace !== frame;
  }

  /** Whether the member has typed elsewhere so recently that a press into the frame couldn't be told from a theft. */
  isCovered(frame: Element | undefined): boolean {
    return this.isActive && this.isPassedByTab(frame);
  }

  /** Whether the member is busy with the app, and with nothing else. Of pages drawn by the phone only the latter is known. */
  isPlaying(app: AppInstance): boolean {
    if (this.isClientInUse) return false;
    const [frame] = [...this.pages].find(([, page]) => page.app === app) ?? [];
    return !frame || (frame === document.activeElement && hasRecentInput());
  }

  private get isClientInUse(): boolean {
    return performance.now() - this.lastInputAt < RECENT_MS;
  }

  private listen(type: string, listener: () => void, capture = false): void {
    window.addEventListener(type, listener, capture);
    this.dispose.track(() => window.removeEventListener(type, listener, capture));
  }

  private lookIn(delay: number): void {
    this.nextLook.dispose();
    this.nextLook = disposableTimeout(delay, () => this.look());
  }

  @action('See where the focus is') private look(): void {
    if (this.pages.size === 0 || this.isFocusMoving) return;
    this.nextLook.dispose();
    const { activeElement, body } = document;
    if (this.isThief(activeElement)) {
      this.followFocus();
      return;
    }
    this.focused = activeElement === body ? undefined : (activeElement ?? undefined);
    const isFrame = activeElement instanceof HTMLIFrameElement;
    this.typingPlace = isFrame || isTextInput(activeElement) ? this.focused : undefined;
    this.isActive = this.isClientInUse || hasRecentInput();
    if (isFrame) this.lookIn(FRAME_INTERVAL_MS);
    else if (this.typingPlace && this.isActive) this.lookIn(FIELD_INTERVAL_MS);
  }

  /**
   * The focus has gone to a frame, or out of the window. Firefox tells only in the next task which of them it was, and
   * only then can it be taken back: before, the field would seem to have it, and hear nothing.
   */
  private followFocus(): void {
    if (this.isFocusMoving) return;
    this.isFocusMoving = true;
    const suspects = [...this.pages.keys()].filter(frame => this.isThief(frame));
    for (const frame of suspects) frame.style.display = 'none';
    disposableTimeout(0, () => {
      const thief = suspects.find(frame => frame === document.activeElement);
      for (const frame of suspects) if (frame !== thief) frame.style.display = '';
      if (thief) this.takeBackFrom(thief);
      this.isFocusMoving = false;
      this.look();
    });
  }

  /** Whether the frame can have the focus only by its own doing. */
  private isThief(frame: Element | null): frame is HTMLIFrameElement {
    const isGuarded = frame instanceof HTMLIFrameElement && this.pages.has(frame) && frame !== this.focused;
    return isGuarded && (this.isCovered(frame) || !hasRecentInput() || !canBePressed(frame));
  }

  private takeBackFrom(frame: HTMLIFrameElement): void {
    this.pages.get(frame)?.onTheft();
    frame.blur();
    if (this.focused instanceof HTMLElement) this.focused.focus({ preventScroll: true });
    else window.focus();
  }
}

/** Older browsers can't tell. For these everything counts as recent, which covers the apps for as long as a field has the focus. */
const hasRecentInput = (): boolean => navigator.userActivation?.isActive ?? true;

/** Whether any part of an element is in sight and in reach: no window or dialog lies over all of it. */
function canBePressed(element: Element): boolean {
  const { left, top, width, height } = element.getBoundingClientRect();
  const parts = [0.1, 0.5, 0.9];
  return parts.some(x => parts.some(y => document.elementFromPoint(left + width * x, top + height * y) === element));
}
