import { RouteViewState } from '#shell/views/route-view-state.ts';

/** The channel's settings as opened from a channel: closing them leads back there. */
export const openedByChannelPath = 'ChannelSettingsOpenedByChannel';

export class SettingsViewState extends RouteViewState {
  /** Who comes by the navigation doesn't come from the channel. */
  onOpenByNav(): SettingsViewState {
    return this.topOfStack()?.path === openedByChannelPath ? this.root().withPath('ChannelSettings') : this;
  }
}
