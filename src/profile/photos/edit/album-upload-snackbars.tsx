import { defineTexts } from '#core/i18n/define-texts.ts';
import type { I18n } from '#core/i18n/i18n.ts';
import type { SnackbarService } from '#ui/feedback/snackbar-service.ts';
import { IconGreenCheckMark } from '#ui/icons/green-check-mark-icon.tsx';
import { IconCloseCircular } from '#ui/icons/icons.ts';
import { Flex, FlexCol } from '#ui/layout/box.tsx';
import errorPicture from '#ui/pictures/error.svg';
import { Text } from '#ui/text/text.tsx';
import { uploadErrorTexts } from '../upload/upload-error-snackbars.tsx';

const texts = defineTexts({
  noPermission: {
    id: 'album.details.uploadPhotos.no-permission',
    de: 'Du musst den Zugriff auf deine Kamera erlauben, um Fotos hochzuladen.',
    en: 'You have to grant the permission for your camera to upload photos.',
  },
  invalidFormat: {
    id: 'album.details.uploadPhotos.incompatible-file-format',
    de: 'Das Bild {fileName} hat ein falsches Dateiformat. Bitte wähle ein Bild im Format JPG oder PNG.',
    en: 'The photo {fileName} has an incompatible file format. Please select a photo with the file format JPG or PNG.',
  },
  tooLarge: {
    id: 'album.details.uploadPhotos.file-too-large',
    de: 'Das Bild {fileName} ist zu groß. Bitte wähle ein Bild, das kleiner als 10 MB ist.',
    en: 'The photo {fileName} is too large. Please select a photo that is smaller than 10 MB.',
  },
  blocked: {
    id: 'album.details.uploadPhotos.blocked.text',
    de: 'Du wurdest für das Hochladen von Bildern bis zum {blockedUntil} gesperrt.',
    en: 'You have been blocked from uploading photos until {blockedUntil}',
  },
  blockedForGood: {
    id: 'album.details.uploadPhotos.blocked.text-indefinite',
    de: 'Du wurdest für das Hochladen von Bildern dauerhaft gesperrt.',
    en: 'You have been permanently blocked from uploading photos.',
  },
  success: {
    id: 'profile.edit.upload-album-photo.success.text',
    de: 'Bilder erfolgreich hochgeladen!',
    en: 'Photo upload successful!',
  },
  successDetails: {
    id: 'profile.edit.upload-album-photo.success.subtext',
    de: 'Schau sie dir jetzt in deinem Album an',
    en: 'Take a look in your album now',
  },
  failed: {
    id: 'profile.edit.upload-album-photo.fail.text',
    de: '{failCount} / {totalPhotos} Bilder fehlgeschlagen',
    en: '{failCount} / {totalPhotos} photos failed',
  },
  tryAgain: { id: 'profile.edit.upload-album-photo.fail.subtext', de: 'Erneut versuchen', en: 'Try again' },
});

const dateAndTime: Intl.DateTimeFormatOptions = { dateStyle: 'medium', timeStyle: 'short' };

/** Maximum number of file names in the message. More would hide the albums on a phone. */
const MAX_NAMES = 3;

/** Shows how an upload has ended, or why it can't begin. */
export class AlbumUploadSnackbars {
  constructor(
    private readonly snackbars: SnackbarService,
    private readonly i18n: I18n,
  ) {}

  showNoPermission(): void {
    this.showError(this.i18n.format(texts.noPermission));
  }

  showInvalidFormat(file: File): void {
    this.showError(this.i18n.format(texts.invalidFormat, { fileName: file.name }));
  }

  showTooLarge(file: File): void {
    this.showError(this.i18n.format(texts.tooLarge, { fileName: file.name }));
  }

  /** Undefined if the member is blocked permanently. */
  showBlocked(blockedUntil: number | undefined): void {
    const { i18n } = this;
    const subtext = blockedUntil
      ? i18n.format(texts.blocked, { blockedUntil: i18n.formatDateTime(blockedUntil, dateAndTime) })
      : i18n.format(texts.blockedForGood);
    this.showError(i18n.format(uploadErrorTexts.failed), subtext);
  }

  showSuccess(): void {
    this.snackbars.showSnackbar({
      type: 'albumPhotoUploadSuccess',
      text: this.i18n.format(texts.success),
      subtext: this.i18n.format(texts.successDetails),
      adornment: (
        <Flex mr="minor">
          <IconGreenCheckMark size="large" />
        </Flex>
      ),
    });
  }

  /** The message stays until the member tries again or closes it. */
  showFailure(failed: readonly File[], totalPhotos: number, retry: () => void): void {
    const { i18n } = this;
    const tryAgain = () => {
      snackbar.close();
      retry();
    };
    const snackbar = this.snackbars.showLastingSnackbar({
      type: 'albumPhotoUploadFail',
      text: i18n.format(texts.failed, { failCount: failed.length, totalPhotos }),
      subtext: (
        <FlexCol alignItems="flex-start">
          {failed.slice(0, MAX_NAMES).map(({ name }, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: two files can have the same name
            <Text key={index} state="secondary" numberOfLines={1}>
              {name}
            </Text>
          ))}
          {failed.length > MAX_NAMES && <Text state="secondary">…</Text>}
          <Text state="highlighted" underline onPress={tryAgain}>
            {i18n.format(texts.tryAgain)}
          </Text>
        </FlexCol>
      ),
      adornment: errorPicture,
      button: { text: <IconCloseCircular /> },
    });
  }

  private showError(text: string, subtext?: string): void {
    this.snackbars.showErrorSnackbarWithDefaults({ text, subtext });
  }
}
