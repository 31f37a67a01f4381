import { useService } from '#core/container/container-context.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { FormattedMessage } from '#core/i18n/formatted-message.tsx';
import type { I18n } from '#core/i18n/i18n.ts';
import { $I18n } from '#core/service-ids.ts';
import type { PhotoServerRefusal } from '#shared/photo-server.ts';
import { useOpenApp } from '#shell/commands/use-open-app.ts';
import type { SnackbarData } from '#ui/feedback/snackbar-service.ts';
import { Text } from '#ui/text/text.tsx';

export const uploadErrorTexts = defineTexts({
  failed: {
    id: 'profile.profile-picture.upload.failed.text',
    de: 'Das Bild konnte nicht hochgeladen werden.',
    en: 'The image could not be uploaded.',
  },
  blocked: {
    id: 'profile.profile-picture.upload.blocked.subtext',
    de: 'Du wurdest für das Hochladen von Bildern vorerst gesperrt.',
    en: 'You have been blocked from uploading images for the time being.',
  },
  fakeSuspect: {
    id: 'profile.profile-picture.upload.fake-suspect.subtext',
    de: 'Aufgrund von Fakeverdacht kannst du erst nach einer erfolgreichen {verification} ein neues Bild hochladen.',
    en: 'Due to a suspected fake, you can only upload a new image after successful {verification}.',
  },
  verification: {
    id: 'profile.profile-picture.upload.fake-suspect.verification',
    de: 'Verifizierung',
    en: 'verification',
  },
});

/** Returns the message for a refused picture. For unknown reasons, the generic text is used. */
export function createUploadErrorSnackbar(refusal: PhotoServerRefusal, i18n: I18n): Partial<SnackbarData> {
  const text = i18n.format(uploadErrorTexts.failed);
  switch (refusal) {
    case 'BLOCKED':
      return { type: 'uploadError_blocked', text, subtext: i18n.format(uploadErrorTexts.blocked) };
    case 'FAKE_SUSPECT':
      return { type: 'uploadError_fakeSuspect', text, subtext: <FakeSuspectUploadText /> };
    default:
      return { subtext: undefined };
  }
}

function FakeSuspectUploadText() {
  const i18n = useService($I18n);
  const openApp = useOpenApp();
  const verification = (
    <Text state="highlighted" onPress={() => openApp('/photoverify')}>
      {i18n.format(uploadErrorTexts.verification)}
    </Text>
  );
  return (
    <Text state="secondary">
      <FormattedMessage id={uploadErrorTexts.fakeSuspect} values={{ verification }} />
    </Text>
  );
}
