/*
 * Turns changes to the notification settings into GraphQL mutations and reduces each answer to a
 * boolean. All the returned functions end in one send helper, so they share the client, the call
 * context and the test for success. On/off settings have a separate mutation for each direction,
 * and a small factory picks between them.
 */
import { repeatable } from '#connection/client/call-context.ts';
import type { MutationOperation } from '#connection/client/graphql-operation.ts';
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

/**
 * Requires __typename in the primary data, since send reads it to tell success from refusal.
 */
type Change<TVariables> = MutationOperation<{ readonly __typename: string }, unknown, TVariables>;

/**
 * Returns functions that change the notification settings. Each resolves to true if the service has accepted the
 * change.
 */
export function useNotificationSettingsMutations() {
  const { currentMv3Client: client } = useService($AuthenticatedClientService);
  const logEvent = useLogEvent();

  // Yields false both when the call itself fails and when the service answers with a type other
  // than Success, so callers can't tell the two apart.
  async function send<TVariables extends object>(change: Change<TVariables>, variables: TVariables): Promise<boolean> {
    const result = await client.mutate(change, variables as never, repeatable);
    return result.isOk() && result.value.primaryData.__typename === 'Success';
  }
  // Builds a setter from a pair of mutations that take no variables. Given false, the setter sends
  // the disable mutation with an empty object.
  const toSwitch = (enable: Change<Record<string, never>>, disable: Change<Record<string, never>>) => (isOn: boolean) =>
    send(isOn ? enable : disable, {});

  const sendSensitiveContentWarning = toSwitch(enableSensitiveContentWarning, disableSensitiveContentWarning);
  return {
    updateFriendStatus: (status: NotificationEnabledInput) => send(updateFriendNotificationEnabledStatus, { status }),
    updateWatchlistStatus: (status: NotificationEnabledInput) =>
      send(updateWatchlistNotificationEnabledStatus, { status }),
    setFriendStatusEnabled: toSwitch(enableFriendNotification, disableFriendNotification),
    setWatchlistStatusEnabled: toSwitch(enableWatchlistNotification, disableWatchlistNotification),
    setSensitiveContentWarningEnabled(isOn: boolean) {
      // Logged before the answer is known, so a refused change is counted too. Turning the warning
      // off logs AiImageFilter_Deactivated.
      logEvent('Settings_Messenger', `AiImageFilter_${isOn ? 'Activated' : 'Deactivated'}`);
      return sendSensitiveContentWarning(isOn);
    },
  };
}
