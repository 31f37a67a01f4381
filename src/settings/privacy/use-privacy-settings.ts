/*
 * Joins the service's privacy record with the changes that the member makes on screen. The record
 * is reduced to flat choices, which `useOpenChanges` takes and returns together with a function
 * for sending. `change` then skips values that are already shown, logs the event, sends the
 * mutation and shows an error if it wasn't a success. Callers get `state` only once both record
 * and choices exist.
 */
import { useMemo } from 'react';
import type { PrimaryDataOf } from '#connection/client/graphql-operation.ts';
import { useOpenChanges } from '#connection/hooks/use-open-changes.ts';
import { privacySettingsQuery, privacySettingsSubscription } from '#connection/operations/privacy.ts';
import type { NicknameChangeOptionsInput, PrivacyType } from '#connection/schema.generated.ts';
import { useLogEvent } from '#core/analytics/use-log-event.ts';
import { useService } from '#core/container/container-context.ts';
import { $I18n } from '#core/service-ids.ts';
import { $SnackbarService } from '#ui/service-ids.ts';
import { settingsTexts } from '../shared/settings-texts.ts';
import { type AwaitedAnswer, useCurrentRecord } from '../shared/use-current-record.ts';

type PrivacyRecord = PrimaryDataOf<typeof privacySettingsQuery>;
/**
 * '__typename' is dropped because it is no option. The remaining names become the boolean fields
 * of `PrivacyChoices`.
 */
export type RenamingOption = Exclude<keyof NicknameChangeOptionsInput, '__typename'>;

/** The member's choices. Each is saved separately, so a refusal reverts only that one. */
export interface PrivacyChoices extends Record<RenamingOption, boolean> {
  readonly friendsPrivacyType: PrivacyType;
  readonly showsNicknameHistory: boolean;
}

export interface PrivacySettingsState {
  /**
   * What the service reported, including details that are no choices, such as the lock of the
   * nickname history.
   */
  readonly record: PrivacyRecord;
  readonly choices: PrivacyChoices;
  /** Reports the change to analytics, shows it, and sends it. */
  readonly change: (change: Partial<PrivacyChoices>, event: string, send: SendChange) => Promise<void>;
}

/**
 * Missing data and any `__typename` other than 'Success' both count as a failure.
 */
type SendChange = () => Promise<{ readonly data: { readonly __typename: string } | undefined }>;

/** Returns the privacy settings. `state` is undefined until the service has answered. */
export function usePrivacySettings(): AwaitedAnswer & { readonly state: PrivacySettingsState | undefined } {
  const { record, ...awaited } = useCurrentRecord(privacySettingsQuery, privacySettingsSubscription);
  // `readChoices` builds a new object on each call. The memo keeps passing the same one until the
  // record changes.
  const [choices, send] = useOpenChanges(useMemo(() => record && readChoices(record), [record]));
  const logEvent = useLogEvent();
  const showError = useShowSettingsSaveError();
  // This return must stay below the hooks, because React needs the same hooks to run on each
  // render.
  if (!record || !choices) return { ...awaited, state: undefined };

  const change: PrivacySettingsState['change'] = async (change, event, sendChange) => {
    // Choosing Hidden while Hidden is shown ends here, so it is neither logged nor sent. So does
    // an empty change.
    const isNew = Object.entries(change).some(([name, value]) => choices[name as keyof PrivacyChoices] !== value);
    if (!isNew) return;
    // Logged before sending, so refused changes are counted too.
    logEvent('Settings_Privacy', event);
    if (!(await send(change, async () => (await sendChange()).data?.__typename === 'Success'))) showError();
  };
  return { ...awaited, state: { record, choices, change } };
}

function readChoices({ friendsPrivacyType, nicknameHistory, nicknameChangeOptions: options }: PrivacyRecord) {
  // An option that the service can't read is missing and counts as off.
  const isChecked = (option: RenamingOption) => options?.[option]?.checked ?? false;
  // These names must match the keys of `PrivacyChoices`, because `change` compares by name.
  return {
    friendsPrivacyType,
    showsNicknameHistory: nicknameHistory.checked,
    showOnTopOfNickList: isChecked('showOnTopOfNickList'),
    showNickListIcon: isChecked('showNickListIcon'),
    specialGreeting: isChecked('specialGreeting'),
    showNickListEffect: isChecked('showNickListEffect'),
  };
}

/**
 * Fetches the services while rendering, because hooks can't be called later, when a save has
 * failed.
 */
function useShowSettingsSaveError(): () => void {
  const i18n = useService($I18n);
  const snackbars = useService($SnackbarService);
  return () => snackbars.showGenericError(i18n.format(settingsTexts.couldNotSave));
}
