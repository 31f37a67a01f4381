/*
 * Keeps the member's mentor status current from two sources, a request and a subscription to
 * events, and announces newcomers. Both sources write through `setStatus`, so components that
 * observe the status follow either one. A newcomer goes to the native shell or to the notification
 * bar, and both cards lead to the same `openConversation`. The mentor components are imported
 * dynamically, so that other code can use them through this service without importing their
 * modules itself.
 */
import { observableRef } from 'mobx';
import { type ComponentType, createElement } from 'react';
import { $AppService } from '#apps/service-ids.ts';
import type { AuthenticatedClientService } from '#connection/client/authenticated-client-service.ts';
import { logCallError } from '#connection/client/call-errors.ts';
import type { PrimaryDataOf } from '#connection/client/graphql-operation.ts';
import { keepCurrent } from '#connection/client/keep-current.ts';
import { getMentorStatus, mentorEvents } from '#connection/operations/mentor.ts';
import { $AuthenticatedClientService } from '#connection/service-ids.ts';
import { lazy } from '#core/container/dependencies.ts';
import { runNamedAction } from '#core/container/reactions.ts';
import type { ServiceOf } from '#core/container/service-id.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import type { I18n } from '#core/i18n/i18n.ts';
import { createLateComponent } from '#core/modules/late-component.tsx';
import { $I18n } from '#core/service-ids.ts';
import { $MessengerNavigationService } from '#messenger/service-ids.ts';
import type { NativeWebViewService } from '#shell/native/native-web-view-service.ts';
import type { NotificationBarService } from '#shell/notifications/notification-bar-service.ts';
import { $NativeWebViewService, $NotificationBarService } from '#shell/service-ids.ts';
import { ScreenPlaceholder } from '#ui/feedback/screen-placeholder.tsx';
import { potentialMenteeTexts } from './potential-mentee-texts.ts';
import type { ConversationMentorStatusBarProps, MentorScreenProps, MentorStatusBarProps } from './service-ids.ts';
import { toNativeGender } from './to-native-gender.ts';

/**
 * These types are derived from the operations, so a changed query or subscription shows up as a
 * type error where the data is used.
 */
export type MentorStatus = PrimaryDataOf<typeof getMentorStatus>;
type MentorEvent = PrimaryDataOf<typeof mentorEvents>;
export type PotentialMentee = Extract<MentorEvent, { __typename: 'PotentialMenteeAddedEvent' }>['user'];

/**
 * Created once for the module. React would treat a component created anew for each render as a
 * different type and mount it again.
 */
const PotentialMenteeNotification = createLateComponent(
  async () => (await import('./potential-mentee-notification.tsx')).PotentialMenteeNotification,
);

/** Knows the member's status as a mentor, announces newcomers, and provides the mentor components. */
export class MentorService {
  /**
   * The order must match the parameters of the constructor. The lazy entries arrive there as
   * functions that return a promise, so those three services are loaded only when a newcomer is
   * announced or a conversation opened.
   */
  static readonly inject = [
    $AuthenticatedClientService,
    $NativeWebViewService,
    $I18n,
    lazy($NotificationBarService),
    lazy($MessengerNavigationService),
    lazy($AppService),
  ] as const;

  /**
   * Tracks the status request and the subscription, so disposing the service ends both. Pending
   * work can also check it to see whether it is too late.
   */
  readonly dispose = Disposable.fn();

  /** Null until the service has answered. */
  @observableRef accessor mentorStatus: MentorStatus | null = null;

  /** Shown in the contacts. */
  readonly MentorStatusBar: ComponentType<MentorStatusBarProps> = createLateComponent(
    async () => (await import('./bars/mentor-system-status-bar.tsx')).MentorSystemStatusBar,
  );
  readonly MentorSystemLink: ComponentType<{ readonly onPress?: () => void }> = createLateComponent(
    async () => (await import('./about/mentor-system-link.tsx')).MentorSystemLink,
  );
  /** Shown above a conversation with a newcomer. */
  readonly ConversationMentorStatusBar: ComponentType<ConversationMentorStatusBarProps> = createLateComponent(
    async () => (await import('./bars/conversation-mentor-status-bar.tsx')).ConversationMentorStatusBar,
  );
  readonly MentorSystemAbout: ComponentType<MentorScreenProps> = createLateComponent(
    async () => (await import('./about/mentor-system-about.tsx')).MentorSystemAbout,
    ScreenPlaceholder,
  );
  readonly MentorSystemRewards: ComponentType<MentorScreenProps> = createLateComponent(
    async () => (await import('./rewards/mentor-system-rewards.tsx')).MentorSystemRewards,
    ScreenPlaceholder,
  );

  constructor(
    connection: AuthenticatedClientService,
    private readonly nativeWebViews: NativeWebViewService,
    private readonly i18n: I18n,
    private readonly loadNotificationBar: () => Promise<NotificationBarService>,
    private readonly loadMessenger: () => Promise<ServiceOf<typeof $MessengerNavigationService>>,
    private readonly loadApps: () => Promise<ServiceOf<typeof $AppService>>,
  ) {
    // Kept in a variable because the event handler below needs it to report a status that changes
    // between two requests.
    const current = this.dispose.track(
      keepCurrent(
        connection,
        getMentorStatus,
        {},
        {
          onAnswer: status => this.setStatus('set initial mentor status', status),
          // After a failed first request the status stays null until an answer or an event sets
          // it.
          onFirstError: error => logCallError('Could not load the mentor status.', error),
        },
      ),
    );
    const handleEvent = (event: MentorEvent) => {
      if (event.__typename === 'PotentialMenteeAddedEvent') this.handlePotentialMenteeAddedEvent(event);
      if (event.__typename !== 'MentorStatusChanged') return;
      // The write runs inside `current.change`, so that the code that handles the request knows of
      // the change as well. Other events have already returned above.
      current.change(() => this.setStatus('update mentor status', event.newStatus));
    };
    this.dispose.track(connection.currentMv3Client.subscribeToPrimaryData(mentorEvents, {}, { next: handleEvent }));
  }

  /**
   * Announces a newcomer. On iOS the native shell draws the card, because it also draws the apps that would cover it.
   */
  async handlePotentialMenteeAddedEvent({ user }: { readonly user: PotentialMentee }): Promise<void> {
    // Binds the newcomer, so that either card can call this without arguments.
    const openConversation = () => this.openConversation(user);
    if (this.nativeWebViews.isEnabled) {
      await this.nativeWebViews.renderMenteeNotification({
        title: this.i18n.format(potentialMenteeTexts.title),
        ctaText: this.i18n.format(potentialMenteeTexts.action),
        gender: toNativeGender(user.gender),
        age: user.age,
        nick: user.nick,
        onlineChannel: user.currentOnlineChannelName,
        onPress: openConversation,
      });
      // Ends here so that the same newcomer is not announced a second time in the notification
      // bar.
      return;
    }
    const bar = await this.loadNotificationBar();
    // The service may have been disposed while the bar was loading. Without this check, a card
    // could still appear afterwards.
    if (this.dispose.disposed) return;
    bar.showNotification({
      renderContent: close => createElement(PotentialMenteeNotification, { user, close, openConversation }),
    });
  }

  private async openConversation({ id, conversationId }: PotentialMentee): Promise<void> {
    // Loads both at the same time and before anything opens. If one of them fails to load, no
    // conversation is opened and no app is closed.
    const [messenger, apps] = await Promise.all([this.loadMessenger(), this.loadApps()]);
    // A newcomer without a conversation has a null id here and is looked up by user id instead. An
    // empty id would take the same path.
    if (conversationId) messenger.openConversation(conversationId, true);
    else messenger.openConversationByUserId(id, true);
    // Comes last, so the conversation has already been requested when the app closes.
    apps.closeApp('MenteeNotificationsApp');
  }

  /**
   * The name tells an answer to the request from a pushed event, since both end in the same
   * assignment.
   */
  private setStatus(name: string, status: MentorStatus): void {
    runNamedAction(name, () => {
      this.mentorStatus = status;
    });
  }
}
