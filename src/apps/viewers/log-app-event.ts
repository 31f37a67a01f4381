import type { FirebaseAnalyticsService } from '#core/analytics/firebase-analytics-service.ts';
import { getAppName } from '../bridge/app-name.ts';

/** Reports to analytics that an app was opened or closed, regardless of where in the client it runs. */
export function logAppEvent(analytics: FirebaseAnalyticsService, appId: string, change: 'Opened' | 'Closed'): void {
  analytics.logEvent('SystemApps_ModalView', `${getAppName(appId)}_${change}`);
}
