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
  return {
    type: `changeIgnoreStateProtectedUser_${kind}`,
    text: () => formatMessage(kind === 'block' ? userDataTexts.blockRefused : userDataTexts.ignoreRefused),
    adornment: errorPicture,
  };
}

type IgnoreOperation<TData> = MutationOperation<PrimaryDataOf<typeof ignore>, TData, { id: string }>;

/** Ignores, privately ignores or blocks other members. The new state arrives through the cache. */
export class IgnoreService {
  static readonly inject = [$AuthenticatedClientService, $SnackbarService] as const;

  readonly dispose = Disposable.fn();

  private readonly ignoreStateEmitter = new EventEmitter<[PrimaryDataOf<typeof ignoreStateChanged>]>();
  readonly onIgnoreStateChanged = this.ignoreStateEmitter.asEvent();

  constructor(
    private readonly connection: AuthenticatedClientService,
    private readonly snackbars: SnackbarService,
  ) {
    const { currentMv3Client } = connection;
    this.dispose.track(
      currentMv3Client.subscribeToPrimaryData(
        ignoreStateChanged,
        {},
        { next: change => this.ignoreStateEmitter.emit(change) },
      ),
    );
    this.dispose.track(currentMv3Client.subscribeToPrimaryData(isIgnoringChanged));
  }

  privateIgnore(userId: string): void {
    this.change(privateIgnore, userId, 'ignore');
  }

  async ignore(userId: string, onSuccess?: () => void): Promise<void> {
    if (await this.change(ignore, userId, 'ignore')) onSuccess?.();
  }

  block(userId: string): void {
    this.change(block, userId, 'block');
  }

  unprivateIgnore(userId: string): void {
    this.change(unPrivateIgnore, userId);
  }

  unignore(userId: string): void {
    this.change(unIgnore, userId);
  }

  unblock(userId: string): void {
    this.change(unBlock, userId);
  }

  /**
   * Changes the state and returns whether it has succeeded. Otherwise it shows a message. With `kind`, there is a
   * separate message for protected members.
   */
  private async change<TData>(
    operation: IgnoreOperation<TData>,
    id: string,
    kind?: 'ignore' | 'block',
  ): Promise<boolean> {
    const result = await this.connection.currentMv3Client.mutateWithResultPromise(operation, { id });
    if (!result.isError()) return true;
    if (this.dispose.disposed) return false;
    const { value: error } = result;
    if (kind && error.kind === 'DomainError' && error.error === 'NOT_IGNORABLE') {
      this.snackbars.showSnackbar(protectedUserSnackbar(kind));
    } else this.snackbars.showGenericError();
    return false;
  }
}
