import { RouteViewState } from '#shell/views/route-view-state.ts';

/** The path of the channel settings when opened from a channel. Closing them returns to the channel. */
export const openedByChannelPath = 'ChannelSettingsOpenedByChannel';

export class SettingsViewState extends RouteViewState {
  /** Opening the settings by the navigation drops the way back to the channel. */
  onOpenByNav(): SettingsViewState {
    return this.topOfStack()?.path === openedByChannelPath ? this.root().withPath('ChannelSettings') : this;
  }
}
