/*
 * Binds the shell's service ids to their classes, with one function per feature, so that a caller
 * can register features separately. Each function takes from the container only the scopes it
 * binds in: `globalScope`, `loggedInScope` or, for the views, both. Nothing is returned or kept
 * here, so the bindings in the container are the only result.
 */
import type { Mv3Container } from '#core/container/mv3-container.ts';
import { KeyboardService } from '#core/keyboard/keyboard-service.ts';
import { NativeBackgroundStore } from '#core/native/native-background-store.ts';
import { ScreenService } from '#core/screen/screen-service.ts';
import { $KeyboardService, $NativeBackgroundStore, $ScreenService } from '#core/service-ids.ts';
import { AppLoadingService } from './app-loading/app-loading-service.ts';
import { LoadingScreenService } from './app-loading/loading-screen-service.ts';
import { LocationPersistor } from './location/location-persistor.ts';
import { LocationService } from './location/location-service.ts';
import { NativeWebViewService } from './native/native-web-view-service.ts';
import { OverlayService } from './overlays/overlay-service.ts';
import { ViewOverlayProvider } from './overlays/view-overlay-provider.tsx';
import {
  $AppLoadingService,
  $LoadingScreenService,
  $LocationPersistor,
  $LocationService,
  $LocationToViewsMapping,
  $NativeWebViewService,
  $OverlayService,
  $ViewOverlayProvider,
  $ViewService,
} from './service-ids.ts';
import { LocationToViewsMapping } from './views/location-to-views.ts';
import { ViewService } from './views/view-service.ts';

export function registerNativeBackgroundStore({ globalScope }: Mv3Container): void {
  globalScope.bind($NativeBackgroundStore).toSingleton(NativeBackgroundStore);
}

export function registerScreenService({ globalScope }: Mv3Container): void {
  globalScope.bind($ScreenService).toSingletonAutostart(ScreenService);
}

export function registerLoadingScreenServices({ globalScope }: Mv3Container): void {
  globalScope.bind($LoadingScreenService).toSingletonAutostart(LoadingScreenService);
}

export function registerKeyboardServices({ globalScope }: Mv3Container): void {
  globalScope.bind($KeyboardService).toSingletonAutostart(KeyboardService);
}

/**
 * The persistor is bound with autostart, the location service without it.
 */
export function registerLocationServices({ globalScope }: Mv3Container): void {
  globalScope.bind($LocationService).toSingleton(LocationService);
  globalScope.bind($LocationPersistor).toSingletonAutostart(LocationPersistor);
}

/**
 * The only function here that needs both scopes: the mapping is bound globally, but the view
 * service and the overlay provider belong to the logged-in scope.
 */
export function registerViewServices({ globalScope, loggedInScope }: Mv3Container): void {
  globalScope.bind($LocationToViewsMapping).toSingleton(LocationToViewsMapping);
  loggedInScope.bind($ViewService).toSingleton(ViewService);
  loggedInScope.bind($ViewOverlayProvider).toSingletonAutostart(ViewOverlayProvider);
}

export function registerOverlayServices({ globalScope }: Mv3Container): void {
  globalScope.bind($OverlayService).toSingleton(OverlayService);
}

/**
 * Uses the logged-in scope, whereas the loading screen is bound in the global one. The two are
 * therefore registered by separate functions in spite of their similar names.
 */
export function registerAppLoadingServices({ loggedInScope }: Mv3Container): void {
  loggedInScope.bind($AppLoadingService).toSingleton(AppLoadingService);
}

export function registerNativeWebViewServices({ globalScope }: Mv3Container): void {
  globalScope.bind($NativeWebViewService).toSingleton(NativeWebViewService);
}
