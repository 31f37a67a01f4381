import { RouteViewState } from '#shell/views/route-view-state.ts';

export class ChannelListViewState extends RouteViewState {
  asOverview(): this {
    return this.root();
  }
}
