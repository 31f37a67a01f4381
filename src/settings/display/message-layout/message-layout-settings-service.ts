/*
 * Loads the look of messages from local storage into observable fields, derives pixel sizes from
 * them and writes the whole look back after each change. Changes of mode and size are also
 * reported to analytics, while the background switch is only stored.
 */
import { action, observableRef } from 'mobx';
import type { FirebaseAnalyticsService } from '#core/analytics/firebase-analytics-service.ts';
import type { Mv3Firebase } from '#core/analytics/mv3-firebase.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { $FirebaseAnalyticsService, $LocalStorage, $Mv3Firebase } from '#core/service-ids.ts';
import type { LocalStorage } from '#core/storage/local-storage.ts';
import type { StorageEntry } from '#core/storage/storage-entry.ts';
import {
  type FontSize,
  fontSizes,
  type MessageLook,
  type MessageRenderMode,
  messageLookKey,
  renderModes,
} from './message-look.ts';

/**
 * The record type makes the compiler demand an event for each size. The names differ from the keys
 * in places: "large" is reported as "Size_BigClicked".
 */
const sizeEvents: Readonly<Record<FontSize, string>> = {
  smallest: 'Size_SmallestClicked',
  small: 'Size_SmallClicked',
  normal: 'Size_NormalClicked',
  large: 'Size_BigClicked',
  largest: 'Size_BiggestClicked',
};

/** Keeps the appearance of channel messages on this device. */
export class MessageLayoutSettingsService {
  /**
   * The order has to match the parameters of the constructor.
   */
  static readonly inject = [$LocalStorage, $FirebaseAnalyticsService, $Mv3Firebase] as const;

  readonly dispose = Disposable.fn();

  @observableRef accessor renderMode: MessageRenderMode;
  @observableRef accessor fontSize: FontSize;
  @observableRef accessor showChannelBackground: boolean;

  private readonly entry: StorageEntry<MessageLook>;

  constructor(
    storage: LocalStorage,
    private readonly reports: FirebaseAnalyticsService,
    { analytics }: Mv3Firebase,
  ) {
    // The stored look is used without further checks, so the entry has to supply all three values.
    this.entry = storage.getEntry(messageLookKey);
    const { mode, size, showChannelBackground } = this.entry.get();
    this.renderMode = mode;
    this.fontSize = size;
    this.showChannelBackground = showChannelBackground;
    // Reports only the mode at the start, not those that the member tries out.
    analytics.setUserProperties({ Chatdesign: renderModes[mode] });
    // Clears the user property when the service is disposed.
    this.dispose.track(() => analytics.setUserProperties({ Chatdesign: null }));
  }

  get fontSizePx(): number {
    return fontSizes[this.fontSize];
  }

  get lineHeightPx(): number {
    // A font size of 16 px gives a line height of 20.8 px.
    return this.fontSizePx * 1.3;
  }

  /** The space above each message except the first. */
  get messageSpacingPx(): number {
    // Without bubbles the gap is a full font size, otherwise half: 16 px or 8 px at a font size of
    // 16 px.
    return this.renderMode === 'modernWithoutBubbles' ? this.fontSizePx : this.fontSizePx / 2;
  }

  @action('Set look of messages') setRenderMode(mode: MessageRenderMode): void {
    // Has to run before the assignment, since the event names the old mode as well as the new one.
    this.report(`CondensedMode_${renderModes[this.renderMode]}To${renderModes[mode]}Clicked`);
    this.renderMode = mode;
    this.store();
  }

  @action('Set size of messages') setFontSize(size: FontSize): void {
    this.fontSize = size;
    this.store();
    this.report(sizeEvents[size]);
  }

  @action('Show or hide backgrounds of channels') setShowChannelBackground(isShown: boolean): void {
    this.showChannelBackground = isShown;
    this.store();
  }

  private report(event: string): void {
    this.reports.logEvent('DisplayOptions_Channel', event);
  }

  private store(): void {
    // The three values share one storage entry, so all are written even if only one has changed.
    const { renderMode, fontSize, showChannelBackground } = this;
    this.entry.set({ mode: renderMode, size: fontSize, showChannelBackground });
  }
}
