import { action, observableRef } from 'mobx';
import type { AuthenticatedClientService } from '#connection/client/authenticated-client-service.ts';
import { repeatable } from '#connection/client/call-context.ts';
import { logCallError } from '#connection/client/call-errors.ts';
import type { MutationOperation, PrimaryDataOf } from '#connection/client/graphql-operation.ts';
import {
  disableTanSystem,
  enableTanSystem,
  getTanSystemStatus,
  tanSystemSubscription,
  updateTanSystemStatus,
} from '#connection/operations/settings.ts';
import type { TanEnabledInput } from '#connection/schema.generated.ts';
import { $AuthenticatedClientService } from '#connection/service-ids.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import type { I18n } from '#core/i18n/i18n.ts';
import { $I18n } from '#core/service-ids.ts';
import type { SnackbarService } from '#ui/feedback/snackbar-service.ts';
import { $SnackbarService } from '#ui/service-ids.ts';
import { followRecord } from '../shared/follow-record.ts';
import { settingsTexts } from '../shared/settings-texts.ts';

export type TanStatus = PrimaryDataOf<typeof getTanSystemStatus>;
export type TanEnabled = Extract<TanStatus, { __typename: 'TanEnabled' }>;

/** Manages the member's second factor: codes by text message that confirm the actions chosen by the member. */
export class TanSystemService {
  static readonly inject = [$AuthenticatedClientService, $SnackbarService, $I18n] as const;

  readonly dispose = Disposable.fn();

  /** Follows the service's events, which arrive shortly after a change was accepted. */
  @observableRef accessor status: TanStatus | undefined;

  /** The state of the query for the status. */
  readonly record;

  constructor(
    private readonly connection: AuthenticatedClientService,
    private readonly snackbars: SnackbarService,
    private readonly i18n: I18n,
  ) {
    this.record = this.dispose.track(
      followRecord(connection, getTanSystemStatus, tanSystemSubscription, {
        onAnswer: status => this.updateStatusFromRemote(status),
        onEvent: status => this.updateStatusFromRemote(status),
        onFirstError: error => logCallError('Could not fetch the state of the second factor', error),
      }),
    );
  }

  /** Fetches the status again if it is still unknown. */
  fetchIfUnknown(): void {
    if (!this.status) this.record.refetch();
  }

  /** Like `disable` and `update`, resolves to true if the service has accepted the change. Otherwise shows an error. */
  enable(): Promise<boolean> {
    return this.send(enableTanSystem, {});
  }

  disable(): Promise<boolean> {
    return this.send(disableTanSystem, {});
  }

  update(change: Partial<TanEnabledInput>): Promise<boolean> {
    return this.send(updateTanSystemStatus, { status: change });
  }

  @action updateStatusFromRemote(status: TanStatus): void {
    this.status = status;
  }

  private async send<TData, TVariables extends object>(
    operation: MutationOperation<{ readonly __typename: 'Success' | 'InternalError' }, TData, TVariables>,
    variables: TVariables,
  ): Promise<boolean> {
    const result = await this.connection.currentMv3Client.mutate(operation, variables as never, repeatable);
    const isAccepted = result.isOk() && result.value.primaryData.__typename === 'Success';
    if (!isAccepted && !this.dispose.disposed) {
      this.snackbars.showGenericError(this.i18n.format(settingsTexts.couldNotSave));
    }
    return isAccepted;
  }
}
