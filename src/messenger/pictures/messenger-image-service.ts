/*
 * Sends pictures to a conversation, keeps the ones that weren't sent, and changes the member's
 * picture permissions. A new picture goes into the shared set unsentPictures and into the
 * conversation's sendingImagesState, then gets an upload address, is uploaded and is marked as
 * accepted or failed. The set lives outside the service, so a new instance can pick up what an
 * earlier one left. Since the service may be disposed during a request, the methods check this
 * after waiting, before they touch conversation state or show a message.
 */
import type { AuthenticatedClientService } from '#connection/client/authenticated-client-service.ts';
import { repeatable } from '#connection/client/call-context.ts';
import {
  allowImages,
  blockImages,
  canSendImages,
  canSendImagesChanged,
  createImageUploadUrl,
  showSensitiveContent,
} from '#connection/operations/messenger.ts';
import type { ImageUploadErrorType } from '#connection/schema.generated.ts';
import { $AuthenticatedClientService, $UserService } from '#connection/service-ids.ts';
import type { UserService } from '#connection/user/user-service.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import type { I18n } from '#core/i18n/i18n.ts';
import { $I18n } from '#core/service-ids.ts';
import type { SnackbarData, SnackbarService } from '#ui/feedback/snackbar-service.ts';
import { $SnackbarService } from '#ui/service-ids.ts';
import type { ConversationStore } from '../cache/conversation-store.ts';
import type { SnapDuration } from '../conversation/lightbox/lightbox-source.ts';
import { $ConversationStore, $MessengerConversationService } from '../service-ids.ts';
import type { MessengerConversationService } from '../state/messenger-conversation-service.ts';
import { picturesHiddenSnackbar, picturesShownSnackbar } from './permission-snackbars.ts';
import { uploadRefusals } from './picture-error-texts.ts';
import { type UnsentPicture, unsentPictures } from './unsent-pictures.ts';
import { uploadPicture } from './upload-picture.ts';

interface PictureSender {
  readonly id: string;
  readonly nick: string;
}

/** Sends pictures, and stores from whom the member wants to see pictures. */
export class MessengerImageService {
  static readonly inject = [
    $AuthenticatedClientService,
    $SnackbarService,
    $I18n,
    $ConversationStore,
    $MessengerConversationService,
    $UserService,
  ] as const;

  readonly dispose = Disposable.fn();

  constructor(
    private readonly connection: AuthenticatedClientService,
    private readonly snackbars: SnackbarService,
    private readonly i18n: I18n,
    private readonly store: ConversationStore,
    private readonly conversations: MessengerConversationService,
    private readonly users: UserService,
  ) {
    // the events update the cached permissions
    this.dispose.track(this.client.subscribeToPrimaryData(canSendImagesChanged));
    // Passes a copy, because the method waits for the current user before it reads the list. A
    // picture sent in the meantime joins the set itself and would otherwise be added to its
    // conversation twice.
    this.restoreUnsentPictures([...unsentPictures]);
  }

  allowImages(user: PictureSender): Promise<void> {
    return this.setPermission(allowImages, user, picturesShownSnackbar(this.i18n, user.nick));
  }

  blockImages(user: PictureSender): Promise<void> {
    return this.setPermission(blockImages, user, picturesHiddenSnackbar(this.i18n, user.nick));
  }

  /** Reveals a picture that was covered by a warning. Resolves to true on success. */
  async showSensitiveContent(messageId: string, conversationId: string): Promise<boolean> {
    const result = await this.client.mutateWithResultPromise(showSensitiveContent, { messageId });
    if (this.dispose.disposed) return false;
    if (result.isOk()) this.store.reloadMessage(conversationId, messageId);
    else this.snackbars.showGenericError();
    return result.isOk();
  }

  /** Shows the picture immediately. If it can't be sent, it stays visible and can be sent again. */
  sendImage(conversationId: string, file: File, image: string, duration: SnapDuration): void {
    const picture = {
      userId: this.users.currentUser?.id,
      conversationId,
      file,
      duration,
      sentAfter: Number(this.store.conversationOf(conversationId)?.latestConversationMessage?.timestamp ?? 0),
    };
    // Recorded before the upload starts, so that the picture isn't lost if the session ends on the
    // way.
    unsentPictures.add(picture);
    this.addSendingImage(picture, image);
    this.upload(picture, image);
  }

  /** Restores the pictures that weren't sent before the last session ended unexpectedly. */
  private async restoreUnsentPictures(pictures: readonly UnsentPicture[]): Promise<void> {
    const { id } = await this.users.getCurrentUser();
    if (this.dispose.disposed) return;
    for (const picture of pictures.filter(({ userId }) => userId === id)) {
      const image = URL.createObjectURL(picture.file);
      // If no upload was started, the picture can be sent again right away. Otherwise the retry is
      // withheld while the promise kept from the earlier upload is awaited, since the picture may
      // still arrive.
      this.addSendingImage(picture, image, !picture.upload);
      if (picture.upload) this.finishUpload(picture, image, picture.upload);
    }
  }

  /**
   * The image address serves as the key of the entry: retry, discard and the later accepted or
   * failed calls find it by this string, so the same one must be passed throughout.
   */
  private addSendingImage(picture: UnsentPicture, image: string, canRetry = false): void {
    const { sendingImagesState } = this.conversations.getOrCreateClientConversationState(picture.conversationId);
    const retry = () => {
      // Comes first so that retry isn't offered while the new upload is running.
      sendingImagesState.disableRetry(image);
      this.upload(picture, image);
    };
    const discard = () => sendingImagesState.remove(image);
    sendingImagesState.add({ picture, image, timestamp: Date.now(), canRetry, retry, discard });
  }

  private get client() {
    // Read anew on each access, so a request uses the client the connection holds at that moment.
    return this.connection.currentMv3Client;
  }

  /**
   * The promise also resolves after a failure, so a caller can't tell from it whether the change
   * was made.
   */
  private async setPermission(
    operation: typeof allowImages | typeof blockImages,
    { id: userId }: PictureSender,
    success: SnackbarData,
  ): Promise<void> {
    const result = await this.client.mutateWithResultPromise(operation as typeof allowImages, { userId });
    if (this.dispose.disposed) return;
    if (!result.isOk()) {
      this.snackbars.showGenericError();
      return;
    }
    // Not awaited. It asks the server instead of the cache, so that the cached permission follows
    // the change.
    this.client.query(canSendImages, { userId }, 'network-only');
    this.snackbars.showSnackbar(success);
  }

  private async upload(picture: UnsentPicture, image: string): Promise<void> {
    const { conversationId, file, duration } = picture;
    const { sendingImagesState } = this.conversations.getOrCreateClientConversationState(conversationId);
    // An earlier upload may have arrived without an answer. If so, it is recognized among the newest messages.
    if (picture.upload) {
      const isKnown = await this.store.loadNewest(conversationId);
      if (this.dispose.disposed) return;
      // If loading failed, it is unknown whether the first upload arrived, and another could send
      // the picture twice. If the picture is gone from the list, it was recognized or discarded
      // and needs no upload either.
      if (!isKnown || !sendingImagesState.images.some(each => each.image === image)) {
        sendingImagesState.handleFailed(image);
        return;
      }
    }
    const result = await this.client.mutateWithResultPromise(
      createImageUploadUrl,
      { conversationId, expirationTimeInSeconds: duration },
      repeatable,
    );
    if (this.dispose.disposed) return;
    // A domain error is a refusal by the service, so the picture is taken away and the reason
    // shown. Other errors and a missing address leave it in place as failed.
    if (result.isError() && result.value.kind === 'DomainError') {
      sendingImagesState.remove(image);
      this.showRefusal(result.value.error, conversationId);
      return;
    }
    const address = result.isOk() && result.value.url;
    if (!address) {
      sendingImagesState.handleFailed(image);
      return;
    }
    // Kept on the picture itself, which is also in unsentPictures, so that a later service
    // instance can wait for the same upload. A retry sees from it that an upload was tried before.
    picture.upload = uploadPicture(address, file);
    await this.finishUpload(picture, image, picture.upload);
  }

  /** Waits for the answer to an upload. If there is none, the picture is looked for among the newest messages. */
  private async finishUpload(picture: UnsentPicture, image: string, upload: Promise<boolean>): Promise<void> {
    const isSent = await upload;
    // Comes before the check for disposal: the set outlives this service, and a picture that was
    // sent must not be restored by the next one.
    if (isSent) unsentPictures.delete(picture);
    if (this.dispose.disposed) return;
    const conversation = this.conversations.getOrCreateClientConversationState(picture.conversationId);
    if (isSent) {
      conversation.sendingImagesState.handleAccepted(image);
      conversation.noteAccepted(image);
      return;
    }
    await this.store.loadNewest(picture.conversationId);
    if (!this.dispose.disposed) conversation.sendingImagesState.handleFailed(image);
  }

  private showRefusal(error: ImageUploadErrorType, conversationId: string): void {
    // The fallback catches error values at run time that have no entry in the table.
    const { text, subtext } = uploadRefusals[error] ?? uploadRefusals.INTERNAL;
    const nickname = this.store.conversationOf(conversationId)?.otherParticipants[0]?.nick ?? '';
    this.snackbars.showErrorSnackbarWithDefaults({
      text: this.i18n.format(text),
      ...(subtext && { subtext: this.i18n.format(subtext, { nickname }) }),
    });
  }
}
