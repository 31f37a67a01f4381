import { action, observable } from 'mobx';
import type { AuthService } from '#connection/auth/auth-service.ts';
import type { AuthenticatedClientService } from '#connection/client/authenticated-client-service.ts';
import { repeatable } from '#connection/client/call-context.ts';
import {
  initialJoin,
  joinChannelByGroupId,
  joinChannelById,
  joinChannelByName,
} from '#connection/operations/channel.ts';
import type { ActiveChannelFragment } from '#connection/operations/fragments/channels.generated.ts';
import { $AuthenticatedClientService, $AuthService } from '#connection/service-ids.ts';
import { channelErrorEvent } from '#core/analytics/channel-trackers.ts';
import { currentPress, type Press } from '#core/environment/press.ts';
import { Deferred } from '#core/foundation/deferred.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { disposableTimeout } from '#core/foundation/timers.ts';
import type { I18n } from '#core/i18n/i18n.ts';
import { fetchWithRetries } from '#core/modules/fetch-with-retries.ts';
import { $I18n } from '#core/service-ids.ts';
import { DeepLinkType } from '#shell/deep-links/deep-link.ts';
import type { DeepLinkingService } from '#shell/deep-links/deep-linking-service.ts';
import type { OverlayService } from '#shell/overlays/overlay-service.ts';
import { $DeepLinkingService, $OverlayService, $ViewService } from '#shell/service-ids.ts';
import { getPixelDensity } from '#shell/user-image/user-image-type.ts';
import type { ViewService } from '#shell/views/view-service.ts';
import type { SnackbarService } from '#ui/feedback/snackbar-service.ts';
import { $SnackbarService } from '#ui/service-ids.ts';
import type { ChannelViewState } from '../channel-view-state.ts';
import { $ActiveChannelService, $ChannelSubscriptionService, channelViewId } from '../service-ids.ts';
import type { ActiveChannelService } from '../session/active-channel-service.ts';
import type { ChannelSubscriptionService } from '../session/channel-subscription-service.ts';
import { loadCurrentChannel } from '../session/load-current-channel.ts';
import type { Join, JoinFailure, JoinPass } from './join.ts';
import type { JoinDialogs } from './join-dialogs.tsx';
import { networkErrorMessage, showJoinErrorModal, showOtherChannels } from './join-error-modal.ts';

/**
 * How long messages and typed lines wait for joins after an outage, in ms. Requests from before it may stay unanswered
 * for much longer.
 */
const LONGEST_WAIT_FOR_JOINS_MS = 3000;

interface JoinByIdOptions {
  readonly redirectToChannelListOnFail?: boolean;
  readonly redirectToChannelOnSuccess?: boolean;
  /** Allows the service to choose another room of the channel if this one is full. */
  readonly mayJoinSubChannel?: boolean;
}

/** A join that was sent before the channel's screen was loaded. */
interface EarlyJoin {
  readonly linkedName?: string;
  readonly channelId?: string;
  readonly joined: Promise<boolean>;
}

const isChannelLink = (type: DeepLinkType) =>
  type === DeepLinkType.Channel || type === DeepLinkType.ChannelWithSmileyBox;

/** Joins channels. If a join is refused, it shows the reason, or asks for a password or a confirmation. */
export class JoinChannelService {
  static readonly inject = [
    $ActiveChannelService,
    $AuthenticatedClientService,
    $AuthService,
    $I18n,
    $ViewService,
    $OverlayService,
    $SnackbarService,
    $DeepLinkingService,
    $ChannelSubscriptionService,
  ] as const;

  readonly dispose = Disposable.fn();

  /** The channel named by a link that was opened before the login. It is joined instead of the default one. */
  @observable accessor overrideInitialChannelName: string | undefined;
  /** Whether a link to a channel also asks to open the smiley box. */
  @observable accessor openSmileyBox = false;

  private wantsSmileyBox = false;
  private earlyJoin: EarlyJoin | undefined;
  /** Pending from the loss of the connection until the service has answered the join that follows. */
  private absence: Deferred | undefined;
  private losses = 0;
  private startedJoins = 0;
  /** The number of the latest successful join. */
  private answeredJoin = 0;

  constructor(
    private readonly active: ActiveChannelService,
    private readonly connection: AuthenticatedClientService,
    private readonly auth: AuthService,
    private readonly i18n: I18n,
    private readonly views: ViewService,
    private readonly overlays: OverlayService,
    private readonly snackbars: SnackbarService,
    links: DeepLinkingService,
    { onChannelEvent }: ChannelSubscriptionService,
  ) {
    this.dispose.track([
      connection.currentMv3Client.onDisconnectedFirst.sub(() => {
        this.absence ??= new Deferred();
        this.losses++;
        this.active.activeChannel?.holdMessages();
      }),
      connection.onReconnected.sub(() => this.rejoin()),
      onChannelEvent.sub(event => {
        if (event.__typename !== 'ChannelPasswordRequired') return;
        const join = { ...this.byId(event.channel.id), redirectOnSuccess: true };
        this.withDialogs(dialogs => dialogs.askForPassword(join));
      }),
    ]);
    this.dispose.track(links.registerDeeplinkHandler((type, target) => this.followLink(type, target)));
    const link = links.takeStoredLink(({ type }) => isChannelLink(type));
    if (link) this.followLink(link.type, link.target ?? '');
    this.joinEarly();
  }

  /** Whether the connection was lost and the member hasn't been confirmed in the channel since. */
  get isAway(): boolean {
    return this.absence !== undefined;
  }

  /**
   * Resolves when the member has returned to the channel or can't return. Resolves at once if the connection wasn't
   * lost.
   */
  async waitForReturn(): Promise<void> {
    await this.absence?.promise;
  }

  /** Joins the channel that an earlier link has named. */
  joinLinkedChannel(name: string): Promise<boolean> {
    return this.takeEarlyJoin({ linkedName: name }) ?? this.joinChannelByName(name);
  }

  /** Joins the first channel after the login: the one in the URL, or the default one. */
  joinFirstChannel(channelId: string | undefined): Promise<boolean> {
    const early = this.takeEarlyJoin({ channelId });
    if (early) return early;
    return channelId
      ? this.joinChannelById(channelId, { mayJoinSubChannel: true })
      : this.initialJoinChannel({ redirectToChannelOnSuccess: false, force: false });
  }

  joinChannelById(channelId: string, options: JoinByIdOptions = {}): Promise<boolean> {
    return this.join({
      ...this.byId(channelId, options.mayJoinSubChannel ?? false),
      redirectOnSuccess: options.redirectToChannelOnSuccess,
      redirectOnFail: options.redirectToChannelListOnFail,
    });
  }

  joinChannelByGroupId(groupId: string, channelName: string, adCampaignId?: number): Promise<boolean> {
    const { currentMv3Client } = this.connection;
    const variables = { groupId, adCampaignId, ...this.variablesFor(channelName) };
    return this.join({
      send: pass =>
        currentMv3Client.mutateWithResultPromise(joinChannelByGroupId, { ...variables, ...pass }, repeatable),
      channelName,
      redirectOnSuccess: true,
      redirectOnFail: true,
    });
  }

  async joinChannelByName(name: string, { disableErrorHandling = false } = {}): Promise<boolean> {
    const { currentMv3Client } = this.connection;
    const variables = { name, ...this.variablesFor(name) };
    const join: Join = {
      send: pass => currentMv3Client.mutateWithResultPromise(joinChannelByName, { ...variables, ...pass }, repeatable),
      channelName: name,
      redirectOnSuccess: true,
      redirectOnFail: true,
    };
    return disableErrorHandling ? !(await this.enter(join)) : this.join(join);
  }

  /** Joins the default channel, which the service chooses. There may be none. */
  async initialJoinChannel({ redirectToChannelOnSuccess = true, force = true } = {}): Promise<boolean> {
    const { currentMv3Client } = this.connection;
    const press = currentPress();
    const turn = ++this.startedJoins;
    const fillGap = this.expectGap();
    const variables = { force, pixelDensity: getPixelDensity() };
    const result = await this.active.trackJoin(
      currentMv3Client.mutateWithResultPromise(initialJoin, variables, repeatable),
    );
    if (this.dispose.disposed) return false;
    // The member has chosen another channel in the meantime.
    if (turn < this.answeredJoin) return true;
    if (!result.isOk()) {
      await this.explain(result.value as JoinFailure);
      return false;
    }
    this.answeredJoin = turn;
    const channel = result.value.channels?.[0];
    if (channel) this.handleJoin(channel, { redirectOnSuccess: redirectToChannelOnSuccess }, press);
    else this.active.clearActiveChannel();
    fillGap();
    return channel !== undefined;
  }

  /** Opens the channel view and closes all overlays. */
  openChannel(channelId: string): void {
    this.views.openView(channelViewId.with(state => state.setChannel(channelId)));
    this.overlays.closeAllOverlays();
  }

  /** Called when the service has moved the member to a channel for adults. */
  displayAdultChannelWarning(name: string): void {
    const channelBefore = this.active.activeChannel?.id;
    this.withDialogs(dialogs =>
      dialogs.warnOfAdultChannel(() => {
        this.active.forgetChannelVisit(name);
        if (channelBefore) this.joinChannelById(channelBefore);
        else showOtherChannels({ overlays: this.overlays, views: this.views });
      }),
    );
  }

  @action('Reset the wish for the smiley box')
  getAndResetOpenSmileyBoxOnce(): boolean {
    const wasWanted = this.openSmileyBox;
    this.openSmileyBox = false;
    return wasWanted;
  }

  @action('Clear override initial channel')
  clearOverrideInitialChannel(name: string): void {
    if (this.overrideInitialChannelName === name) this.overrideInitialChannelName = undefined;
  }

  /**
   * Joins a channel and shows a dialog if that fails. Resolves when the dialog has been closed and a repeated join has
   * finished.
   */
  private async join(join: Join): Promise<boolean> {
    const failure = await this.enter(join);
    if (failure) await this.explain(failure, join);
    return !failure;
  }

  /** Sends a join and opens the channel. Resolves to the error if it fails. */
  private async enter(join: Join, pass?: JoinPass): Promise<JoinFailure | undefined> {
    const press = currentPress();
    const turn = ++this.startedJoins;
    const { activeChannel: before } = this.active;
    const isReturn = before !== undefined && before.id === join.channelId;
    // The service may have removed the member, so messages may have been missed.
    if (join.isReturn || !this.active.joinedChannel) before?.holdMessages();
    const takeRecord = before?.expectRecord();
    const fillGap = this.expectGap();
    const result = await this.active.trackJoin(join.send(pass));
    const channel = result.isOk() ? result.value.channel : null;
    if (!channel) {
      return result.isError() ? result.value : { kind: 'GraphQlErrors', errors: [] };
    }
    // Ignores the answer if the member has left or joined another channel in the meantime.
    const isOvertaken = turn < this.answeredJoin || (isReturn && this.active.activeChannel !== before);
    if (this.dispose.disposed || isOvertaken) return undefined;
    this.answeredJoin = turn;
    this.handleJoin(channel, join, press);
    takeRecord?.(channel);
    fillGap();
    return undefined;
  }

  @action('Go into a channel')
  private handleJoin(
    channel: ActiveChannelFragment,
    { redirectOnSuccess, isReturn }: Partial<Join>,
    press: Press,
  ): void {
    this.active.initializeActiveChannel(channel, isReturn);
    this.openSmileyBox = this.wantsSmileyBox;
    this.wantsSmileyBox = false;
    if (redirectOnSuccess) press.answer(() => this.openChannel(channel.id));
  }

  /** Joins the first channel before its screen is loaded, unless another view is shown first. */
  private joinEarly(): void {
    const { overrideInitialChannelName: linkedName, views, connection } = this;
    const view = views.findMainView(channelViewId);
    if (!linkedName && !view) {
      connection.firstScreen.show();
      return;
    }
    const channelId = (view?.state as ChannelViewState | undefined)?.channelId;
    const joined = linkedName ? this.joinLinkedChannel(linkedName) : this.joinFirstChannel(channelId);
    this.earlyJoin = { linkedName, channelId: linkedName ? undefined : channelId, joined };
    joined.then(isJoined => isJoined || connection.firstScreen.show());
  }

  /** Returns the early join if it leads to the requested channel. It can only be used once. */
  private takeEarlyJoin({ linkedName, channelId }: Omit<EarlyJoin, 'joined'>): Promise<boolean> | undefined {
    const early = this.earlyJoin;
    this.earlyJoin = undefined;
    return early?.linkedName === linkedName && early?.channelId === channelId ? early?.joined : undefined;
  }

  /**
   * Must be called when a join is sent, after `expectRecord`. The returned function must be called when the member is in
   * the channel. If events may have been lost in the meantime, it loads the messages sent between the answer to the join
   * and the first event.
   */
  private expectGap(): () => Promise<void> {
    const { active, connection, losses } = this;
    const wasConnected = connection.connectionState === 'Authorized';
    // Messages are missed until the connection is back, so this join must not end the wait for them.
    if (!wasConnected) active.activeChannel?.holdMessages();
    return async () => {
      if (!wasConnected || losses !== this.losses) await this.loadMissedMessages();
    };
  }

  /**
   * Loads the messages whose events were lost. New ones wait for them. Resolves to true if the service has confirmed that
   * the member is in the channel.
   */
  private async loadMissedMessages(): Promise<boolean> {
    const { active, connection } = this;
    const { joinedChannel: channel } = active;
    if (!channel) return false;
    channel.holdMessages();
    await connection.readyForEvents;
    // If there still is no connection, `rejoin` loads the messages.
    if (connection.connectionState !== 'Authorized') return false;
    const takeRecord = channel.expectRecord();
    const record = await loadCurrentChannel(connection.currentMv3Client);
    if (record) takeRecord(record);
    return record?.id === channel.id;
  }

  /** Joins the channel again after the connection was lost, because the service may have removed the member. */
  private async rejoin(): Promise<void> {
    const { losses } = this;
    // The member may have entered this channel during the outage.
    this.active.activeChannel?.holdMessages();
    // Waits for all other joins. Otherwise, this one could undo the member's choice of another channel. If that takes long,
    // the member can use the current one in the meantime.
    const limit = disposableTimeout(LONGEST_WAIT_FOR_JOINS_MS, async () => {
      if ((await this.loadMissedMessages()) && losses === this.losses) this.endAbsence();
    });
    await this.active.waitForRunningJoins();
    limit.dispose();
    if (losses !== this.losses || this.dispose.disposed) return;
    const { joinedChannel } = this.active;
    const join: Join | undefined = joinedChannel && { ...this.byId(joinedChannel.id, true), isReturn: true };
    const entered = join && this.enter(join, { confirmed: true });
    const { startedJoins } = this;
    const failure = await entered;
    // The connection was lost again, so another attempt follows.
    if (losses !== this.losses) return;
    // The member has chosen a channel in the meantime, and the service may have carried out this join after theirs.
    if (startedJoins !== this.startedJoins) return this.rejoin();
    this.endAbsence();
    if (failure) this.explain(failure, join);
  }

  private endAbsence(): void {
    this.absence?.resolve();
    this.absence = undefined;
  }

  private async explain(failure: JoinFailure, join?: Join): Promise<void> {
    if (this.dispose.disposed) return;
    if (failure.kind === 'DomainError') {
      channelErrorEvent.track(`Error_${failure.error.type}`);
      if (failure.error.type === 'SESSION_INVALID') this.auth.forceRefreshSession();
      await this.withDialogs(dialogs => dialogs.explain(failure.error, join));
    } else {
      channelErrorEvent.track('Error_Mutation_Caught');
      const { i18n, overlays, views } = this;
      await showJoinErrorModal({ i18n, overlays, views }, networkErrorMessage(i18n), true);
    }
  }

  /** Loads the dialogs on the first failed join. */
  private async withDialogs(show: (dialogs: JoinDialogs) => Promise<void> | void): Promise<void> {
    try {
      const { JoinDialogs } = await fetchWithRetries(() => import('./join-dialogs.tsx'));
      const { active, connection, i18n, overlays, views } = this;
      const join = (again: Join) => this.join(again);
      const enter = (again: Join, pass: JoinPass) => this.enter(again, pass);
      const services = { active, connection, i18n, overlays, views, join, enter };
      if (!this.dispose.disposed) await show(new JoinDialogs(services));
    } catch {
      if (!this.dispose.disposed) this.snackbars.showGenericError();
    }
  }

  private byId(channelId: string, mayJoinSubChannelIfFull?: boolean): Join {
    const { currentMv3Client } = this.connection;
    const variables = { channelId, pixelDensity: getPixelDensity(), mayJoinSubChannelIfFull };
    return {
      channelId,
      send: pass => currentMv3Client.mutateWithResultPromise(joinChannelById, { ...variables, ...pass }, repeatable),
    };
  }

  /** A channel for adults needs no confirmation if the member has entered it before. */
  private variablesFor(channelName: string) {
    return { pixelDensity: getPixelDensity(), confirmed: this.active.hasChannelBeenVisited(channelName) };
  }

  @action('Follow a link to a channel')
  private followLink(type: DeepLinkType, target: string): void {
    if (!target || !isChannelLink(type)) return;
    this.wantsSmileyBox = type === DeepLinkType.ChannelWithSmileyBox;
    if (this.active.activeChannel) this.joinChannelByName(target, { disableErrorHandling: true });
    else this.overrideInitialChannelName = target;
  }
}
