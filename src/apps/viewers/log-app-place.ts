import type { FirebaseAnalyticsService } from '#core/analytics/firebase-analytics-service.ts';
import { getAppName } from '../bridge/app-name.ts';

/** An app counts under one name, wherever it is shown. */
export function logAppPlace(analytics: FirebaseAnalyticsService, appId: string, change: 'Opened' | 'Closed'): void {
  analytics.logEvent('SystemApps_ModalView', `${getAppName(appId)}_${change}`);
}
