/*
 * Changes whether another member is ignored or blocked and reports failures as snackbars. All
 * public methods go through `change`, which sends the mutation and then either calls `onSuccess`
 * or picks a message. Independently of these calls, two subscriptions opened in the constructor
 * listen for changes from the service. Those of `ignoreStateChanged` are passed on through
 * `onIgnoreStateChanged`.
 */
import { Disposable } from '#core/foundation/disposable.ts';
import { EventEmitter } from '#core/foundation/event-emitter.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { formatMessage } from '#core/i18n/format-message.ts';
import type { SnackbarService } from '#ui/feedback/snackbar-service.ts';
import errorPicture from '#ui/pictures/error.svg';
import { $SnackbarService } from '#ui/service-ids.ts';
import type { AuthenticatedClientService } from '../client/authenticated-client-service.ts';
import type { MutationOperation, PrimaryDataOf } from '../client/graphql-operation.ts';
import {
  block,
  ignore,
  ignoreStateChanged,
  isIgnoringChanged,
  privateIgnore,
  unBlock,
  unIgnore,
  unPrivateIgnore,
} from '../operations/user-data.ts';
import { $AuthenticatedClientService } from '../service-ids.ts';

const userDataTexts = defineTexts({
  blockRefused: {
    id: 'SNACKBAR_BLOCK_PROTECTED_USER_TEXT',
    de: 'Du kannst diesen Nutzer nicht blockieren.',
    en: "You can't block this user",
  },
  ignoreRefused: {
    id: 'SNACKBAR_IGNORE_PROTECTED_USER_TEXT',
    de: 'Du kannst diesen Nutzer nicht ignorieren.',
    en: "You can't ignore this user",
  },
});

/** Returns the message for members who can't be ignored or blocked. */
function protectedUserSnackbar(kind: 'ignore' | 'block') {
  // The text is a function, so the message is formatted when it is requested and not when the
  // snackbar is created.
  return {
    type: `changeIgnoreStateProtectedUser_${kind}`,
    text: () => formatMessage(kind === 'block' ? userDataTexts.blockRefused : userDataTexts.ignoreRefused),
    adornment: errorPicture,
  };
}

/**
 * Lets one method send all six mutations: their full data may differ, but they take a single id
 * and share the primary data of `ignore`.
 */
type IgnoreOperation<TData> = MutationOperation<PrimaryDataOf<typeof ignore>, TData, { id: string }>;

/**
 * Ignores, privately ignores or blocks other members. The new state arrives through the cache. Whatever depends on the
 * success belongs in `onSuccess`, because failures are only reported to the member.
 */
export class IgnoreService {
  /**
   * In the order of the constructor parameters. Change both together.
   */
  static readonly inject = [$AuthenticatedClientService, $SnackbarService] as const;

  readonly dispose = Disposable.fn();

  private readonly ignoreStateEmitter = new EventEmitter<[PrimaryDataOf<typeof ignoreStateChanged>]>();
  readonly onIgnoreStateChanged = this.ignoreStateEmitter.asEvent();

  constructor(
    private readonly connection: AuthenticatedClientService,
    private readonly snackbars: SnackbarService,
  ) {
    // The subscriptions belong to the client that is current at this moment, while `change` reads
    // the client anew for each mutation.
    const { currentMv3Client } = connection;
    this.dispose.track(
      currentMv3Client.subscribeToPrimaryData(
        ignoreStateChanged,
        {},
        { next: change => this.ignoreStateEmitter.emit(change) },
      ),
    );
    // Has no handler, so nothing is emitted for it here.
    this.dispose.track(currentMv3Client.subscribeToPrimaryData(isIgnoringChanged));
  }

  /**
   * Uses the same refusal message as `ignore`, without mentioning that the change was private.
   */
  privateIgnore(userId: string, onSuccess?: () => void): Promise<void> {
    return this.change(privateIgnore, userId, onSuccess, 'ignore');
  }

  ignore(userId: string, onSuccess?: () => void): Promise<void> {
    return this.change(ignore, userId, onSuccess, 'ignore');
  }

  block(userId: string, onSuccess?: () => void): Promise<void> {
    return this.change(block, userId, onSuccess, 'block');
  }

  /**
   * Passes no `kind`, like the other two that undo a change, so every failure shows the generic
   * error.
   */
  unprivateIgnore(userId: string, onSuccess?: () => void): Promise<void> {
    return this.change(unPrivateIgnore, userId, onSuccess);
  }

  unignore(userId: string, onSuccess?: () => void): Promise<void> {
    return this.change(unIgnore, userId, onSuccess);
  }

  unblock(userId: string, onSuccess?: () => void): Promise<void> {
    return this.change(unBlock, userId, onSuccess);
  }

  /** Shows a message after a failure. With `kind`, there is a separate one for protected members. */
  private async change<TData>(
    operation: IgnoreOperation<TData>,
    id: string,
    onSuccess?: () => void,
    kind?: 'ignore' | 'block',
  ): Promise<void> {
    const result = await this.connection.currentMv3Client.mutateWithResultPromise(operation, { id });
    // The service may have been disposed during the request. The mutation has been sent by then,
    // but neither the callback nor a message should follow.
    if (this.dispose.disposed) return;
    if (!result.isError()) {
      onSuccess?.();
      return;
    }
    const { value: error } = result;
    // For example, blocking with the answer NOT_IGNORABLE shows the text about blocking, whereas
    // INTERNAL or a failure of another kind shows the generic error.
    if (kind && error.kind === 'DomainError' && error.error === 'NOT_IGNORABLE') {
      this.snackbars.showSnackbar(protectedUserSnackbar(kind));
    } else this.snackbars.showGenericError();
  }
}
