import type { AuthService } from '#connection/auth/auth-service.ts';
import type { AuthenticatedClientService } from '#connection/client/authenticated-client-service.ts';
import type { PrimaryDataOf } from '#connection/client/graphql-operation.ts';
import { systemEvents } from '#connection/operations/channel.ts';
import type { ChannelConnectionDisconnectedReason } from '#connection/schema.generated.ts';
import { $AuthenticatedClientService, $AuthService } from '#connection/service-ids.ts';
import { channelErrorEvent } from '#core/analytics/channel-trackers.ts';
import { openInNewWindow } from '#core/environment/open-in-new-window.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { $ActiveChannelService } from '../service-ids.ts';
import type { ActiveChannelService, ChannelState } from '../session/active-channel-service.ts';

type SystemEvent = PrimaryDataOf<typeof systemEvents>;
type DisconnectReason = Extract<SystemEvent, { __typename: 'ClientDisconnected' }>['disconnectReason'];

const stateAfterLoss: Partial<Record<ChannelConnectionDisconnectedReason, ChannelState['kind']>> = {
  OTHER_SESSION_CONNECTED: 'disconnected-by-other-session',
  INTERNAL: 'disconnected-by-server',
};

/** Handles the service's events about the session. */
export class SystemEventsService {
  static readonly inject = [$AuthenticatedClientService, $ActiveChannelService, $AuthService] as const;

  readonly dispose = Disposable.fn();

  constructor(
    { currentMv3Client }: AuthenticatedClientService,
    private readonly active: ActiveChannelService,
    private readonly auth: AuthService,
  ) {
    this.dispose.track(
      currentMv3Client.subscribeToPrimaryData(systemEvents, {}, { next: event => this.handleEvent(event) }),
    );
  }

  private handleEvent(event: SystemEvent): void {
    if (event.__typename === 'OpenUrl') openInNewWindow(event.url);
    else if (event.__typename === 'ClientDisconnected') this.endSession(event.disconnectReason);
    else if (event.__typename === 'ChannelConnectionDisconnected') {
      channelErrorEvent.track(`Error_${event.newReason}`);
      const kind = stateAfterLoss[event.newReason];
      if (kind && this.active.state.kind === 'active') this.active.setState({ kind });
    }
  }

  private endSession(reason: DisconnectReason): void {
    channelErrorEvent.track(`Error_${reason.__typename}`);
    if (reason.__typename === 'ClientDisconnectReasonUserDeleted') this.auth.logout({ disableConvenienceLogin: true });
    else if (reason.__typename === 'ClientDisconnectReasonNicknameChanged') {
      this.auth.logout({ disableConvenienceLogin: true, newNick: reason.newNick });
    } else this.auth.forceRefreshSession();
  }
}
