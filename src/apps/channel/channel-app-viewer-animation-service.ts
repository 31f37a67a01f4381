import { action, observableRef } from 'mobx';
import type { NavHidingService } from '#shell/navigation/nav-hiding-service.ts';
import { $NavHidingService } from '#shell/navigation/service-ids.ts';
import type { AppDrawerState } from './drawer-steps.ts';

/** Keeps the state of the channel's app drawer. A full drawer also hides the navigation. */
export class ChannelAppViewerAnimationService {
  static readonly inject = [$NavHidingService] as const;

  @observableRef accessor state: AppDrawerState = 'hidden';

  constructor(private readonly navHiding: NavHidingService) {}

  @action('Open or close the drawer') setState(state: AppDrawerState): void {
    this.state = state;
    this.navHiding.setHidden(state === 'full');
  }
}
