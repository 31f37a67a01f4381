import {
  disableFriendNotification,
  disableSensitiveContentWarning,
  disableWatchlistNotification,
  enableFriendNotification,
  enableSensitiveContentWarning,
  enableWatchlistNotification,
  updateFriendNotificationEnabledStatus,
  updateWatchlistNotificationEnabledStatus,
} from '#connection/operations/settings.ts';
import type { NotificationEnabledInput } from '#connection/schema.generated.ts';
import { $AuthenticatedClientService } from '#connection/service-ids.ts';
import { useLogEvent } from '#core/analytics/use-log-event.ts';
import { useService } from '#core/container/container-context.ts';
import type { Result } from '#core/foundation/result.ts';

/** Each answers whether the service has taken the change. */
export function useNotificationSettingsMutations() {
  const { currentMv3Client: client } = useService($AuthenticatedClientService);
  const logEvent = useLogEvent();
  return {
    updateFriendStatus: (status: NotificationEnabledInput) =>
      isAccepted(client.mutate(updateFriendNotificationEnabledStatus, { status })),
    updateWatchlistStatus: (status: NotificationEnabledInput) =>
      isAccepted(client.mutate(updateWatchlistNotificationEnabledStatus, { status })),
    setFriendStatusEnabled: (isOn: boolean) =>
      isAccepted(isOn ? client.mutate(enableFriendNotification) : client.mutate(disableFriendNotification)),
    setWatchlistStatusEnabled: (isOn: boolean) =>
      isAccepted(isOn ? client.mutate(enableWatchlistNotification) : client.mutate(disableWatchlistNotification)),
    setSensitiveContentWarningEnabled(isOn: boolean) {
      logEvent('Settings_Messenger', `AiImageFilter_${isOn ? 'Activated' : 'Deactivated'}`);
      return isAccepted(
        isOn ? client.mutate(enableSensitiveContentWarning) : client.mutate(disableSensitiveContentWarning),
      );
    },
  };
}

type Outcome = Result<{ readonly primaryData: { readonly __typename: string } }, unknown>;

async function isAccepted(call: Promise<Outcome>): Promise<boolean> {
  const result = await call;
  return result.isOk() && result.value.primaryData.__typename === 'Success';
}
