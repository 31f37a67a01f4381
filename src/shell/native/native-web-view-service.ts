import { action, observable } from 'mobx';
import { Disposable } from '#core/foundation/disposable.ts';
import type { NativeShell, WebviewState } from '#core/native/native-shell.ts';
import { $LocalStorage, $NativeShell } from '#core/service-ids.ts';
import type { LocalStorage } from '#core/storage/local-storage.ts';
import { StorageKey } from '#core/storage/storage-key.ts';
import { picturesBase } from '#shared/deployment.ts';
import { closeMenus } from '#ui/overlays/escape-key.ts';
import { type ColorRecord, colorToRgba, isDarkColor } from '#ui/theme/color.ts';
import { lightTheme, type Theme } from '#ui/theme/themes.ts';

const enabledKey = StorageKey.withJsonSerializer<unknown>({ name: 'experimental_native_webview' });

/** Delay before the size is sent again, in ms. The app may not have measured itself when the first size arrives. */
const SECOND_SIZE_DELAY = 500;
const CARD_LIFETIME = 10_000;

interface AppWithId {
  readonly appId: string;
}

interface CardHandlers {
  readonly onPress?: () => void;
  /** Called when the card was pressed or closed, or when its time is over. */
  readonly onHidden?: () => void;
}

interface CardRequest extends CardHandlers {
  readonly onError?: (error: unknown) => void;
}

interface NativeNotificationRequest extends CardRequest {
  readonly title?: string;
  readonly body?: string;
  readonly ctaText?: string;
  readonly iconUrl?: string;
  readonly iconColor?: { readonly lightThemeColor: ColorRecord; readonly darkThemeColor: ColorRecord } | null;
  readonly iconText?: string;
}

interface NativeMenteeNotificationRequest extends CardRequest {
  readonly title: string;
  readonly ctaText: string;
  readonly gender: string;
  readonly age: number | null;
  readonly nick: string;
  readonly onlineChannel: string | null;
}

/**
 * Controls the chat apps and notification cards that the iOS app draws above the page. Disabled on all other platforms.
 */
export class NativeWebViewService {
  static readonly inject = [$NativeShell, $LocalStorage] as const;

  readonly dispose = Disposable.fn();

  /** Set by the root component whenever the theme changes. */
  currentTheme: Theme = lightTheme;

  @observable private accessor isSwitchedOn: boolean;
  private readonly webViews = new Map<string, Promise<{ id: string }>>();
  /** The latest scale of each app. It changes if the page requests another size. */
  private readonly scales = new Map<string, number>();
  private readonly cards = new Map<string, CardHandlers>();

  private overlayState: 'visible' | 'hidden' = 'hidden';
  private backgroundState: 'active' | 'background' = 'background';
  private appDrawerState: 'visible' | 'hidden' | 'minimized' = 'hidden';

  constructor(
    private readonly shell: NativeShell,
    private readonly storage: LocalStorage,
  ) {
    this.isSwitchedOn = storage.getEntry(enabledKey).get() !== false;
    if (!this.isEnabled) shell.webviews.hideContainer();
    this.dispose.track([
      shell.notificationCards.onClicked.sub(id => {
        const onPress = this.cards.get(id)?.onPress;
        if (!onPress) return;
        closeMenus();
        onPress();
        this.forgetCard(id);
      }),
      shell.notificationCards.onClosed.sub(id => this.forgetCard(id)),
    ]);
  }

  get isEnabled(): boolean {
    return this.isSwitchedOn && this.shell.platform === 'ios';
  }

  @action setEnabled(enabled: boolean): void {
    this.isSwitchedOn = enabled;
    this.storage.getEntry(enabledKey).set(enabled);
    this.updateContainer();
  }

  async render(
    url: string,
    app: AppWithId & { getSize(): { width: number; height: number } },
    scale: number,
    initialState: WebviewState,
  ): Promise<{ id: string }> {
    const { webviews } = this.shell;
    const rendering = webviews.render({ url, data: { scale, ...app.getSize() }, initialState });
    this.webViews.set(app.appId, rendering);
    this.scales.set(app.appId, scale);
    const view = await rendering;
    const sendSize = () =>
      this.withWebView(app, id => {
        webviews.updateLayout(id, { scale: this.scales.get(app.appId) ?? scale, ...app.getSize() });
      });
    sendSize();
    setTimeout(sendSize, SECOND_SIZE_DELAY);
    return view;
  }

  updateSize(app: AppWithId & { displayWidth: number; displayHeight: number }, scale: number): void {
    if (!this.isEnabled) return;
    this.scales.set(app.appId, scale);
    const size = { scale, width: app.displayWidth, height: app.displayHeight };
    this.withWebView(app, id => this.shell.webviews.updateLayout(id, size));
  }

  updateState(app: AppWithId, state: WebviewState): void {
    if (this.isEnabled) this.withWebView(app, id => this.shell.webviews.setState(id, state));
  }

  destroy(app: AppWithId): void {
    this.withWebView(app, id => this.shell.webviews.destroy(id));
    this.webViews.delete(app.appId);
    this.scales.delete(app.appId);
  }

  updateOverlayState(state: 'visible' | 'hidden'): void {
    this.overlayState = state;
    this.updateContainer();
  }

  updateBackgroundState(state: 'active' | 'background'): void {
    this.backgroundState = state;
    this.updateContainer();
  }

  updateAppDrawerState(state: 'visible' | 'hidden' | 'minimized'): void {
    this.appDrawerState = state;
    this.updateContainer();
  }

  /** Shows a notification card above the page. Resolves to a function that removes it. */
  renderNotification({ onPress, onHidden, onError, ...card }: NativeNotificationRequest): Promise<() => void> {
    const content = { ...card, ...this.getCardColors(card.iconColor) };
    return this.showCard(this.shell.notificationCards.render(content), { onPress, onHidden, onError });
  }

  renderMenteeNotification({ onPress, onHidden, onError, ...card }: NativeMenteeNotificationRequest) {
    const iconUrl = `${picturesBase}sm_abo_15-05_schulabschluss.gif`;
    const content = { ...card, ...this.getCardColors(), iconUrl };
    return this.showCard(this.shell.notificationCards.renderMentee(content), { onPress, onHidden, onError });
  }

  private async showCard(rendering: Promise<{ id: string }>, { onError, ...handlers }: CardRequest) {
    try {
      const { id } = await rendering;
      this.cards.set(id, handlers);
      const remove = () => {
        this.shell.notificationCards.remove(id);
        this.forgetCard(id);
      };
      setTimeout(remove, CARD_LIFETIME);
      return remove;
    } catch (error) {
      onError?.(error);
      return () => {};
    }
  }

  private forgetCard(id: string): void {
    const card = this.cards.get(id);
    this.cards.delete(id);
    card?.onHidden?.();
  }

  private getCardColors(iconColor?: NativeNotificationRequest['iconColor']) {
    const { basic, texts } = this.currentTheme.colors;
    const isDark = isDarkColor(basic.contentLightBg, this.currentTheme);
    const { primary, secondary } = isDark ? texts.alternate : texts.default;
    return {
      bgColor: basic.contentLightBg,
      titleColor: primary,
      bodyColor: secondary,
      ctaTextColor: basic.accent,
      iconTextColor: colorToRgba(isDark ? iconColor?.darkThemeColor : iconColor?.lightThemeColor),
    };
  }

  /** Calls `use` once the native view has been created, which may be after its app was closed. */
  private withWebView({ appId }: AppWithId, use: (id: string) => void): void {
    this.webViews.get(appId)?.then(
      ({ id }) => use(id),
      () => {}, // the caller of `render` handles the error
    );
  }

  /** The native views cover everything in the page, so they are hidden while the page shows something above them. */
  private updateContainer(): void {
    const isUncovered =
      this.overlayState === 'hidden' && this.backgroundState === 'active' && this.appDrawerState === 'visible';
    if (this.isEnabled && isUncovered) this.shell.webviews.showContainer();
    else this.shell.webviews.hideContainer();
  }
}
