import { computedStruct, observableRef } from 'mobx';
import type { AuthService } from '#connection/auth/auth-service.ts';
import type { RefreshSessionErrorFragment } from '#connection/operations/fragments/users.generated.ts';
import { $AuthService } from '#connection/service-ids.ts';
import { lazy } from '#core/container/dependencies.ts';
import { observeEffect, runNamedAction } from '#core/container/reactions.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import type { AppLoadingService } from '#shell/app-loading/app-loading-service.ts';
import { $AppLoadingService } from '#shell/service-ids.ts';

type RootViewState =
  | { readonly kind: 'loggedOut' | 'loading' | 'loggedIn' }
  | { readonly kind: 'error'; readonly error: RefreshSessionErrorFragment };

/** Decides which of the four root views the page shows. */
export class AppWithProvidersModel {
  static readonly inject = [$AuthService, lazy($AppLoadingService)] as const;

  readonly dispose = Disposable.fn();
  @observableRef accessor appLoadingService: AppLoadingService | undefined;

  constructor(
    private readonly auth: AuthService,
    private readonly loadAppLoadingService: () => Promise<AppLoadingService>,
  ) {
    this.dispose.track(
      observeEffect({ name: 'hide landingpage footer if not logged out (only show on landingpage)' }, () =>
        setLandingChromeHidden(this.viewState.kind !== 'loggedOut'),
      ),
    );
    this.dispose.track(
      observeEffect({ name: 'Load services after login and throw reference away on logout' }, () => {
        const { kind } = this.auth.state;
        if (kind === 'loggedIn') this.setLoggedInServices();
        else if (kind === 'loggedOut') this.resetLoggedInServices();
      }),
    );
  }

  @computedStruct get viewState(): RootViewState {
    const state = this.auth.state;
    if (state.kind === 'loggedIn') return { kind: this.appLoadingService?.isReady ? 'loggedIn' : 'loading' };
    if (state.kind === 'initializing') return { kind: 'loading' };
    if (state.kind === 'loggingIn' && state.reason === 'obtainingSessionToken') return { kind: 'loading' };
    if (state.kind === 'loggedOut' && state.error?.kind === 'SessionConnectionError') {
      return { kind: 'error', error: state.error.data };
    }
    return { kind: 'loggedOut' };
  }

  private async setLoggedInServices(): Promise<void> {
    const service = await this.loadAppLoadingService();
    if (service.dispose.disposed) return;
    runNamedAction('Set loggedIn services', () => {
      this.appLoadingService = service;
      service.init().catch(error => console.error('The client could not get ready.', error));
    });
  }

  private resetLoggedInServices(): void {
    runNamedAction('Reset loggedIn services', () => {
      this.appLoadingService = undefined;
    });
  }
}

/** Returns the parts of the page that belong to the landing pages and are hidden by the client. */
const findChrome = () => [document.querySelector('footer'), document.getElementById('marketingSection')];

function setLandingChromeHidden(hidden = true): void {
  for (const element of findChrome()) if (element) element.style.display = hidden ? 'none' : '';
}
