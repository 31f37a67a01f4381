import type { OperationVariables } from '@apollo/client';
import { useEffect, useRef } from 'react';
import { useService } from '#core/container/container-context.ts';
import type { SubscriptionOperation } from '../client/graphql-operation.ts';
import { $AuthenticatedClientService } from '../service-ids.ts';

/** Subscribes to events for as long as the component is mounted. */
export function useGraphQlSubscription<TPrimary, TData, TVariables extends OperationVariables>(
  operation: SubscriptionOperation<TPrimary, TData, TVariables>,
  variables: TVariables,
  callback: (primaryData: NonNullable<TPrimary>) => void,
): void {
  const { currentMv3Client } = useService($AuthenticatedClientService);
  const latestCallback = useRef(callback);
  useEffect(() => {
    latestCallback.current = callback;
  });

  const variablesText = JSON.stringify(variables);
  useEffect(() => {
    const subscription = currentMv3Client.subscribeToPrimaryData(operation, JSON.parse(variablesText), {
      next: (primaryData: TPrimary) => {
        if (primaryData) latestCallback.current(primaryData);
      },
    });
    return () => subscription.dispose();
  }, [currentMv3Client, operation, variablesText]);
}
