import { useEffect, useRef, useState } from 'react';
import type { QueryOperation } from '#connection/client/graphql-operation.ts';
import { type CurrentAnswer, keepCurrent } from '#connection/client/keep-current.ts';
import { useOpenChanges } from '#connection/hooks/use-open-changes.ts';
import { $AuthenticatedClientService } from '#connection/service-ids.ts';
import { useService } from '#core/container/container-context.ts';
import { $SnackbarService } from '#ui/service-ids.ts';

interface ServiceSwitch {
  /** Undefined until the service has answered. */
  readonly isOn: boolean | undefined;
  readonly change: (isOn: boolean) => Promise<void>;
}

/**
 * A switch whose value the service stores. It changes at once, and changes back with an error message if the service
 * refuses. If the service returns no value, it shows `fallback`, or stays undefined without one.
 */
export function useServiceSwitch<TData>(
  query: QueryOperation<boolean | null | undefined, TData, Record<string, never>>,
  save: (isOn: boolean) => Promise<{ readonly data: { readonly __typename: string } | undefined }>,
  fallback?: boolean,
): ServiceSwitch {
  const connection = useService($AuthenticatedClientService);
  const snackbars = useService($SnackbarService);
  const [saved, setSaved] = useState<{ readonly isOn: boolean }>();
  const answer = useRef<CurrentAnswer>(undefined);
  useEffect(() => {
    const take = (answer?: boolean | null) => {
      const isOn = answer ?? fallback;
      setSaved(isOn === undefined ? undefined : { isOn });
    };
    const current = keepCurrent(connection, query, {}, { onAnswer: take, onFirstError: () => take() });
    answer.current = current;
    return () => current.dispose();
  }, [connection, query, fallback]);

  const [shown, send] = useOpenChanges(saved);
  const change = async (isOn: boolean) => {
    const isAccepted = await send({ isOn }, async () => (await save(isOn)).data?.__typename === 'Success');
    if (isAccepted) answer.current?.restart();
    else snackbars.showGenericError();
  };
  return { isOn: shown?.isOn, change };
}
