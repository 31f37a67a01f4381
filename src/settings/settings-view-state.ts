import { RouteViewState } from '#shell/views/route-view-state.ts';

/** The path of the channel settings when opened from a channel. Closing them returns to the channel. */
export const openedByChannelPath = 'ChannelSettingsOpenedByChannel';

export class SettingsViewState extends RouteViewState {
  /** Called when the settings are opened by the navigation. Closing them then no longer returns to the channel. */
  onOpenByNav(): SettingsViewState {
    return this.topOfStack()?.path === openedByChannelPath ? this.root().withPath('ChannelSettings') : this;
  }
}
