import { useMemo } from 'react';
import { useOpenChanges } from '#connection/hooks/use-open-changes.ts';
import { useService } from '#core/container/container-context.ts';
import { $SnackbarService } from '#ui/service-ids.ts';

interface ServiceSwitch {
  /** Nothing until the service has answered. */
  readonly isOn: boolean | undefined;
  readonly change: (isOn: boolean) => Promise<void>;
}

/** A switch that the service keeps. It turns at once, and back with a message when the service refuses. */
export function useServiceSwitch(
  told: boolean | undefined,
  save: (isOn: boolean) => Promise<{ readonly data: { readonly __typename: string } | undefined }>,
): ServiceSwitch {
  const snackbars = useService($SnackbarService);
  const record = useMemo(() => (told === undefined ? undefined : { isOn: told }), [told]);
  const [shown, send] = useOpenChanges(record);
  const change = async (isOn: boolean) => {
    const isAccepted = await send({ isOn }, async () => (await save(isOn)).data?.__typename === 'Success');
    if (!isAccepted) snackbars.showGenericError();
  };
  return { isOn: shown?.isOn, change };
}
