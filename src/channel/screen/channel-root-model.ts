/*
 * Brings the channel id in the URL, the active channel and the visibility of the view into
 * agreement. One watcher observes them as a single situation and either joins a channel or
 * rewrites the URL. The joins share one method that raises a flag, and lowering the flag makes the
 * watcher compare again. A second watcher reports to analytics which channels are entered and
 * left.
 */
import { computed, observable } from 'mobx';
import {
  channelTitlebarEvent,
  enterChannelEvent,
  leaveChannelEvent,
  nicklistClosedTrace,
  nicklistOpenedTrace,
} from '#core/analytics/channel-trackers.ts';
import { props } from '#core/container/dependencies.ts';
import { runNamedAction, watchValue } from '#core/container/reactions.ts';
import { reportFailure } from '#core/failures/report-failure.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { $ViewService } from '#shell/service-ids.ts';
import type { ViewService } from '#shell/views/view-service.ts';
import type { JoinChannelService } from '../join/join-channel-service.ts';
import { $ActiveChannelService, $JoinChannelService, channelViewId } from '../service-ids.ts';
import type { ActiveChannelService } from '../session/active-channel-service.ts';

export interface ChannelRootProps {
  /** The channel id in the URL. */
  readonly routeChatId: string | undefined;
  readonly nicklistOpen: boolean;
}

/** Joins a channel when the view is visible, and keeps the URL and the channel in sync. */
export class ChannelRootModel {
  static readonly inject = [props, $ActiveChannelService, $JoinChannelService, $ViewService] as const;

  readonly dispose = Disposable.fn();

  /** True during a join. The URL and the channel are compared again afterwards. */
  @observable private accessor isJoining = false;
  /**
   * The previous values, which show whether the URL or the channel has changed. Undefined after the view was in the
   * background.
   */
  private lastSeen: { readonly channelId: string; readonly routeChatId: string | undefined } | undefined;

  constructor(
    private readonly props: ChannelRootProps,
    private readonly active: ActiveChannelService,
    private readonly joins: JoinChannelService,
    private readonly views: ViewService,
  ) {}

  /** No channel is joined while this is true. */
  @computed get isShownInBackground(): boolean {
    return this.views.isViewInBackground(channelViewId, 'Main');
  }

  componentDidMount(): void {
    // Runs once on mount, which starts the first join. Since isJoining is part of the situation,
    // changes that arrive during a join are handled when it ends.
    this.dispose.track(
      watchValue(
        { name: 'Join a channel or update the address', fireImmediately: true },
        () => this.situation,
        situation => this.joinChannelOrUpdateRoute(situation),
      ),
    );
    // Compares the names of main channels, so a move that keeps the main name isn't reported. A
    // change from A to B sends LeaveChannel_A and then EnterChannel_B. Without an earlier name,
    // only the second event is sent.
    this.dispose.track(
      watchValue(
        { name: 'Report changes of the channel', fireImmediately: true },
        () => this.active.activeChannel?.mainChannelName,
        (name, nameBefore) => {
          if (name && nameBefore) leaveChannelEvent.track(`LeaveChannel_${nameBefore}`);
          if (name) enterChannelEvent.track(`EnterChannel_${name}`);
        },
      ),
    );
  }

  /**
   * The event and the trace are chosen by the state before the change. The new state isn't stored
   * here but goes through the view's state and comes back as the nicklistOpen prop.
   */
  toggleNickList(): void {
    const { nicklistOpen } = this.props;
    channelTitlebarEvent.track(nicklistOpen ? 'Titlebar_BackButton' : 'Titlebar_OpenNicklist');
    (nicklistOpen ? nicklistClosedTrace : nicklistOpenedTrace).start();
    this.views.openView(channelViewId.with(state => state.toggleNickList()));
  }

  private get situation() {
    const { isJoining, isShownInBackground, active, joins, props } = this;
    return {
      isJoining,
      isShownInBackground,
      linkedName: joins.overrideInitialChannelName,
      channelId: active.activeChannel?.id,
      hasLeft: active.state.kind === 'noChannel',
      routeChatId: props.routeChatId,
    };
  }

  /**
   * The order of the checks matters. A running join blocks everything else. A linked name is
   * joined even in the background, while the other steps wait until the view is visible. A member
   * who has left isn't put into a first channel again.
   */
  private joinChannelOrUpdateRoute(situation: ChannelRootModel['situation']): void {
    const { linkedName, channelId, routeChatId } = situation;
    if (situation.isJoining) return;
    if (linkedName) this.joinLinked(linkedName);
    else if (situation.isShownInBackground) this.lastSeen = undefined;
    else if (channelId) this.matchRoute(channelId, routeChatId);
    else if (!situation.hasLeft) this.joinFirst(routeChatId);
  }

  /** Called when the URL and the channel differ. Adapts the one that hasn't changed. */
  private matchRoute(channelId: string, routeChatId: string | undefined): void {
    const { lastSeen } = this;
    // Stored before any return, so the next call compares with this one. If the join of a new URL
    // fails, the same pair arrives again, no longer counts as newer, and the URL is set back to
    // the channel.
    this.lastSeen = { channelId, routeChatId };
    if (routeChatId === channelId) return;
    // Example: channel 5 with URL 5 was seen last. If the URL is now 7, channel 7 is joined. If
    // the channel is now 7 and the URL still 5, the URL becomes 7. Without earlier values the
    // channel wins.
    const isRouteNewer = lastSeen?.channelId === channelId && lastSeen.routeChatId !== routeChatId;
    if (routeChatId && isRouteNewer) this.join(() => this.joins.joinChannelById(routeChatId));
    else {
      // An id in the URL stays reachable in the history. A URL without an id is replaced, so going
      // back doesn't lead to it.
      const locationUpdateMode = routeChatId ? 'push' : 'replace';
      this.views.openView(
        channelViewId.with(state => state.setChannel(channelId)),
        { locationUpdateMode },
      );
    }
  }

  /** Joins the channel named by a link. If that fails, the default channel is joined. */
  private joinLinked(name: string): void {
    // The name is cleared after success and failure alike, before isJoining falls. Otherwise the
    // watcher would find it again and repeat the join.
    this.join(
      () => this.joins.joinLinkedChannel(name),
      () => this.joins.clearOverrideInitialChannel(name),
    );
  }

  private joinFirst(routeChatId: string | undefined): void {
    const { active, joins } = this;
    this.join(
      () => joins.joinFirstChannel(routeChatId),
      () => {
        // An 'active' state without a channel would make the watcher start the first join again
        // after each failure.
        if (!active.activeChannel && active.state.kind === 'active') active.clearActiveChannel();
      },
    );
  }

  private async join(start: () => Promise<boolean>, settle = () => {}): Promise<void> {
    runNamedAction('Begin of a join', () => {
      this.isJoining = true;
    });
    // A failure is reported and not passed on, so the lines below also run after a failed join.
    // The boolean result isn't used, because success shows in the active channel.
    await start().catch(error => reportFailure('A join', error));
    if (this.dispose.disposed) return;
    // Both changes happen in one action, so the watcher sees only the final result and not the
    // step between them.
    runNamedAction('End of a join', () => {
      settle();
      this.isJoining = false;
    });
  }
}
