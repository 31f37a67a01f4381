import { observableRef } from 'mobx';

/** What others may know of the channel that the member is in. */
export interface ActiveChannel {
  readonly id: string;
  readonly name: string;
  readonly participants: { has(userId: string): boolean };
}

export type ActiveChannelState =
  | { readonly kind: 'active'; readonly channel: ActiveChannel }
  | { readonly kind: 'noChannel' | 'disconnected-by-other-session' | 'disconnected-by-server' };

/** Knows the channel that the member is in. */
export class ActiveChannelService {
  @observableRef accessor state: ActiveChannelState = { kind: 'noChannel' };

  get activeChannel(): ActiveChannel | undefined {
    return this.state.kind === 'active' ? this.state.channel : undefined;
  }
}
