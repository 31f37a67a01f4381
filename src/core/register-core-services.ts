/*
 * Binds the core services to their ids in the global scope of the container. Each function covers
 * one area and only adds bindings, so a caller picks the areas that it needs. Bindings with a
 * factory name the ids that they depend on, and the factory receives those services under the same
 * names. That links the shell to the environment, and the environment to the texts.
 */
import { FirebaseAnalyticsService } from './analytics/firebase-analytics-service.ts';
import { Mv3Firebase } from './analytics/mv3-firebase.ts';
import type { Mv3Container } from './container/mv3-container.ts';
import { AppHistory } from './environment/app-history.ts';
import { Environment } from './environment/environment.ts';
import { NativeInterface } from './environment/native-interface.ts';
import { FeatureService } from './feature-flags/feature-service.ts';
import './i18n/core-texts.ts'; // some features still use these texts by their ids
import { I18n } from './i18n/i18n.ts';
import { enUS } from './i18n/locale-id.ts';
import { MessageFormatProvider } from './i18n/message-format-provider.ts';
import { getNativeShell } from './native/current-shell.ts';
import {
  $Environment,
  $FeatureService,
  $FirebaseAnalyticsService,
  $I18n,
  $LocalStorage,
  $MessageFormatProvider,
  $Mv3Firebase,
  $NativeShell,
} from './service-ids.ts';
import { LocalStorage } from './storage/local-storage.ts';

export function registerEnvironment({ globalScope }: Mv3Container): void {
  globalScope.bind($NativeShell).toDynamicSingleton({}, getNativeShell);
  globalScope.bind($Environment).toDynamicSingleton({ shell: $NativeShell }, ({ shell }) => {
    // The host object exists on `window` only in the desktop edition. It is read inside the
    // factory, so it must be in place before the environment is first created.
    const { messengerSystemAppInterface: desktopHost } = window;
    // In a phone app and in the desktop edition no URL is visible, so the browser's history isn't used.
    const history = new AppHistory(shell.platform === 'web' && !desktopHost ? window : undefined);
    return new Environment(new NativeInterface(shell, history), desktopHost);
  });
}

export function registerMessages({ globalScope }: Mv3Container): void {
  globalScope.bind($MessageFormatProvider).toDynamicSingleton({}, () => new MessageFormatProvider());
  // The locale comes from the environment, so `registerEnvironment` has to be called on the same
  // container as well. American English is passed as the second locale.
  globalScope
    .bind($I18n)
    .toDynamicSingleton(
      { environment: $Environment, formats: $MessageFormatProvider },
      ({ environment, formats }) => new I18n(environment.defaultLocale, enUS, formats),
    );
}

export function registerAnalytics({ globalScope }: Mv3Container): void {
  // The only binding here that is registered with autostart.
  globalScope.bind($Mv3Firebase).toSingletonAutostart(Mv3Firebase);
  globalScope.bind($FirebaseAnalyticsService).toSingleton(FirebaseAnalyticsService);
}

export function registerStorage({ globalScope }: Mv3Container): void {
  globalScope.bind($LocalStorage).toSingleton(LocalStorage);
}

export function registerFeatureServices({ globalScope }: Mv3Container): void {
  globalScope.bind($FeatureService).toSingleton(FeatureService);
}
