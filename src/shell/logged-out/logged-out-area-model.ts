import { observable } from 'mobx';
import { type AuthFailure, isTemporary } from '#connection/auth/auth-failure.ts';
import type { AuthService } from '#connection/auth/auth-service.ts';
import type { FirstLoginStorage } from '#connection/auth/first-login-storage.ts';
import type { LastLoginStorage } from '#connection/auth/last-login-storage.ts';
import type { AllowedServerAccessStore } from '#connection/endpoints/allowed-server-access-store.ts';
import type { CurrentEndpointStore } from '#connection/endpoints/current-endpoint-store.ts';
import {
  $AllowedServerAccessStore,
  $AuthService,
  $CurrentEndpointStore,
  $FirstLoginStorage,
  $LastLoginStorage,
} from '#connection/service-ids.ts';
import type { FirebaseAnalyticsService } from '#core/analytics/firebase-analytics-service.ts';
import { observeEffect, runNamedAction } from '#core/container/reactions.ts';
import type { Environment } from '#core/environment/environment.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { disposableInterval } from '#core/foundation/timers.ts';
import type { NativeBackgroundStore } from '#core/native/native-background-store.ts';
import type { NativeShell } from '#core/native/native-shell.ts';
import { $Environment, $FirebaseAnalyticsService, $NativeBackgroundStore, $NativeShell } from '#core/service-ids.ts';
import { deviceStorage } from '#shared/device-storage.ts';
import type { SnackbarService } from '#ui/feedback/snackbar-service.ts';
import { $SnackbarService } from '#ui/service-ids.ts';
import { prefetchTextFont } from '#ui/theme/prefetch-text-font.ts';
import type { LocationService } from '../location/location-service.ts';
import { disableNativeResizeForTallWindow, enableNativeResize } from '../native/native-resize.ts';
import { $LocationService } from '../service-ids.ts';
import { LandingFrame } from './landing-frame.ts';
import { LandingMessageHandler } from './landing-message-handler.ts';
import { landingLoginPagePath, landingPageFor, rememberLogin } from './landing-page.ts';

/** How often the URL of the landing page is checked, in ms. It may change without a new page being loaded. */
const ADDRESS_CHECK_INTERVAL = 250;

/** Shows the landing pages and exchanges data with them. */
export class LoggedOutAreaModel {
  static readonly inject = [
    $AuthService,
    $CurrentEndpointStore,
    $AllowedServerAccessStore,
    $LastLoginStorage,
    $FirstLoginStorage,
    $LocationService,
    $NativeBackgroundStore,
    $Environment,
    $NativeShell,
    $FirebaseAnalyticsService,
    $SnackbarService,
  ] as const;

  readonly dispose = Disposable.fn();

  @observable accessor isLoginPage = false;
  private lastAddress: string | undefined;

  constructor(
    private readonly auth: AuthService,
    private readonly endpoints: CurrentEndpointStore,
    private readonly access: AllowedServerAccessStore,
    private readonly lastLogin: LastLoginStorage,
    private readonly firstLogin: FirstLoginStorage,
    private readonly locations: LocationService,
    private readonly nativeBackground: NativeBackgroundStore,
    private readonly environment: Environment,
    private readonly shell: NativeShell,
    private readonly analytics: FirebaseAnalyticsService,
    private readonly snackbars: SnackbarService,
  ) {}

  /** The name of the current server. Undefined if the device can't choose between servers. */
  get serverName(): string | undefined {
    const hasChoice = this.access.speciallyAllowedServers.length > 0;
    return hasChoice && this.isLoginPage ? this.endpoints.currentEndpoint.name : undefined;
  }

  componentDidMount(): void {
    const { state } = this.auth;
    if (state.kind === 'loggedOut' && state.error) this.explainFailure(state.error);
    const page = landingPageFor(this.lastLogin);
    const frame = this.dispose.track(new LandingFrame(page));
    this.locations.forget();
    this.prepareDevice(page);
    this.storeForLandingPages();
    this.followAddress(frame);
    this.followHistory(frame);

    const messages = new LandingMessageHandler(
      this.auth,
      this.lastLogin,
      this.firstLogin,
      this.endpoints,
      this.analytics,
      this.shell,
    );
    frame.onMessage(message => messages.handle(message));
  }

  /**
   * Shows an error message after a failed login, because the landing pages have been reloaded and know nothing about
   * it.
   */
  private explainFailure(failure: AuthFailure): void {
    if (isTemporary(failure)) this.lastLogin.offerAttemptAgain();
    // The service would reject the same token again, so the member has to enter the password.
    else this.lastLogin.setLastUsedDeviceToken(undefined);
    this.snackbars.showErrorSnackbarWithDefaults({});
  }

  private prepareDevice(page: string): void {
    const { keyboard, screenOrientation } = this.shell;
    enableNativeResize(this.shell);
    disableNativeResizeForTallWindow(this.shell);
    screenOrientation.lockToPortrait().catch(() => {});
    keyboard.setAccessoryBarVisible(false);
    if (this.lastLogin.getLastedUsedNick()) rememberLogin();
    else if (page === landingLoginPagePath) keyboard.show();
    this.nativeBackground.setTopBackground('#72717f', 'dark');
  }

  /** Stores the platform, the device id and the current server where the landing pages read them. */
  private storeForLandingPages(): void {
    deviceStorage.setItem('platform', this.shell.platform === 'ios' ? 'iphone' : this.shell.platform);
    this.shell.device.getId().then(id => deviceStorage.setItem('uid', id));
    this.dispose.track(
      observeEffect({ name: 'Tell landing pages the endpoint' }, () => {
        const { id } = this.endpoints.currentEndpoint;
        deviceStorage.setItem('currentEndpoint', id);
        deviceStorage.setItem('currentEnvironment', id === 'Dev' || id === 'Local' ? 'development' : 'production');
      }),
    );
  }

  private followAddress(frame: LandingFrame): void {
    const check = () => this.handleAddress(frame.address);
    frame.onLoad(() => {
      check();
      this.shell.splashScreen.hide();
    });
    this.dispose.track(disposableInterval(ADDRESS_CHECK_INTERVAL, check));
  }

  private handleAddress(address: string | undefined): void {
    if (address === undefined || address === this.lastAddress) return;
    this.lastAddress = address;
    runNamedAction('Landing page changed', () => {
      this.isLoginPage = address.includes('login');
    });
    if (this.isLoginPage) {
      disableNativeResizeForTallWindow(this.shell);
      prefetchTextFont();
    } else enableNativeResize(this.shell);
  }

  /** Passes "back" and "forward" on to the landing pages, whose forms add their own entries to the history. */
  private followHistory(frame: LandingFrame): void {
    const handlePopState = (event: PopStateEvent) => {
      if (typeof event.state?.stepId !== 'string') return;
      event.stopImmediatePropagation();
      frame.send({ type: 'popstate', state: event.state });
    };
    window.addEventListener('popstate', handlePopState, { capture: true });
    this.dispose.track([
      Disposable.create(() => window.removeEventListener('popstate', handlePopState, { capture: true })),
      this.environment.nativeInterface.prependBackHandler(() => {
        window.history.back();
        return true;
      }),
    ]);
  }
}
