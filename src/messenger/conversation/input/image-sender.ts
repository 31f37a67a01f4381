/*
 * Takes one picture from the photo picker to the conversation. selectPicture asks for permission,
 * lets the member pick, and opens the lightbox with an object URL of the file. The lightbox gets
 * two callbacks: one sends the picture with the chosen duration, the other cleans up on closing.
 */
import { defineTexts } from '#core/i18n/define-texts.ts';
import type { I18n } from '#core/i18n/i18n.ts';
import { pickPhotos, requestPhotoPermission } from '#core/native/photo-picker.ts';
import type { SnackbarService } from '#ui/feedback/snackbar-service.ts';
import { sendImageEvent } from '../../conversation-events.ts';
import type { MessengerImageService } from '../../pictures/messenger-image-service.ts';
import type { SetLightboxSource, SnapDuration } from '../lightbox/lightbox-source.ts';

const texts = defineTexts({
  noPermission: {
    id: 'messenger.send-image.no-permission',
    de: 'Du musst die Berechtigung für die Kamera erteilen, um Bilder versenden zu können.',
    en: 'You have to grant the permission for your camera to send images.',
  },
});

/**
 * A falsy duration stands for a normal picture and gives 'Image', while 5 would give
 * 'Snap5Seconds'.
 */
const sentAs = (duration: SnapDuration) => (duration ? `Snap${duration}Seconds` : 'Image');

/** Lets the member choose a picture, preview it and send it. The preview remains if the screen is mounted again. */
export class ImageSender {
  constructor(
    private readonly conversationId: string,
    private readonly images: MessengerImageService,
    private readonly snackbars: SnackbarService,
    private readonly i18n: I18n,
    private readonly setLightboxSrc: SetLightboxSource,
    private readonly messageSent: () => void,
  ) {}

  /** Must be called during a press, or browsers refuse to open the file chooser. */
  async selectPicture(): Promise<void> {
    // Any answer other than 'yes' ends here, before a picker opens.
    if ((await requestPhotoPermission()) !== 'yes') {
      this.snackbars.showErrorSnackbarWithDefaults({ text: this.i18n.format(texts.noPermission), subtext: undefined });
      return;
    }
    // Takes the first picture if several are returned. An empty list leaves picture undefined, and
    // no preview opens.
    const [picture] = await pickPhotos();
    if (picture) this.preview(picture);
  }

  private preview(picture: File): void {
    // The URL keeps the file in memory until onClose revokes it; after that it can't be loaded any
    // more.
    const imageUrl = URL.createObjectURL(picture);
    sendImageEvent.track('SendImage_ImageSelected');
    this.setLightboxSrc({
      type: 'upload',
      imageUrl,
      sendImage: duration => {
        sendImageEvent.track(`SendImage_SendAs${sentAs(duration)}`);
        this.images.sendImage(this.conversationId, picture, imageUrl, duration);
        this.messageSent();
      },
      onClose() {
        sendImageEvent.track('SendImage_Cancel');
        URL.revokeObjectURL(imageUrl);
      },
    });
  }
}
