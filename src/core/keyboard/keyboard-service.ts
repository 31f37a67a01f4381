import { action, computed, observable, observableRef } from 'mobx';
import { runNamedAction } from '#core/container/reactions.ts';
import { debounce } from '#core/foundation/debounce.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { disposableTimeout } from '#core/foundation/timers.ts';
import { blurActiveElement } from '#core/native/blur-active-element.ts';
import type { KeyboardFrame, NativeShell } from '#core/native/native-shell.ts';
import { isCoarsePointer } from '#core/native/pointer.ts';
import { isTextInput } from '#core/native/text-input.ts';
import { $LocalStorage, $NativeShell } from '#core/service-ids.ts';
import type { LocalStorage } from '#core/storage/local-storage.ts';
import type { StorageEntry } from '#core/storage/storage-entry.ts';
import { StorageKey } from '#core/storage/storage-key.ts';

/** An input that can use the keyboard and the smiley box. */
interface KeyboardFocusable {
  /** With "none", the on-screen keyboard stays closed even if the input has the focus. */
  setInputMode(mode: 'none' | 'text'): void;
  focus(): void;
}

/** Stored separately, because a phone's keyboard is lower in landscape orientation. */
const heightKeys = {
  portrait: StorageKey.withJsonSerializer<unknown>({ name: 'keyboardHeight' }),
  landscape: StorageKey.withJsonSerializer<unknown>({ name: 'keyboardHeightTurned' }),
};
const DEFAULT_HEIGHT = 248;

/** Delay before an input is focused in the iOS app, in ms. The app would ignore an earlier focus. */
const IOS_FOCUS_DELAY = 300;
const FOCUS_RELEASE_DELAY = 100;
const RECENT_TOGGLE_TIME = 200;
/** An on-screen keyboard opens within this time, in ms. */
const LONGEST_KEYBOARD_START = 1000;

/** Keeps track of what covers the lower part of the page: the on-screen keyboard or the smiley box. */
export class KeyboardService {
  static readonly inject = [$NativeShell, $LocalStorage] as const;

  readonly dispose = Disposable.fn();

  /** The kind of input in channels. Always "new", because older kinds no longer exist. */
  readonly modeInChannel = 'new';

  @observable accessor showSmileyBox = false;
  @observable accessor isKeyboardVisible = false;
  /** The height of the keyboard on this device in px, also while it is closed. */
  @observable accessor keyboardHeight: number;
  /** True for a moment after the smiley box has been opened or closed. */
  @observable accessor smileyBoxRecentlyToggled = false;
  /** True if the page has become smaller for the keyboard, which therefore covers nothing. */
  @observable private accessor hasPageShrunk = false;

  @observable private accessor windowHeight = readWindowHeight();

  /** The input that currently uses the keyboard. */
  @observableRef accessor focusable: KeyboardFocusable | undefined;

  private heightEntry: StorageEntry<unknown>;
  /** Whether the on-screen keyboard was shown according to its last event. */
  private isKeyboardShown = false;
  private pendingRelease = Disposable.empty;
  private readonly forgetToggle = debounce(
    action('Forget smiley box toggle', () => {
      this.smileyBoxRecentlyToggled = false;
    }),
    RECENT_TOGGLE_TIME,
  );
  /** Gives back the space for an on-screen keyboard that hasn't opened, for example because there is a real one. */
  private readonly checkKeyboard = debounce(() => {
    if (!this.isKeyboardShown) this.setKeyboardVisible(false);
  }, LONGEST_KEYBOARD_START);

  constructor(
    private readonly shell: NativeShell,
    private readonly storage: LocalStorage,
  ) {
    this.heightEntry = this.findHeightEntry(globalThis.screen?.orientation?.type);
    this.keyboardHeight = readHeight(this.heightEntry);

    const { keyboard, screenOrientation } = shell;
    this.dispose.track([
      screenOrientation.onChange.sub(type => this.handleOrientationChange(type)),
      keyboard.onWillShow.sub(frame => {
        if (frame.height !== this.keyboardHeight) this.heightEntry.set(frame.height);
        this.handleShown(frame);
      }),
      keyboard.onDidShow.sub(frame => this.handleShown(frame)),
      keyboard.onWillHide.sub(() => this.handleHidden()),
      keyboard.onDidHide.sub(() => this.handleHidden()),
    ]);
    this.dispose.track(this.followWindow());
  }

  @computed get smileyOrKeyboardVisible(): boolean {
    return this.showSmileyBox || this.isKeyboardVisible;
  }

  /** As high as the keyboard, but at most half of the page, for phones in landscape orientation. */
  @computed get smileyBoxHeight(): number {
    const lostHeight = this.isKeyboardVisible && this.hasPageShrunk ? this.keyboardHeight : 0;
    return Math.min(this.keyboardHeight, Math.floor((this.windowHeight + lostHeight) / 2));
  }

  /** Height of the area covered by the keyboard or the smiley box, in px. */
  @computed get coveredHeight(): number {
    if (this.showSmileyBox) return this.smileyBoxHeight;
    return this.isKeyboardVisible && !this.hasPageShrunk ? this.keyboardHeight : 0;
  }

  @action setKeyboardVisible(visible: boolean): void {
    this.isKeyboardVisible = visible;
  }

  /** Switches between the smiley box and the keyboard. Returns whether the smiley box is open. */
  @action showSmileyBoxToggle(): boolean {
    this.showSmileyBox = !this.showSmileyBox;
    this.smileyBoxRecentlyToggled = true;
    this.forgetToggle();

    const input = this.focusable;
    input?.setInputMode(this.showSmileyBox ? 'none' : 'text');
    if (this.shell.platform === 'ios') setTimeout(() => input?.focus(), IOS_FOCUS_DELAY);
    else input?.focus();

    // Set in advance, because the keyboard only opens a moment later and the page would move down and up again.
    if (!this.showSmileyBox && this.hasOnScreenKeyboard) {
      this.isKeyboardVisible = true;
      this.checkKeyboard();
    }
    return this.showSmileyBox;
  }

  @action setFocusable(input: KeyboardFocusable): void {
    this.pendingRelease.dispose();
    this.focusable = input;
  }

  /** Releases the keyboard after a moment, unless another input has received the focus by then. */
  removeFocusable(): void {
    this.pendingRelease.dispose();
    this.pendingRelease = disposableTimeout(FOCUS_RELEASE_DELAY, () => {
      this.focusable?.setInputMode('text');
      runNamedAction('Release the keyboard', () => {
        this.focusable = undefined;
        if (!isCoarsePointer()) return;
        if (needsKeyboard(document.activeElement)) this.showSmileyBox = false;
        else this.closeAll();
      });
    });
  }

  dismissKeyboard(): void {
    this.shell.keyboard.hide().catch(() => {});
    blurActiveElement();
  }

  @action('close smileybox') closeAll(): void {
    this.showSmileyBox = false;
    this.isKeyboardVisible = false;
    this.dismissKeyboard();
  }

  /** Keeps the height of the page when the keyboard opens. The views then avoid the keyboard themselves. */
  async setViewNotResizing(): Promise<void> {
    this.shell.webviewResize.disable();
    await this.shell.keyboard.setResizeMode('none');
  }

  @action private handleShown({ height, hasPageShrunk }: KeyboardFrame): void {
    this.keyboardHeight = height;
    this.hasPageShrunk = hasPageShrunk;
    this.isKeyboardShown = true;
    this.isKeyboardVisible = true;
  }

  private handleHidden(): void {
    this.isKeyboardShown = false;
    this.setKeyboardVisible(false);
  }

  @action private handleOrientationChange(orientation: string): void {
    this.heightEntry = this.findHeightEntry(orientation);
    this.keyboardHeight = readHeight(this.heightEntry);
  }

  private findHeightEntry(orientation = 'portrait-primary'): StorageEntry<unknown> {
    return this.storage.getEntry(orientation.startsWith('landscape') ? heightKeys.landscape : heightKeys.portrait);
  }

  private followWindow(): () => void {
    const follow = action('Follow the height of the window', () => {
      this.windowHeight = readWindowHeight();
    });
    globalThis.addEventListener?.('resize', follow);
    return () => globalThis.removeEventListener?.('resize', follow);
  }

  private get hasOnScreenKeyboard(): boolean {
    return this.shell.platform !== 'web' || isCoarsePointer();
  }
}

const readHeight = (entry: StorageEntry<unknown>) => Number.parseInt(String(entry.get()), 10) || DEFAULT_HEIGHT;

/** Returns infinity in tests, which have no window. */
const readWindowHeight = () => globalThis.innerHeight ?? Number.POSITIVE_INFINITY;

/**
 * Whether the element needs the keyboard. Includes inputs without a smiley box, such as a search field or an app's
 * page.
 */
const needsKeyboard = (element: Element | null) => isTextInput(element) || element?.matches('iframe');
