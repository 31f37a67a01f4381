import { RouteViewState } from '#shell/views/route-view-state.ts';

export class ContactsViewState extends RouteViewState {
  /** Without a tab, the first one is shown. */
  withContactsTab(initialTab?: string): this {
    return this.withStack([this.createRoute({ path: 'contacts', params: { initialTab } })]);
  }
}
