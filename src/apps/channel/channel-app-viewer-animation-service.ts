import { action, observableRef } from 'mobx';

/** How much of the chat the drawer covers. */
export type ChannelAppViewerState = 'hidden' | 'minimized' | 'split' | 'full';

/** Knows how far the drawer over the chat is open. */
export class ChannelAppViewerAnimationService {
  @observableRef accessor state: ChannelAppViewerState = 'hidden';

  @action('Open or close the drawer') setState(state: ChannelAppViewerState): void {
    this.state = state;
  }
}
