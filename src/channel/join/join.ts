import type { CallError, DomainError } from '#connection/client/call-errors.ts';
import type {
  ActiveChannelFragment,
  ChannelJoinErrorFragment,
} from '#connection/operations/fragments/channels.generated.ts';
import type { Result } from '#core/foundation/result.ts';

/** What the service may ask for before it lets a member in. */
export interface JoinPass {
  readonly password?: string;
  readonly confirmed?: boolean;
}

export type JoinFailure = CallError | DomainError<ChannelJoinErrorFragment>;
export type JoinResult = Result<{ readonly channel: ActiveChannelFragment | null }, JoinFailure>;

/** A join that can be sent again, with a password or a confirmation. */
export interface Join {
  readonly send: (pass?: JoinPass) => PromiseLike<JoinResult>;
  readonly channelId?: string;
  readonly channelName?: string;
  /** Shows the channel, also when the member is looking at something else. */
  readonly redirectOnSuccess?: boolean;
  /** Offers another channel when this one can't be entered. */
  readonly redirectOnFail?: boolean;
  readonly isConfirmed?: boolean;
  /** Leads back to the channel after a loss of the connection: the member finds everything as it was. */
  readonly isReturn?: boolean;
}
