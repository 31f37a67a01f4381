/*
 * Fills the service container for the gallery as a side effect of being imported. Real classes are
 * bound where they work without a server, and small constants replace the rest. The order matters:
 * the container is created first, then both scopes are filled, and only then are the login state
 * and the feature flag set. The exported phone is the one whose shell the components receive, so a
 * page that operates it affects them.
 */
import { $AuthenticatedClientService } from '#connection/service-ids.ts';
import { Mv3Firebase } from '#core/analytics/mv3-firebase.ts';
import { dangerouslyInitMv3Container } from '#core/container/app-container.ts';
import { FeatureService } from '#core/feature-flags/feature-service.ts';
import { smileyTradeFlag } from '#core/feature-flags/flags.ts';
import { EventEmitter } from '#core/foundation/event-emitter.ts';
import { I18n } from '#core/i18n/i18n.ts';
import { enUS, LocaleId } from '#core/i18n/locale-id.ts';
import { MessageFormatProvider } from '#core/i18n/message-format-provider.ts';
import { KeyboardService } from '#core/keyboard/keyboard-service.ts';
import { createAppContainer } from '#core/modules/module-service.ts';
import { SimulatedPhone } from '#core/native/simulated-phone.ts';
import { ScreenService } from '#core/screen/screen-service.ts';
import {
  $Environment,
  $FeatureService,
  $I18n,
  $KeyboardService,
  $LocalStorage,
  $MessageFormatProvider,
  $Mv3Firebase,
  $NativeBackgroundStore,
  $NativeShell,
  $ScreenService,
} from '#core/service-ids.ts';
import { LocalStorage } from '#core/storage/local-storage.ts';
import { $ViewService } from '#shell/service-ids.ts';
import { SnackbarService } from '#ui/feedback/snackbar-service.ts';
import { smileyboxModule } from '#ui/input/smiley-box/module.tsx';
import { $SnackbarService } from '#ui/service-ids.ts';
import { sampleClient } from './sample-smileys.ts';

/** The gallery's pages open and close this phone's keyboard. */
export const phone = new SimulatedPhone('web');

/** The services that the components need, with a logged-in member and without a connection. */
export const galleryServices = createAppContainer([smileyboxModule]);
dangerouslyInitMv3Container(galleryServices);

/**
 * One instance serves both I18n and the binding below, so both use the same formats.
 */
const formats = new MessageFormatProvider();
/**
 * Falls back to US English if the browser's language yields no locale.
 */
const i18n = new I18n(LocaleId.fromLocaleCode(navigator.language) ?? enUS, enUS, formats);

const { globalScope, loggedInScope } = galleryServices;
// `toConstant` takes a finished object, `toSingleton` a class.
globalScope.bind($NativeShell).toConstant(phone.shell);
// The cast lets a partial object pass the type check. The compiler therefore won't report a member
// that a component needs and that is absent here; it would read as undefined.
globalScope.bind($Environment).toConstant({ isOspraSidebarOverview: false } as never);
globalScope.bind($LocalStorage).toSingleton(LocalStorage);
globalScope.bind($Mv3Firebase).toSingleton(Mv3Firebase);
globalScope.bind($FeatureService).toSingleton(FeatureService);
globalScope.bind($MessageFormatProvider).toConstant(formats);
globalScope.bind($I18n).toConstant(i18n);
globalScope.bind($KeyboardService).toSingleton(KeyboardService);
globalScope.bind($ScreenService).toSingleton(ScreenService);
// Constructed here because it needs the `i18n` made above.
globalScope.bind($SnackbarService).toConstant(new SnackbarService(i18n));
globalScope.bind($NativeBackgroundStore).toConstant({ setTopBackground: () => undefined } as never);
// Both clients come from `sampleClient`, so they share one cache, and a result fetched through one
// is there for the other.
loggedInScope.bind($AuthenticatedClientService).toConstant({
  currentMv3Client: sampleClient,
  currentClient: sampleClient.client,
  onReconnected: new EventEmitter(),
} as never);
// Requests to open a view are accepted and ignored.
loggedInScope.bind($ViewService).toConstant({ openViewAsOverlay: () => undefined } as never);
// Follows the bindings of the logged-in scope, so they are in place when the state changes.
galleryServices.setLoggedInState(true);
// Needs the binding of $FeatureService above, so it can't move up before it.
galleryServices.getService($FeatureService).setFeatureFlagEnabled(smileyTradeFlag, true);
