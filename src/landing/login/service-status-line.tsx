import { useState } from 'preact/hooks';
import { Text } from '../common/text.tsx';
import { useOnShown } from '../common/use-on-shown.ts';
import { fetchServiceStatus, type ServiceStatus } from './login-requests.ts';

const endOfNotice = new Intl.DateTimeFormat('de', { dateStyle: 'long', timeStyle: 'short' });

/** Shows the notice about a known disruption until it expires. */
export function ServiceStatusLine() {
  const [status, setStatus] = useState<ServiceStatus>();
  useOnShown(() => {
    fetchServiceStatus().then(setStatus, () => {});
  });

  if (!status?.validUntil || status.validUntil < Date.now()) return null;
  return (
    <div>
      <Text italic>{status.statusText} </Text>
      <br />
      <Text italic state="secondary">
        (voraussichtlich bis {endOfNotice.format(status.validUntil)})
      </Text>
    </div>
  );
}
