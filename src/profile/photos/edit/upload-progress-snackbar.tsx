import { makeRandomId } from '#core/foundation/make-random-id.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import type { I18n } from '#core/i18n/i18n.ts';
import { CircularProgress } from '#ui/feedback/circular-progress.tsx';
import type { SnackbarHandle, SnackbarService } from '#ui/feedback/snackbar-service.ts';
import { Flex } from '#ui/layout/box.tsx';

const texts = defineTexts({
  progress: {
    id: 'profile.edit.upload-album-photo.progress.text',
    de: 'Upload Bild {photosUploading} / {totalPhotos}',
    en: 'Upload photo {photosUploading} / {totalPhotos}',
  },
  cancel: { id: 'profile.edit.upload-album-photo.cancel.text', de: 'Abbrechen', en: 'Cancel' },
});

/** Shows the progress of one upload. The member can cancel it until the last photo is under way. */
export class UploadProgressSnackbar {
  isCancelled = false;

  private readonly type = makeRandomId('snackbarType');
  private completedCount = 0;
  private shown: SnackbarHandle;

  constructor(
    private readonly snackbars: SnackbarService,
    private readonly i18n: I18n,
    private readonly totalCount: number,
    private readonly onCancel: () => void,
  ) {
    this.shown = this.show();
  }

  uploadCompleted(): void {
    this.completedCount++;
    if (!this.isCancelled) this.shown = this.show();
  }

  closeSnackbar(): void {
    this.shown.close();
  }

  private show(): SnackbarHandle {
    const { completedCount, totalCount, i18n } = this;
    const photosUploading = Math.min(completedCount + 1, totalCount);
    const cancel = () => {
      this.isCancelled = true;
      this.onCancel();
    };
    return this.snackbars.showLastingSnackbar({
      type: this.type,
      text: i18n.format(texts.progress, { photosUploading, totalPhotos: totalCount }),
      adornment: (
        <Flex mr="minor">
          <CircularProgress
            percentage={(completedCount / totalCount) * 100}
            size={26}
            strokeWidth="thin"
            fillColor="white"
            backgroundColor="#A8A8A8"
          />
        </Flex>
      ),
      button: completedCount < totalCount - 1 ? { text: i18n.format(texts.cancel), onPress: cancel } : undefined,
    });
  }
}
