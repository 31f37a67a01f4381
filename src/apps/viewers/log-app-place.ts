import type { FirebaseAnalyticsService } from '#core/analytics/firebase-analytics-service.ts';

/** An app counts under one name, wherever it is shown: what follows a colon tells the place. */
export function logAppPlace(analytics: FirebaseAnalyticsService, appId: string, change: 'Opened' | 'Closed'): void {
  analytics.logEvent('SystemApps_ModalView', `${appId.split(':')[0]}_${change}`);
}
