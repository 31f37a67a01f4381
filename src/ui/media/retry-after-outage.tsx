import { useContext, useEffect } from 'react';
import { $AuthenticatedClientService } from '#connection/service-ids.ts';
import { ContainerContext } from '#core/container/container-context.ts';
import { $ModuleService } from '#core/modules/module-service.ts';
import { useStableCallback } from '#ui/layout/use-stable-callback.ts';

/**
 * Calls `retry` when the connection is back. Shows nothing. It is a component instead of a hook, so that the many
 * pictures that have loaded don't need it.
 */
export function RetryAfterOutage({ retry }: { retry: () => void }) {
  const container = useContext(ContainerContext);
  const run = useStableCallback(retry);

  useEffect(() => {
    const connection = container?.getService($ModuleService).getService($AuthenticatedClientService);
    const reconnected = connection?.onReconnected.sub(run);
    window.addEventListener('online', run); // a short outage doesn't close the socket
    return () => {
      reconnected?.dispose();
      window.removeEventListener('online', run);
    };
  }, [container, run]);

  return null;
}
