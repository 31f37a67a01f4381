/*
 * Tracks whether the member allows push messages, asks if that is still open, and connects the
 * message listeners once it is allowed. The constructor starts the flow: followPermission copies
 * the phone's answer into `status` and calls setUp on a grant, then requestPermission queues the
 * system dialog if the status is still "undecided". The steps are asynchronous and the service can
 * be disposed between them, which is why `disposed` is checked again after waiting.
 */
import { action, observable } from 'mobx';
import type { AuthService } from '#connection/auth/auth-service.ts';
import type { AuthenticatedClientService } from '#connection/client/authenticated-client-service.ts';
import { repeatable } from '#connection/client/call-context.ts';
import { registerFirebaseId } from '#connection/operations/push-tokens.ts';
import { $AuthenticatedClientService, $AuthService } from '#connection/service-ids.ts';
import type { Mv3Firebase } from '#core/analytics/mv3-firebase.ts';
import type { PushMessaging } from '#core/analytics/push-messaging.ts';
import type { Environment } from '#core/environment/environment.ts';
import { enqueueAdTask } from '#core/environment/prompt-queue.ts';
import { delay } from '#core/foundation/delay.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import type { NativeShell } from '#core/native/native-shell.ts';
import { $Environment, $Mv3Firebase, $NativeShell } from '#core/service-ids.ts';
import type { DeepLink, DeepLinkType } from '../deep-links/deep-link.ts';
import { parsePushData } from '../deep-links/deep-link-intake.ts';
import type { DeepLinkingService } from '../deep-links/deep-linking-service.ts';
import type { DeepLinkingStorage } from '../deep-links/deep-linking-storage.ts';
import { $DeepLinkingService, $DeepLinkingStorage, $PushTokenService } from '../service-ids.ts';
import type { PushTokenService } from './push-token-service.ts';

/**
 * The dialog can only be shown while the status is "undecided". "granted" and "denied" come from
 * the phone, whereas "dontAskThisSession" is set by the app and not stored, so a new instance
 * starts with "undecided" again.
 */
type PushPermissionStatus = 'undecided' | 'granted' | 'denied' | 'dontAskThisSession';

/** Names for analytics. All other answers are reported as "Pending". */
const answerNames: Partial<Record<PushPermissionStatus, string>> = { granted: 'Granted', denied: 'Rejected' };

/**
 * Delay before an opened push message is handled, in ms. An app that has just come to the foreground can't open a view
 * at once.
 */
const OPENED_PUSH_DELAY = 100;

/** Asks for permission to send push messages, and opens the views that pressed messages lead to. */
export class PushNotificationsService {
  /**
   * Listed in the same order as the constructor's parameters. Change both together.
   */
  static readonly inject = [
    $AuthenticatedClientService,
    $AuthService,
    $NativeShell,
    $Mv3Firebase,
    $PushTokenService,
    $DeepLinkingService,
    $Environment,
    $DeepLinkingStorage,
  ] as const;

  readonly dispose = Disposable.fn();

  /**
   * Observable because NotificationsComponents computes from it whether the confirm box is shown.
   */
  @observable accessor status: PushPermissionStatus = 'undecided';

  constructor(
    private readonly connection: AuthenticatedClientService,
    private readonly auth: AuthService,
    private readonly shell: NativeShell,
    private readonly firebase: Mv3Firebase,
    private readonly pushTokens: PushTokenService,
    private readonly deepLinks: DeepLinkingService,
    environment: Environment,
    private readonly earlyLinks: DeepLinkingStorage,
  ) {
    // Tracked before the early return below, so the property is set back to null on disposal in
    // every environment.
    this.dispose.track(() => firebase.analytics.setUserProperties({ Pushstatus: null }));
    this.resetBadge();
    // the desktop edition has its own notifications
    if (environment.messengerSystemAppInterface) {
      // Leaving "undecided" also hides the confirm box and makes requestPermission return without
      // a dialog.
      this.dontAskThisSession();
      return;
    }
    // Not awaited. The deep link handler below is registered before the permission is known.
    this.askUndecidedMember();
    this.dispose.track(deepLinks.registerDeeplinkHandler((type, target) => this.handleDeepLink(type, target)));
  }

  /** Shows the system's permission dialog unless the member has already answered it. Returns the resulting status. */
  async requestPermission(): Promise<PushPermissionStatus> {
    if (this.status !== 'undecided') return this.status;
    const messaging = await this.firebase.messaging;
    return enqueueAdTask(async () => {
      // The member may have logged out or postponed the question while other dialogs were open.
      if (this.dispose.disposed || this.status !== 'undecided') return this.status;
      // The result of the dialog isn't used; followPermission reads the permission again. Without
      // messaging nothing is asked, and followPermission sets "dontAskThisSession".
      await messaging?.requestPermission();
      await this.followPermission();
      return this.status;
    });
  }

  dontAskThisSession(): void {
    this.setStatus('dontAskThisSession');
  }

  /** Called when a conversation is opened. Has no effect yet. */
  clearNotificationsWithTag(_tag: string): void {}

  @action('Set push permission status') private setStatus(status: PushPermissionStatus): void {
    this.status = status;
  }

  private async resetBadge(): Promise<void> {
    const { badge } = this.shell;
    if (await badge.isSupported()) await badge.set(0);
    else console.debug('Badge functionality is not supported in this environment.');
  }

  private async askUndecidedMember(): Promise<void> {
    await this.followPermission();
    // Without this check, a late answer could set the property again after disposal has set it to
    // null.
    if (this.dispose.disposed) return;
    // Reports the status from before the dialog. A member who is asked now and agrees is still
    // reported as "Pending".
    this.firebase.analytics.setUserProperties({ Pushstatus: answerNames[this.status] ?? 'Pending' });
    this.requestPermission();
  }

  private async followPermission(): Promise<void> {
    const messaging = await this.firebase.messaging;
    if (!messaging) {
      this.dontAskThisSession();
      return;
    }
    const permission = await messaging.getPermission();
    // A second pass after a grant must not run setUp again, or the listeners would be registered
    // twice. The other statuses can still change: "dontAskThisSession" is replaced if the phone
    // reports a final answer.
    if (this.dispose.disposed || this.status === 'granted') return;
    // All other values mean that the member can still be asked.
    if (permission !== 'granted' && permission !== 'denied') return;
    // Set before setUp, because updateToken may change the status to "dontAskThisSession" on an
    // error, and that must not be overwritten.
    this.setStatus(permission);
    if (permission === 'granted') await this.setUp(messaging);
  }

  private async setUp(messaging: PushMessaging): Promise<void> {
    this.dispose.track([
      messaging.onTokenRefresh(() => this.updateToken(messaging)),
      messaging.onNotificationOpened(({ data }) => this.openNotification(parsePushData(data))),
      this.auth.onBeforeVoluntaryLogout.sub(({ waitOnPromise }) => waitOnPromise(messaging.clearNotifications())),
    ]);
    // The listener for opened messages is registered above before the early one is disposed. A
    // link stored until then is taken out of the storage and opened here.
    this.earlyLinks.pushListener.dispose();
    this.openNotification(this.earlyLinks.getAndRemoveStoredDeepLink());
    await this.updateToken(messaging);
  }

  private async updateToken(messaging: PushMessaging): Promise<void> {
    try {
      const token = await messaging.getToken();
      if (this.dispose.disposed) return;
      if (token) {
        // Comes before the registration because it cancels a removal that is still running.
        // Otherwise the answer to that removal could erase the stored token that is being
        // registered again.
        this.pushTokens.updateToken(token);
        // If this fails, it is repeated after the next login.
        this.connection.currentMv3Client.mutate(registerFirebaseId, { instanceId: token }, repeatable);
      } else {
        this.pushTokens.removeLastToken();
        console.debug('Notification messaging token is unavailable.');
      }
    } catch (error) {
      console.error('Error setting up firebase', error);
      this.setStatus('dontAskThisSession');
    }
  }

  /**
   * Ignores an undefined link, so callers can pass on what they found without checking it.
   */
  private async openNotification(link: DeepLink | undefined): Promise<void> {
    if (!link) return;
    await delay(OPENED_PUSH_DELAY);
    if (!this.dispose.disposed) this.deepLinks.handleDeepLink(link.type, link.target);
  }

  private handleDeepLink(type: DeepLinkType, target: string): void {
    // Goes through requestPermission, so a link shows no dialog to a member whose status is
    // already settled.
    if (type === 'Permission' && target === 'PushNotification') this.requestPermission();
    if (type === 'OpenAppReview') this.shell.appReview.request();
  }
}
