import { useRef } from 'react';
import { useGraphQlMutation } from '#connection/hooks/use-graphql-mutation.ts';
import { openAccountDeletionApp } from '#connection/operations/privacy.ts';
import { useLogEvent } from '#core/analytics/use-log-event.ts';
import { useService } from '#core/container/container-context.ts';
import type { MessageDescriptor } from '#core/i18n/message-descriptor.ts';
import { $I18n } from '#core/service-ids.ts';
import { $SnackbarService } from '#ui/service-ids.ts';
import { accountTexts } from './account-texts.ts';

/** Error messages for accounts that can't be deleted now, by the type of the service's answer. */
const refusals: Readonly<Record<string, { text: MessageDescriptor; subtext?: MessageDescriptor }>> = {
  DeletionAlreadyRunningError: { text: accountTexts.deletionAlreadyRunningText },
  SpecialStatusOrRightsError: {
    text: accountTexts.specialStatusOrRightsText,
    subtext: accountTexts.specialStatusOrRightsSubtext,
  },
  ActivePremiumSubscriptionError: { text: accountTexts.activePremiumSubscriptionText },
  InternalError: { text: accountTexts.genericText, subtext: accountTexts.genericSubtext },
};

/**
 * Returns a function that asks the service to delete the account. The service then opens an app to confirm it, or
 * refuses with a reason.
 */
export function useDeleteAccount(): () => Promise<void> {
  const i18n = useService($I18n);
  const snackbars = useService($SnackbarService);
  const logEvent = useLogEvent();
  const [openApp] = useGraphQlMutation(openAccountDeletionApp);
  const isRequesting = useRef(false);
  return async () => {
    if (isRequesting.current) return;
    isRequesting.current = true;
    logEvent('Settings_AccountAndSecurity', 'RemoveAccount_Clicked');
    const { data } = await openApp();
    isRequesting.current = false;
    if (data?.__typename === 'Success') return;

    const refusal = data && refusals[data.__typename];
    if (!refusal) return snackbars.showErrorSnackbarWithDefaults({});
    const { text, subtext } = refusal;
    snackbars.showErrorSnackbarWithDefaults({
      type: data.__typename,
      text: i18n.format(text),
      ...(subtext && { subtext: i18n.format(subtext) }),
    });
  };
}
