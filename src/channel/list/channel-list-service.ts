import { action, computed, observable } from 'mobx';
import type { AuthenticatedClientService } from '#connection/client/authenticated-client-service.ts';
import { $AuthenticatedClientService } from '#connection/service-ids.ts';
import { watchTruthyOnce } from '#core/container/reactions.ts';
import type { ServiceOf } from '#core/container/service-id.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { EventEmitter } from '#core/foundation/event-emitter.ts';
import { createLateComponent } from '#core/modules/late-component.tsx';
import { $ClientSettingsService } from '#settings/service-ids.ts';
import { preloadLater } from '#shell/app-loading/preload-later.ts';
import { $ViewService } from '#shell/service-ids.ts';
import type { ViewService } from '#shell/views/view-service.ts';
import { ScreenPlaceholder } from '#ui/feedback/screen-placeholder.tsx';
import { channelListViewId } from '../service-ids.ts';
import type { ChannelListPath } from './channel-list-router.ts';
import type { ChannelListViewState } from './channel-list-view-state.ts';
import type { DashboardChannelListElementProps } from './dashboard-channel-list-element.tsx';

/** Provides the channel list to other features, and knows which part of it is visible. */
export class ChannelListService {
  static readonly inject = [$ClientSettingsService, $ViewService, $AuthenticatedClientService] as const;

  readonly dispose = Disposable.fn();

  readonly MainView = createLateComponent(
    async () => (await import('./channel-list-view.tsx')).ChannelListView,
    ScreenPlaceholder,
  );
  readonly DashboardChannelListElement = createLateComponent<DashboardChannelListElementProps>(
    async () => (await import('./dashboard-channel-list-element.tsx')).DashboardChannelListElement,
  );

  /** The tab that was last open. */
  @observable accessor activeTab = 0;

  private readonly categoriesEmitter = new EventEmitter();
  /** Emitted when the member has changed the settings of the categories and closed them. */
  readonly onCategoriesChanged = this.categoriesEmitter.asEvent();
  private readonly joinEmitter = new EventEmitter();
  /** Emitted after a join, because it changes the recently visited channels. */
  readonly onJoined = this.joinEmitter.asEvent();

  private pendingChange = Disposable.empty;

  constructor(
    settings: ServiceOf<typeof $ClientSettingsService>,
    private readonly views: ViewService,
    connection: AuthenticatedClientService,
  ) {
    preloadLater(connection, this.MainView);
    this.dispose.track([
      Disposable.create(settings.addChannelListCategoriesMutationListener(() => this.handleChangedCategories())),
      { dispose: () => this.pendingChange.dispose() },
    ]);
  }

  /** The path of the top screen. Undefined while the list isn't open. */
  @computed get topPath(): ChannelListPath | undefined {
    const { views } = this;
    const view = views.findView(channelListViewId)?.visibleView ?? views.findViewInOverlay(channelListViewId);
    if (!view) return undefined;
    return ((view.state as ChannelListViewState).topOfStack()?.path as ChannelListPath | undefined) ?? 'overview';
  }

  /** Observable. Whether the tab is selected and the overview is the visible screen. */
  isTabVisible(tab: number): boolean {
    return this.activeTab === tab && this.topPath === 'overview';
  }

  @action('Change the tab of the channel list') setActiveTab(tab: number): void {
    this.activeTab = tab;
  }

  reportJoin(): void {
    this.joinEmitter.emit();
  }

  private handleChangedCategories(): void {
    this.pendingChange.dispose();
    this.pendingChange = Disposable.create(
      watchTruthyOnce(
        { name: 'Wait until the categories are chosen', fireImmediately: true },
        () => this.topPath !== 'channel-list-settings',
        () => this.categoriesEmitter.emit(),
      ),
    );
  }
}
