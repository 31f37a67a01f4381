/*
 * Provides the two dialogs that interrupt a login: one for a failed request, one for a locked
 * account. Both take their texts from the login data and hold no state, so the parent decides when
 * they are shown.
 */
import { Button } from '../common/button.tsx';
import { DialogPanel } from '../common/dialog-panel.tsx';
import { fillPlaceholder } from '../common/fill-placeholder.ts';
import { Modal } from '../common/modal.tsx';
import { Text } from '../common/text.tsx';
import type { AccountLock } from './login-answer.ts';
import type { LoginData } from './login-data.ts';
import { ServiceStatusLine } from './service-status-line.tsx';

interface DialogProps {
  data: LoginData;
  /**
   * Called by the modal as well as by the button. The parent has to remove the dialog then, as it
   * doesn't hide itself.
   */
  onClose: () => void;
}

/** Shown when the service can't be reached or returns an invalid answer. */
export function LoginErrorDialog({ data, onClose }: DialogProps) {
  return (
    <Modal onClose={onClose}>
      <DialogPanel title={data.loginErrorTitle}>
        <ServiceStatusLine />
        <Text as="p" state="secondary">
          {data.loginErrorText}
        </Text>
        <Button htmlType="button" onClick={onClose}>
          {data.loginErrorButtonLabel}
        </Button>
      </DialogPanel>
    </Modal>
  );
}

/** Tells a locked member how long the lock lasts, its reason, and whom to contact. */
export function LockedAccountDialog({ data, lock, onClose }: DialogProps & { lock: AccountLock }) {
  // Only the exact type "Permanent" gets the permanent text; any other type gets the temporary one
  // with the date from `locked_until`. Reason and admin are left out if missing. Several reasons
  // are joined by a bare comma, such as "Spam,Werbung".
  return (
    <Modal onClose={onClose}>
      <DialogPanel title={fillPlaceholder(data.lockedUserErrorTitle, 'Nickname', lock.target ?? '')}>
        <Text as="p">
          {lock.lock_type === 'Permanent'
            ? data.loggedUserErrorPermanentMessage
            : fillPlaceholder(data.lockedUserErrorTemporaryMessage, 'Date', asGermanDate(lock.locked_until))}
        </Text>
        {lock.reason && (
          <Text as="p">
            <b>{data.lockedUserErrorReasonLabel}</b>
            <br />
            {lock.reason.join(',')}
          </Text>
        )}
        {lock.admin && (
          <Text as="p">
            <b>{data.lockedUserErrorAdminLabel}</b>
            <br />
            {lock.admin}
          </Text>
        )}
        <Button htmlType="button" onClick={onClose}>
          {data.loginErrorButtonLabel}
        </Button>
      </DialogPanel>
    </Modal>
  );
}

/**
 * Takes ms since 1970 or a date string, and uses the device's time zone: noon on 5 March 2026
 * becomes "05.03.2026".
 */
function asGermanDate(date: string | number = '') {
  return new Date(date).toLocaleDateString('de', { day: '2-digit', month: '2-digit', year: 'numeric' });
}
