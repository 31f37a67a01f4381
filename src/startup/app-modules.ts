import { appsModule } from '#apps/module.tsx';
import { systemAppModule } from '#apps/system-apps/module.tsx';
import { channelListModule } from '#channel/list/module.tsx';
import { channelModule } from '#channel/module.tsx';
import { ipDetectionModule, userDataModule } from '#connection/module.tsx';
import type { ModuleDefinition } from '#core/modules/module-definition.ts';
import { adsModule } from '#engagement/ads/module.tsx';
import { happyMomentModule } from '#engagement/happy-moments/module.tsx';
import { murvelDisplayModule } from '#engagement/murvel-display/module.tsx';
import { onboardingModule } from '#engagement/onboarding/module.tsx';
import { picoraModule } from '#engagement/picora/module.tsx';
import { paymentModule } from '#engagement/premium/module.tsx';
import { promotionModule } from '#engagement/promotion/module.tsx';
import { messengerModule } from '#messenger/module.tsx';
import { contactsModule } from '#profile/contacts/module.tsx';
import { profileModule } from '#profile/module.tsx';
import { profileVisitorsModule } from '#profile/visitors/module.tsx';
import { settingsModule } from '#settings/module.tsx';
import { autocompleteModule } from '#shell/autocomplete/module.tsx';
import { deepLinkingModule } from '#shell/deep-links/module.tsx';
import { featureFlagModule } from '#shell/feature-flags/module.tsx';
import { loggedInAreaModule } from '#shell/module.tsx';
import { notificationsModule } from '#shell/notifications/module.tsx';
import { soundModule } from '#shell/sounds/module.tsx';

/** The features, in the order in which their views, entries and services are registered. */
export const appModules: readonly ModuleDefinition[] = [
  loggedInAreaModule,
  channelModule,
  messengerModule,
  settingsModule,
  userDataModule,
  notificationsModule,
  paymentModule,
  onboardingModule,
  picoraModule,
  profileModule,
  channelListModule,
  contactsModule,
  profileVisitorsModule,
  happyMomentModule,
  appsModule,
  featureFlagModule,
  systemAppModule,
  murvelDisplayModule,
  promotionModule,
  ipDetectionModule,
  soundModule,
  deepLinkingModule,
  autocompleteModule,
  adsModule,
];
