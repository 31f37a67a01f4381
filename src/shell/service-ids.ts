import type { ComponentType, ReactNode } from 'react';
import { defineServiceId } from '#core/container/service-id.ts';
import type { AppLoadingProvider } from '#core/modules/app-loading-provider.ts';
import type { ViewProvider } from '#core/modules/view-config.ts';
import type { ViewId } from '#core/modules/view-id.ts';
import type { AppLoadingService } from './app-loading/app-loading-service.ts';
import type { LoadingScreenService } from './app-loading/loading-screen-service.ts';
import type { KeyboardService } from './keyboard/keyboard-service.ts';
import type { LocationPersistor } from './location/location-persistor.ts';
import type { LocationService } from './location/location-service.ts';
import type { NativeBackgroundStore } from './native/native-background-store.ts';
import type { NativeWebViewService } from './native/native-web-view-service.ts';
import type { OverlayHandle } from './overlays/overlay-handle.tsx';
import type { OverlayService } from './overlays/overlay-service.ts';
import type { ViewOverlayProvider } from './overlays/view-overlay-provider.tsx';
import type { ScreenService } from './screen/screen-service.ts';
import type { LocationToViewsMapping } from './views/location-to-views.ts';
import type { ViewService } from './views/view-service.ts';

export const $ScreenService = defineServiceId<ScreenService>('$ScreenService');
export const $KeyboardService = defineServiceId<KeyboardService>('$KeyboardService');
export const $NativeBackgroundStore = defineServiceId<NativeBackgroundStore>('$NativeBackgroundStore');
export const $NativeWebViewService = defineServiceId<NativeWebViewService>('$NativeWebViewService');

export const $LocationService = defineServiceId<LocationService>('$LocationService');
export const $LocationPersistor = defineServiceId<LocationPersistor>('$LocationPersistor');

/** Every entry registers the views of one feature. */
export const $ViewProvider = defineServiceId<ViewProvider>('$ViewProvider');
export const $LocationToViewsMapping = defineServiceId<LocationToViewsMapping>('$LocationToViewsMapping');
export const $ViewService = defineServiceId<ViewService>('$ViewService');
export const $ViewOverlayProvider = defineServiceId<ViewOverlayProvider>('$ViewOverlayProvider');

export const $OverlayService = defineServiceId<OverlayService>('$OverlayService');
/** Bound inside each overlay that code has added, to that overlay. */
export const $ThisVisibleOverlay = defineServiceId<OverlayHandle>('$ThisVisibleOverlay');

/** Every entry is a step between the login and the first sight of the client. */
export const $AppLoadingProvider = defineServiceId<AppLoadingProvider>('$AppLoadingProvider');
export const $AppLoadingService = defineServiceId<AppLoadingService>('$AppLoadingService');
export const $LoadingScreenService = defineServiceId<LoadingScreenService>('$LoadingScreenService');

/** What views ask the navigation: whether the bottom bar already leads to them. */
interface BottomNavigation {
  viewInsideBottomNav(viewId: ViewId, includeFavorites?: boolean): boolean;
}
export const $NavBarRegistry = defineServiceId<BottomNavigation>('$NavBarRegistry');

/** What the member finds around the views. */
interface LoggedInArea {
  /** Lays the navigation bar out around its children. */
  readonly Nav: ComponentType<{ children: ReactNode }>;
}
export const $LoggedInAreaService = defineServiceId<LoggedInArea>('$LoggedInAreaService');
