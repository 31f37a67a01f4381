import { RouteViewState } from '#shell/views/route-view-state.ts';

export class ContactsViewState extends RouteViewState {
  withContactsTab(initialTab: string): this {
    return this.withStack([this.createRoute({ path: 'contacts', params: { initialTab } })]);
  }
}
