/*
 * Decides whether ads are shown and loads the code for them only when they are needed. In the app
 * product, the server's answer sets the ad-free state. Once that state is known to be false, the
 * ads module is loaded, and its components become available after its setup has succeeded. Views
 * read the components and the visibility getters, which react to both steps. The state is also
 * reported to analytics as a user property.
 */
import { action, computed, observable, observableRef } from 'mobx';
import type { ComponentType } from 'react';
import type { AuthService } from '#connection/auth/auth-service.ts';
import type { AuthenticatedClientService } from '#connection/client/authenticated-client-service.ts';
import { followAnswer } from '#connection/client/follow-answer.ts';
import { adFreeAcquired, userIsAdFree } from '#connection/operations/session.ts';
import { $AuthenticatedClientService, $AuthService } from '#connection/service-ids.ts';
import type { Mv3Firebase } from '#core/analytics/mv3-firebase.ts';
import { observeCondition, runNamedAction, watchTruthyOnce } from '#core/container/reactions.ts';
import { BuildInfo } from '#core/environment/build-info.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { $ModuleService, type ModuleService } from '#core/modules/module-service.ts';
import type { NativeShell } from '#core/native/native-shell.ts';
import { $Mv3Firebase, $NativeShell } from '#core/service-ids.ts';
import { fullscreenPlacements } from './fullscreen-placements.ts';
import type { InternalAdsService } from './internal/internal-ads-service.ts';
import { internalAdsModule } from './internal/module.ts';
import type { NativeBannerId } from './native-banner-sizes.ts';
import { $InternalAdsService } from './service-ids.ts';

export interface AdzoneProps {
  /** Identifies the ad slot. */
  readonly place: string;
}

export interface NativeAdzoneProps {
  readonly bannerId: NativeBannerId;
  /** False while a layer is open, because the phone draws the banner above the whole page. */
  readonly adVisible: boolean;
  /** The window edge that the banner is attached to. */
  readonly location?: 'top' | 'bottom';
}

/**
 * Only the two components are exposed, so the rest of the internal service stays out of reach for
 * views.
 */
type AdComponents = Pick<InternalAdsService, 'Adzone' | 'NativeAdzone'>;

/** Knows whether the member sees ads, and provides the components that show them. Only the phone apps have ads. */
export class AdsService {
  static readonly inject = [
    $ModuleService,
    $AuthenticatedClientService,
    $AuthService,
    $Mv3Firebase,
    $NativeShell,
  ] as const;

  readonly dispose = Disposable.fn();

  /** Undefined until the service has answered. */
  @observable accessor isAdFree: boolean | undefined;
  /**
   * Set once the ads module is set up. It remains set if the member becomes ad-free later, when
   * `shouldShowAds` hides the ads.
   */
  @observableRef private accessor components: AdComponents | undefined;

  /** The desktop edition has no ads. */
  private readonly adsEnabled = BuildInfo.product === 'app';
  /**
   * Reads the field above, so it has to be initialized after it.
   */
  readonly areWebAdsVisible = !this.adsEnabled;

  constructor(
    private readonly modules: ModuleService,
    connection: AuthenticatedClientService,
    auth: AuthService,
    private readonly firebase: Mv3Firebase,
    private readonly shell: NativeShell,
  ) {
    // Clears the user property when the service is disposed, so that it isn't kept for whoever
    // uses the client next.
    this.dispose.track(() => this.reportAdFree(null));
    // In other products nothing sets `isAdFree`. It stays undefined, and the watcher below never
    // loads the module.
    if (this.adsEnabled) this.followAdFreeState(connection);
    else this.reportAdFree('Yes');
    this.dispose.track([
      auth.onBeforeVoluntaryLogout.sub(() => this.showInterstitial()),
      Disposable.create(
        watchTruthyOnce(
          { name: 'initialize ads if not adFree', fireImmediately: true },
          () => this.isAdFree === false,
          () => this.loadAdsModule(),
        ),
      ),
    ]);
  }

  get Adzone(): ComponentType<AdzoneProps> | undefined {
    return this.components?.Adzone;
  }

  get NativeAdzone(): ComponentType<NativeAdzoneProps> | undefined {
    return this.components?.NativeAdzone;
  }

  /**
   * Compares with false on purpose: while the state is undefined, an ad-free member must not see
   * ads for a moment.
   */
  @computed get shouldShowAds(): boolean {
    return this.adsEnabled && this.Adzone !== undefined && this.isAdFree === false;
  }

  get areNativeAdsVisible(): boolean {
    return this.NativeAdzone !== undefined && this.shouldShowAds;
  }

  /** Shows a full-screen ad if the member sees ads. */
  showInterstitial(): void {
    const { platform, ads } = this.shell;
    // The platform check also narrows the type, since there are placements for the phone platforms
    // only.
    if (this.shouldShowAds && platform !== 'web') ads.showPlacement(fullscreenPlacements[platform]);
  }

  /**
   * Keeps the state current during the session. If a member acquires the ad-free status, the event
   * updates the answer, which leads to `setAdFree(true)` and hides the ads.
   */
  private followAdFreeState(connection: AuthenticatedClientService): void {
    const answer = followAnswer(connection, userIsAdFree, {}, { firstQuery: 'urgent' });
    this.dispose.track([
      answer,
      connection.currentMv3Client.subscribeToPrimaryData(adFreeAcquired, {}), // its events update the answer above
    ]);
    this.dispose.track(
      observeCondition(
        { name: 'set adFree' },
        () => answer.value,
        ({ isAdFree }) => this.setAdFree(isAdFree),
      ),
    );
  }

  /**
   * The only place that changes the state, so the analytics property always changes along with it.
   */
  @action private setAdFree(isAdFree: boolean): void {
    this.isAdFree = isAdFree;
    this.reportAdFree(isAdFree ? 'Yes' : 'No');
  }

  private reportAdFree(AdFree: 'Yes' | 'No' | null): void {
    this.firebase.analytics.setUserProperties({ AdFree });
  }

  /** Does nothing on plain web pages, where no native ad kit could fill the slots. */
  private async loadAdsModule(): Promise<void> {
    if (this.shell.platform === 'web') return;
    this.modules.addKnownModule(internalAdsModule);
    // A failed load becomes undefined. The check below then ends the method, and the member simply
    // sees no ads.
    const ads = await this.modules.loadServiceAndModule($InternalAdsService).catch(() => undefined); // already reported
    // Waits for the setup too, so that no slot is rendered before the ads can fill it.
    if (!(await ads?.isSetUp)) return;
    // Code after an `await` no longer runs inside an action, so the change needs one of its own.
    runNamedAction('set Adzone component', () => {
      this.components = ads;
    });
  }
}
