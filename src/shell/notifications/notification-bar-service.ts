import { createElement } from 'react';
import type { AuthenticatedClientService } from '#connection/client/authenticated-client-service.ts';
import type { NotificationFragment } from '#connection/operations/fragments/engagement.generated.ts';
import { notifications } from '#connection/operations/notifications.ts';
import { $AuthenticatedClientService } from '#connection/service-ids.ts';
import type { FirebaseAnalyticsService } from '#core/analytics/firebase-analytics-service.ts';
import { currentPress } from '#core/environment/press.ts';
import { FormattedText } from '#core/formatted-text/formatted-text.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import type { KeyboardService } from '#core/keyboard/keyboard-service.ts';
import { $FirebaseAnalyticsService, $KeyboardService } from '#core/service-ids.ts';
import type { SnackbarService } from '#ui/feedback/snackbar-service.ts';
import { $SnackbarService } from '#ui/service-ids.ts';
import type { CommandWithoutChannelService } from '../commands/command-without-channel-service.ts';
import type { NativeWebViewService } from '../native/native-web-view-service.ts';
import { $CommandWithoutChannelService, $NativeWebViewService, $ViewService } from '../service-ids.ts';
import type { ViewService } from '../views/view-service.ts';
import { NotificationContentFromSubscription } from './notification-content-from-subscription.tsx';
import { NotificationQueue, type NotificationRequest, type QueuedNotification } from './notification-queue.ts';
import { notificationTrackingPair } from './notification-tracking-pair.ts';

/** Receives the text after the first word of the command. */
type CallToActionHandler = (parameter: string) => void;

/** Shows notifications of the service and of other features as cards, and runs their commands when they are pressed. */
export class NotificationBarService {
  static readonly inject = [
    $ViewService,
    $AuthenticatedClientService,
    $NativeWebViewService,
    $KeyboardService,
    $SnackbarService,
    $CommandWithoutChannelService,
    $FirebaseAnalyticsService,
  ] as const;

  readonly dispose = Disposable.fn();

  private readonly queue = this.dispose.track(new NotificationQueue());
  private readonly callToActionHandlers = new Map<string, CallToActionHandler>();

  constructor(
    private readonly views: ViewService,
    connection: AuthenticatedClientService,
    private readonly nativeWebViews: NativeWebViewService,
    private readonly keyboard: KeyboardService,
    private readonly snackbars: SnackbarService,
    private readonly commands: CommandWithoutChannelService,
    private readonly analytics: FirebaseAnalyticsService,
  ) {
    this.dispose.track(
      connection.currentMv3Client.subscribeToPrimaryData(
        notifications,
        {},
        { next: notification => this.receive(notification) },
      ),
    );
  }

  get currentNotification(): QueuedNotification | undefined {
    return this.queue.current;
  }

  /** Adds a notification. `close` removes it, even if it hasn't been shown yet. */
  showNotification(request: NotificationRequest): { readonly close: () => void } {
    return { close: this.queue.add(request).controller.close };
  }

  /** Registers a handler for commands that begin with this word, including the slash. Replaces an earlier handler. */
  registerSlashCommandHandler(firstWord: string, handler: CallToActionHandler): () => void {
    this.callToActionHandlers.set(firstWord, handler);
    return () => {
      if (this.callToActionHandlers.get(firstWord) === handler) this.callToActionHandlers.delete(firstWord);
    };
  }

  async handleNotificationPress({ key, callToAction }: NotificationFragment): Promise<void> {
    this.keyboard.dismissKeyboard();
    this.track(key, 'Clicked');
    const command = callToAction?.slashCommand;
    if (!command) return;

    const [firstWord = '', ...words] = command.split(' ');
    const handler = this.callToActionHandlers.get(firstWord);
    if (handler) {
      await currentPress().answer(() => handler(words.join(' ')));
      return;
    }
    const outcome = await this.commands.invokeCommand(command).catch(() => undefined);
    if (outcome !== 'SendSlashCommandSuccess' && !this.dispose.disposed) this.snackbars.showGenericError();
  }

  private receive(notification: NotificationFragment): void {
    const { key, title, description, icon, callToAction } = notification;
    if (this.isShownByView(key)) return;
    const text = FormattedText.read(description);
    this.track(key, 'Shown');
    const press = () => this.handleNotificationPress(notification);
    if (this.nativeWebViews.isEnabled) {
      this.nativeWebViews.renderNotification({
        title,
        body: FormattedText.asText(text, false),
        ctaText: callToAction?.text,
        iconUrl: icon?.url ?? '',
        iconColor: icon?.subtitle?.color,
        iconText: icon?.subtitle?.text,
        onPress: press,
      });
      return;
    }
    this.showNotification({
      renderContent: close =>
        createElement(NotificationContentFromSubscription, { notification, text, close, onPress: press }),
    });
  }

  /** Whether a visible view already shows the content of the notification. */
  private isShownByView(key: string | null): boolean {
    const { visibleViews, additionalOverlays } = this.views.layout;
    return [...visibleViews, ...additionalOverlays].some(
      ({ viewConfig }) => viewConfig.notificationAssociationKey === key,
    );
  }

  private track(key: string | null, happening: 'Shown' | 'Clicked'): void {
    const pair = notificationTrackingPair(key ?? '');
    if (pair) this.analytics.logEvent(`InAppNotification_${pair[0]}`, `${pair[1]}_${happening}`);
  }
}
