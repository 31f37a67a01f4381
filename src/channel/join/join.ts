import type { CallError, DomainError } from '#connection/client/call-errors.ts';
import type {
  ActiveChannelFragment,
  ChannelJoinErrorFragment,
} from '#connection/operations/fragments/channels.generated.ts';
import type { Result } from '#core/foundation/result.ts';

/** The data that the service may require before a member can join. */
export interface JoinPass {
  readonly password?: string;
  readonly confirmed?: boolean;
}

export type JoinFailure = CallError | DomainError<ChannelJoinErrorFragment>;
export type JoinResult = Result<{ readonly channel: ActiveChannelFragment | null }, JoinFailure>;

/** A join that can be repeated with a password or a confirmation. */
export interface Join {
  readonly send: (pass?: JoinPass) => PromiseLike<JoinResult>;
  readonly channelId?: string;
  readonly channelName?: string;
  /** Opens the channel after joining, even if another view is visible. */
  readonly redirectOnSuccess?: boolean;
  /** Opens the channel list if the join fails. */
  readonly redirectOnFail?: boolean;
  readonly isConfirmed?: boolean;
  /** Set if the join follows the loss of a connection. The channel then stays as it was. */
  readonly isReturn?: boolean;
}
