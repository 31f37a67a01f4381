/*
 * Loads a boolean from the service and lays the member's unconfirmed changes over it. The answer
 * is kept in `told`, `useOpenChanges` derives the shown value from it, and `change` sends a new
 * value through the same hook.
 */
import { useEffect, useState } from 'react';
import type { QueryOperation } from '#connection/client/graphql-operation.ts';
import { keepCurrent } from '#connection/client/keep-current.ts';
import { useOpenChanges } from '#connection/hooks/use-open-changes.ts';
import { $AuthenticatedClientService } from '#connection/service-ids.ts';
import { useService } from '#core/container/container-context.ts';
import { $SnackbarService } from '#ui/service-ids.ts';

interface ServiceSwitch {
  /** Nothing until the service has answered. */
  readonly isOn: boolean | undefined;
  readonly change: (isOn: boolean) => Promise<void>;
}

/** A switch that the service keeps. It turns at once, and back with a message when the service refuses. */
export function useServiceSwitch<TData>(
  query: QueryOperation<boolean | null | undefined, TData, Record<string, never>>,
  save: (isOn: boolean) => Promise<{ readonly data: { readonly __typename: string } | undefined }>,
): ServiceSwitch {
  const connection = useService($AuthenticatedClientService);
  const snackbars = useService($SnackbarService);
  const [told, setTold] = useState<{ readonly isOn: boolean }>();
  useEffect(() => {
    // Null or a missing value counts as unknown and not as off, so `isOn` stays undefined.
    const onAnswer = (isOn?: boolean | null) => setTold(typeof isOn === 'boolean' ? { isOn } : undefined);
    const { dispose } = keepCurrent(connection, query, {}, { onAnswer });
    return () => dispose();
  }, [connection, query]);

  const [shown, send] = useOpenChanges(told);
  const change = async (isOn: boolean) => {
    // Only the type name `Success` counts as accepted. Another type or an answer without data
    // makes `send` report a refusal, which leads to the message below.
    const isAccepted = await send({ isOn }, async () => (await save(isOn)).data?.__typename === 'Success');
    if (!isAccepted) snackbars.showGenericError();
  };
  return { isOn: shown?.isOn, change };
}
