import { action, observable, observableRef } from 'mobx';
import { Disposable } from '#core/foundation/disposable.ts';
import { disposableTimeout } from '#core/foundation/timers.ts';
import { isTextInput } from '#core/native/text-input.ts';
import type { AppInstance } from '../bridge/app-instance.ts';

/**
 * Delays between two checks of the focus. Needed because no event reports that the focus moves from one frame to
 * another.
 */
const FRAME_INTERVAL_MS = 20;
const FIELD_INTERVAL_MS = 200;

/** The time for which browsers treat a press or key as recent user activity. */
const RECENT_MS = 5000;

interface GuardedPage {
  readonly app: AppInstance;
  /**
   * Called when the page has taken the focus without a press by the member. Must hide the frame. If the page takes the
   * focus of the hidden frame too, this is called again, and must remove the frame.
   */
  readonly onTheft: () => void;
}

/**
 * Prevents apps made by members from taking the focus and reading what the member types elsewhere. Their pages can take
 * the focus at any time, and receive all keys until it is taken back. An app gets the focus when the member presses into
 * it.
 */
export class UserAppGuard {
  readonly dispose = Disposable.fn();

  /** The text field or frame that has the focus. */
  @observableRef private accessor typingPlace: Element | undefined;
  /** True if the member has pressed or typed anything within the last seconds, also inside frames. */
  @observable private accessor isActive = false;

  private readonly pages = new Map<HTMLIFrameElement, GuardedPage>();
  /** The element that the member has focused. */
  private focused: Element | undefined;
  /** The time of the last press or key in the client itself, outside frames. */
  private lastInputAt = Number.NEGATIVE_INFINITY;
  private nextCheck = Disposable.empty;
  private isFocusMoving = false;

  constructor() {
    const noteInput = () => {
      this.lastInputAt = performance.now();
      this.checkFocus();
    };
    this.listen('keydown', noteInput, true);
    this.listen('pointerdown', noteInput, true);
    this.listen('pointerup', noteInput, true);
    this.listen('focusin', () => this.checkFocus());
    this.listen('focusout', () => this.checkFocusIn(0));
    this.listen('blur', () => this.followFocus());
    this.dispose.track(() => this.nextCheck.dispose());
  }

  /** Watches a frame. Returns a function that stops watching. */
  watch(frame: HTMLIFrameElement, page: GuardedPage): () => void {
    this.pages.set(frame, page);
    frame.focus = () => {}; // keeps closing dialogs from returning the focus to the page
    this.checkFocus();
    return () => this.pages.delete(frame);
  }

  /** Returns true if Tab must skip the frame, because the member is typing elsewhere. */
  isSkippedByTab(frame: Element | undefined): boolean {
    return this.typingPlace !== undefined && this.typingPlace !== frame;
  }

  /**
   * Returns true if a press into the frame couldn't be distinguished from the page taking the focus, because the member
   * has just typed elsewhere.
   */
  isCovered(frame: Element | undefined): boolean {
    return this.isActive && this.isSkippedByTab(frame);
  }

  /**
   * Returns true if the member is using the app and nothing else. For pages drawn by the phone, only the use of the
   * client is known.
   */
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

  private checkFocusIn(delay: number): void {
    this.nextCheck.dispose();
    this.nextCheck = disposableTimeout(delay, () => this.checkFocus());
  }

  @action('Check the focus') private checkFocus(): void {
    if (this.pages.size === 0 || this.isFocusMoving) return;
    this.nextCheck.dispose();
    const { activeElement, body } = document;
    if (this.isThief(activeElement)) {
      this.followFocus();
      return;
    }
    this.focused = activeElement === body ? undefined : (activeElement ?? undefined);
    const isFrame = activeElement instanceof HTMLIFrameElement;
    this.typingPlace = isFrame || isTextInput(activeElement) ? this.focused : undefined;
    this.isActive = this.isClientInUse || hasRecentInput();
    if (isFrame) this.checkFocusIn(FRAME_INTERVAL_MS);
    else if (this.typingPlace && this.isActive) this.checkFocusIn(FIELD_INTERVAL_MS);
  }

  /**
   * Called when the focus may have moved to a frame. Hides the suspected frames, and takes the focus back in the next
   * task: Firefox doesn't report the focused frame earlier, and the text field would only appear to be focused.
   */
  private followFocus(): void {
    if (this.isFocusMoving) return;
    this.isFocusMoving = true;
    const suspects = [...this.pages.keys()].filter(frame => this.isThief(frame));
    // the others belong to paused apps, and stay hidden
    const visibleSuspects = suspects.filter(({ style }) => style.display !== 'none');
    for (const frame of visibleSuspects) frame.style.display = 'none';
    runNext(() => {
      const thief = suspects.find(frame => frame === document.activeElement);
      for (const frame of visibleSuspects) if (frame !== thief) frame.style.display = '';
      if (thief) this.takeBackFrom(thief);
      this.isFocusMoving = false;
      this.checkFocus();
    });
  }

  /** Returns true if the frame can't have received the focus by a press of the member. */
  private isThief(frame: Element | null): frame is HTMLIFrameElement {
    const isGuarded = frame instanceof HTMLIFrameElement && this.pages.has(frame) && frame !== this.focused;
    return isGuarded && (this.isCovered(frame) || !hasRecentInput() || !canBePressed(frame));
  }

  private takeBackFrom(frame: HTMLIFrameElement): void {
    frame.blur();
    if (this.focused instanceof HTMLElement) this.focused.focus({ preventScroll: true });
    else window.focus();
    this.pages.get(frame)?.onTheft();
  }
}

/**
 * Runs a function in the next task. Newer browsers run it before timers and frames, for which a busy channel may have to
 * wait long enough to type several letters.
 */
function runNext(run: () => void): void {
  if ('scheduler' in window) void scheduler.postTask(run, { priority: 'user-blocking' });
  else setTimeout(run);
}

/**
 * Returns true in older browsers that don't report user activity. There, apps stay covered as long as a text field has
 * the focus.
 */
const hasRecentInput = (): boolean => navigator.userActivation?.isActive ?? true;

/** Returns true if at least a part of the element is visible and not covered by a dialog or window. */
function canBePressed(element: Element): boolean {
  const { left, top, width, height } = element.getBoundingClientRect();
  const parts = [0.1, 0.5, 0.9];
  return parts.some(x => parts.some(y => document.elementFromPoint(left + width * x, top + height * y) === element));
}
