/*
 * Describes what the channel view shows and converts it to and from its saved form. Methods that
 * change something return a new state.
 */
import type { PersistedViewState, ViewState } from '#core/modules/view-config.ts';

/** The visible channel and whether its nick list is open. Immutable. */
export class ChannelViewState implements ViewState {
  constructor(
    readonly channelId?: string,
    readonly isNickListOpen = false,
  ) {}

  static fromPersistedViewState({ pathItems, state }: PersistedViewState): ChannelViewState {
    // Without path items the channel is undefined, and a missing state counts as a closed list.
    return new ChannelViewState(pathItems[0], Boolean(state));
  }

  persist(): PersistedViewState {
    return { pathItems: this.channelId ? [this.channelId] : [], state: this.isNickListOpen };
  }

  toggleNickList(): ChannelViewState {
    return new ChannelViewState(this.channelId, !this.isNickListOpen);
  }

  closeNickList(): ChannelViewState {
    // Returns the same object if nothing changes.
    return this.isNickListOpen ? new ChannelViewState(this.channelId) : this;
  }

  setChannel(channelId: string): ChannelViewState {
    // With the list open in abc, choosing abc again keeps it open, while def starts with it
    // closed.
    return new ChannelViewState(channelId, this.isNickListOpen && channelId === this.channelId);
  }

  clearChannel(): ChannelViewState {
    return new ChannelViewState();
  }

  withOnlyRootViewOpened(): ChannelViewState {
    return this.closeNickList();
  }

  onOpenByMenu(): ChannelViewState {
    return this.closeNickList();
  }
}
