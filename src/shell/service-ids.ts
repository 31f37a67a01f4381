import { defineServiceId } from '#core/container/service-id.ts';
import type { AppLoadingProvider } from '#core/modules/app-loading-provider.ts';
import type { ViewProvider } from '#core/modules/view-config.ts';
import type { AppLoadingService } from './app-loading/app-loading-service.ts';
import type { LoadingScreenService } from './app-loading/loading-screen-service.ts';
import type { AutocompleteProviderService } from './autocomplete/autocomplete-provider-service.ts';
import type { CommandService } from './commands/command-service.ts';
import type { CommandWithoutChannelService } from './commands/command-without-channel-service.ts';
import type { CoreCommands } from './commands/core-commands.ts';
import type { DeepLinkingService } from './deep-links/deep-linking-service.ts';
import type { DeepLinkingStorage } from './deep-links/deep-linking-storage.ts';
import type { FeatureFlagsService } from './feature-flags/feature-flags-service.ts';
import type { LocationPersistor } from './location/location-persistor.ts';
import type { LocationService } from './location/location-service.ts';
import type { NativeWebViewService } from './native/native-web-view-service.ts';
import type { LoggedInAreaService } from './navigation/logged-in-area-service.ts';
import type { NavBarRegistry } from './navigation/nav-bar-registry.ts';
import type { NotificationBarService } from './notifications/notification-bar-service.ts';
import type { NotificationsComponents } from './notifications/notifications-components.ts';
import type { PushNotificationsService } from './notifications/push-notifications-service.ts';
import type { PushTokenService } from './notifications/push-token-service.ts';
import type { OverlayHandle } from './overlays/overlay-handle.tsx';
import type { OverlayService } from './overlays/overlay-service.ts';
import type { ViewOverlayProvider } from './overlays/view-overlay-provider.tsx';
import type { SoundService } from './sounds/sound-service.ts';
import type { LocationToViewsMapping } from './views/location-to-views.ts';
import type { ViewService } from './views/view-service.ts';

export const $NativeWebViewService = defineServiceId<NativeWebViewService>('$NativeWebViewService');

export const $LocationService = defineServiceId<LocationService>('$LocationService');
export const $LocationPersistor = defineServiceId<LocationPersistor>('$LocationPersistor');

/** Each provider registers the views of one feature. */
export const $ViewProvider = defineServiceId<ViewProvider>('$ViewProvider');
export const $LocationToViewsMapping = defineServiceId<LocationToViewsMapping>('$LocationToViewsMapping');
export const $ViewService = defineServiceId<ViewService>('$ViewService');
export const $ViewOverlayProvider = defineServiceId<ViewOverlayProvider>('$ViewOverlayProvider');

export const $OverlayService = defineServiceId<OverlayService>('$OverlayService');
/** Bound inside each overlay opened by code, to the overlay itself. */
export const $ThisVisibleOverlay = defineServiceId<OverlayHandle>('$ThisVisibleOverlay');

/** Each provider adds a step that has to finish before the client is shown after the login. */
export const $AppLoadingProvider = defineServiceId<AppLoadingProvider>('$AppLoadingProvider');
export const $AppLoadingService = defineServiceId<AppLoadingService>('$AppLoadingService');
export const $LoadingScreenService = defineServiceId<LoadingScreenService>('$LoadingScreenService');

export const $NavBarRegistry = defineServiceId<NavBarRegistry>('$NavBarRegistry');
/** Provides the components around the views. */
export const $LoggedInAreaService = defineServiceId<LoggedInAreaService>('$LoggedInAreaService');

export const $CommandService = defineServiceId<CommandService>('$CommandService');
/** Runs commands outside of a channel. */
export const $CommandWithoutChannelService = defineServiceId<CommandWithoutChannelService>(
  '$CommandWithoutChannelService',
);
export const $CoreCommands = defineServiceId<CoreCommands>('$CoreCommands');

export const $FeatureFlagsService = defineServiceId<FeatureFlagsService>('$FeatureFlagsService');

export const $NotificationBarService = defineServiceId<NotificationBarService>('$NotificationBarService');
export const $NotificationsComponents = defineServiceId<NotificationsComponents>('$NotificationsComponents');
export const $PushNotificationsService = defineServiceId<PushNotificationsService>('$PushNotificationsService');
export const $PushTokenService = defineServiceId<PushTokenService>('$PushTokenService');

export const $DeepLinkingService = defineServiceId<DeepLinkingService>('$DeepLinkingService');
/** Stores a link until the login. */
export const $DeepLinkingStorage = defineServiceId<DeepLinkingStorage>('$DeepLinkingStorage');

/** Provides the suggestions for inputs. */
export const $AutocompleteProviderService =
  defineServiceId<AutocompleteProviderService>('$AutocompleteProviderService');

export const $SoundService = defineServiceId<SoundService>('$SoundService');
