import { action, computed, observableRef } from 'mobx';
import { $AppService } from '#apps/service-ids.ts';
import type { FirstLoginStorage } from '#connection/auth/first-login-storage.ts';
import type { AuthenticatedClientService } from '#connection/client/authenticated-client-service.ts';
import { leaveChannel } from '#connection/operations/channel.ts';
import type { ActiveChannelFragment } from '#connection/operations/fragments/channels.generated.ts';
import { $AuthenticatedClientService, $FirstLoginStorage } from '#connection/service-ids.ts';
import type { FirebaseAnalyticsService } from '#core/analytics/firebase-analytics-service.ts';
import type { ServiceOf } from '#core/container/service-id.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import type { KeyboardService } from '#core/keyboard/keyboard-service.ts';
import { isCoarsePointer } from '#core/native/pointer.ts';
import { $FirebaseAnalyticsService, $KeyboardService } from '#core/service-ids.ts';
import { $ViewService } from '#shell/service-ids.ts';
import type { ViewService } from '#shell/views/view-service.ts';
import type { SnackbarService } from '#ui/feedback/snackbar-service.ts';
import { $SnackbarService } from '#ui/service-ids.ts';
import type { ChannelMessageFilterService } from '../commands/channel-message-filter-service.ts';
import type { SentLines } from '../input/sent-lines.ts';
import { $ChannelMessageFilterService, $SentLines, channelViewId } from '../service-ids.ts';
import { ChannelInfoManager } from './channel-info-manager.ts';
import { isComplete, type SpokenMessage } from './channel-message.ts';
import { ChannelModel } from './channel-model.ts';

export interface ChannelState {
  /** The state is "active" while the first channel is being joined, too. */
  readonly kind: 'active' | 'noChannel' | 'disconnected-by-other-session' | 'disconnected-by-server';
}

/** Keeps the channel that the member is in. */
export class ActiveChannelService {
  static readonly inject = [
    $AuthenticatedClientService,
    $FirebaseAnalyticsService,
    $ChannelMessageFilterService,
    $SentLines,
    $AppService,
    $FirstLoginStorage,
    $ViewService,
    $SnackbarService,
    $KeyboardService,
  ] as const;

  readonly dispose = Disposable.fn();

  @observableRef accessor state: ChannelState = { kind: 'active' };
  readonly channels: ChannelInfoManager;

  /** Names of all channels entered since the login. They need no second confirmation. */
  private readonly visitedChannelNames = new Set<string>();
  private readonly runningJoins = new Set<Promise<unknown>>();

  constructor(
    private readonly connection: AuthenticatedClientService,
    analytics: FirebaseAnalyticsService,
    private readonly filters: ChannelMessageFilterService,
    private readonly sentLines: SentLines,
    private readonly apps: ServiceOf<typeof $AppService>,
    private readonly firstLogin: FirstLoginStorage,
    private readonly views: ViewService,
    private readonly snackbars: SnackbarService,
    private readonly keyboard: KeyboardService,
  ) {
    this.channels = new ChannelInfoManager(
      id => new ChannelModel(id, connection.currentMv3Client, analytics, message => this.receiveMessage(id, message)),
    );
  }

  /** The current channel. Still set after the service has removed the member, while the client offers to join again. */
  get activeChannel(): ChannelModel | undefined {
    return this.channels.activeChannel;
  }

  /** The channel that the member is in according to the service. Undefined after a disconnection. */
  @computed get joinedChannel(): ChannelModel | undefined {
    return this.state.kind === 'active' ? this.activeChannel : undefined;
  }

  @action('Set the channel state')
  setState(state: ChannelState): void {
    this.state = state;
  }

  /**
   * Must be called with every message that arrives, by an event or with a channel's record. Returns whether it should
   * be shown.
   */
  receiveMessage(channelId: string, message: SpokenMessage): boolean {
    if (!isComplete(message)) return false;
    this.sentLines.hear(channelId, message);
    return !this.filters.shouldFilterChannelMessage(message);
  }

  /**
   * Enters the channel that a join has led to, or confirms the current one, whose data `expectRecord` updates. If the
   * member returns after a lost connection, the message filter is kept.
   */
  @action('Initialize the active channel')
  initializeActiveChannel(record: ActiveChannelFragment, isReturn = false): void {
    this.visitedChannelNames.add(record.name);
    if (!isReturn) this.filters.disableAllFilters();
    if (this.activeChannel?.id !== record.id) this.changeChannel(record);
    this.state = { kind: 'active' };
  }

  @action('Clear the active channel')
  clearActiveChannel(): void {
    this.filters.disableAllFilters();
    if (this.activeChannel) this.apps.closeChannelBoundApps(this.activeChannel.name);
    this.channels.clearChannel();
    this.state = { kind: 'noChannel' };
    if (this.views.findView(channelViewId)) this.views.openView(channelViewId.with(state => state.clearChannel()));
  }

  async leaveChannel(): Promise<void> {
    const { activeChannel: left } = this;
    const result = await this.connection.currentMv3Client.mutateWithResultPromise(leaveChannel);
    if (this.dispose.disposed || this.activeChannel !== left) return;
    if (result.isOk()) this.clearActiveChannel();
    else this.snackbars.showGenericError();
  }

  hasChannelBeenVisited(name: string): boolean {
    return this.visitedChannelNames.has(name);
  }

  markChannelAsVisited(name: string): void {
    this.visitedChannelNames.add(name);
  }

  forgetChannelVisit(name: string): void {
    this.visitedChannelNames.delete(name);
  }

  /** Must be called with each request that may lead to another channel, so that `waitForRunningJoins` includes it. */
  async trackJoin<T>(join: PromiseLike<T>): Promise<T> {
    const running = Promise.resolve(join);
    // Other running joins may still need the events that have arrived since their requests.
    if (this.runningJoins.size === 0) this.channels.forgetEvents();
    this.runningJoins.add(running);
    const answer = await running;
    this.runningJoins.delete(running);
    return answer;
  }

  /** Resolves as soon as no join is running. */
  async waitForRunningJoins(): Promise<void> {
    while (this.runningJoins.size > 0) await Promise.all(this.runningJoins);
  }

  private changeChannel(record: ActiveChannelFragment): void {
    if (isCoarsePointer()) this.keyboard.dismissKeyboard();
    if (this.activeChannel) {
      this.apps.closeAllAppsExceptForChannel(record.name);
      this.firstLogin.resetFirstLoginAfterRegistration();
    }
    this.channels.initChannel(record);
  }
}
