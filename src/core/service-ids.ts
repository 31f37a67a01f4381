/*
 * Defines the ids under which core services are bound and requested. Each id carries the type of
 * its service, so that injected values are typed without a cast. The services are imported as
 * types only, which leaves no import at runtime. Service classes can therefore import their
 * dependencies' ids from here, as the screen service does, without creating an import cycle.
 */
import type { FirebaseAnalyticsService } from './analytics/firebase-analytics-service.ts';
import type { Mv3Firebase } from './analytics/mv3-firebase.ts';
import { defineServiceId } from './container/service-id.ts';
import type { Environment } from './environment/environment.ts';
import type { FeatureService } from './feature-flags/feature-service.ts';
import type { I18n } from './i18n/i18n.ts';
import type { MessageFormatProvider } from './i18n/message-format-provider.ts';
import type { KeyboardService } from './keyboard/keyboard-service.ts';
import type { NativeBackgroundStore } from './native/native-background-store.ts';
import type { NativeShell } from './native/native-shell.ts';
import type { ScreenService } from './screen/screen-service.ts';
import type { LocalStorage } from './storage/local-storage.ts';

/**
 * The text repeats the constant's name. Keep both the same when renaming, and keep each text
 * unique.
 */
export const $NativeShell = defineServiceId<NativeShell>('$NativeShell');
export const $Environment = defineServiceId<Environment>('$Environment');
export const $LocalStorage = defineServiceId<LocalStorage>('$LocalStorage');

export const $MessageFormatProvider = defineServiceId<MessageFormatProvider>('$MessageFormatProvider');
export const $I18n = defineServiceId<I18n>('$I18n');

export const $Mv3Firebase = defineServiceId<Mv3Firebase>('$Mv3Firebase');
export const $FirebaseAnalyticsService = defineServiceId<FirebaseAnalyticsService>('$FirebaseAnalyticsService');

export const $FeatureService = defineServiceId<FeatureService>('$FeatureService');

/**
 * This id and the two below aren't bound in register-core-services.ts.
 */
export const $KeyboardService = defineServiceId<KeyboardService>('$KeyboardService');
export const $ScreenService = defineServiceId<ScreenService>('$ScreenService');
export const $NativeBackgroundStore = defineServiceId<NativeBackgroundStore>('$NativeBackgroundStore');
