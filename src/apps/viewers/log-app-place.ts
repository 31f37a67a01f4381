import type { FirebaseAnalyticsService } from '#core/analytics/firebase-analytics-service.ts';
import { getAppName } from '../bridge/app-name.ts';

/** Reports to analytics that an app was opened or closed. The name doesn't depend on the place where it runs. */
export function logAppPlace(analytics: FirebaseAnalyticsService, appId: string, change: 'Opened' | 'Closed'): void {
  analytics.logEvent('SystemApps_ModalView', `${getAppName(appId)}_${change}`);
}
