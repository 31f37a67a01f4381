import type { FirebaseAnalyticsService } from '#core/analytics/firebase-analytics-service.ts';
import { $FirebaseAnalyticsService } from '#core/service-ids.ts';
import type { AuthenticatedClientService } from './client/authenticated-client-service.ts';
import { currentServerTime } from './operations/session.ts';
import { $AuthenticatedClientService } from './service-ids.ts';

const MINUTE_MS = 60_000;
const TOLERATED_MS = 5 * MINUTE_MS;

/** Reports devices with a wrong clock to analytics, because it causes many complaints about wrong times. */
export class CheckSystemTimeService {
  static readonly inject = [$AuthenticatedClientService, $FirebaseAnalyticsService] as const;

  constructor(connection: AuthenticatedClientService, analytics: FirebaseAnalyticsService) {
    const { currentMv3Client } = connection;
    const answer = currentMv3Client.queryWithResultPromise(currentServerTime, {}, undefined, { waitsForStart: true });
    answer.onOk(serverTime => {
      const difference = Number(serverTime) - Date.now();
      if (Math.abs(difference) > TOLERATED_MS) analytics.logEvent('Error_General', describeDifference(difference));
    });
  }
}

function describeDifference(difference: number): string {
  const hoursFromUtc = -new Date().getTimezoneOffset() / 60;
  const zone = `GMT${hoursFromUtc < 0 ? '' : '+'}${hoursFromUtc}`;
  return `UserSystemTimeOutOfSync_${Math.round(difference / MINUTE_MS)}min_${zone}`;
}
