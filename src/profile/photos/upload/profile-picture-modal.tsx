import { useService } from '#core/container/container-context.ts';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { $I18n } from '#core/service-ids.ts';
import type { OverlayService } from '#shell/overlays/overlay-service.ts';
import { Flex, FlexCol } from '#ui/layout/box.tsx';
import { getPressableProps } from '#ui/layout/press.ts';
import { Spacer } from '#ui/layout/spacer.tsx';
import { Image } from '#ui/media/image.tsx';
import { ModalDialog } from '#ui/overlays/modal.tsx';
import fallbackProfilePicture from '#ui/pictures/silhouette.svg';
import { Text } from '#ui/text/text.tsx';
import { ProfilePictureModalModel, type ProfilePictureModalProps } from './profile-picture-modal-model.ts';

const texts = defineTexts({
  headline: { id: 'PROFILE_PICTURE_PREVIEW_HEADLINE', de: 'Dein Profilbild', en: 'Your profile picture' },
  continue: { id: 'PROFILE_PICTURE_PREVIEW_BUTTON_PRIMARY', de: 'Weiter', en: 'Continue' },
  change: { id: 'PROFILE_PICTURE_PREVIEW_BUTTON_SECONDARY', de: 'Ändern', en: 'Change' },
  failed: {
    id: 'PROFILEPICTURE_UPLOAD_ERROR_TEXT',
    de: 'Ups - da ist wohl etwas schief gelaufen!',
    en: 'Oops - something went wrong!',
  },
  tryAgain: {
    id: 'PROFILEPICTURE_UPLOAD_ERROR_SUBTEXT',
    de: 'Versuche es einfach nochmal!',
    en: 'Please try it again!',
  },
});

export interface ProfilePicturePreviewOptions
  extends Omit<
    ProfilePictureModalProps,
    'headline' | 'primaryButtonText' | 'secondaryButtonText' | 'initialProfilePicUrl' | 'onFinished'
  > {
  readonly initialPictureUrl?: string;
}

/** Shows a preview of the chosen picture before it is uploaded. */
export const ProfilePictureModal = createInjectedComponent(
  { name: 'ProfilePictureModal', model: ProfilePictureModalModel, props: declareProps<ProfilePictureModalProps>() },
  function ProfilePictureModal({ model, headline, primaryButtonText, secondaryButtonText, uploadError }) {
    const cancel = () => model.cancel();
    return (
      <ModalDialog
        headline={headline}
        alignCenter
        cancelModal={cancel}
        closeModal={cancel}
        primaryButton={{
          text: primaryButtonText,
          width: 195,
          disabled: !model.selectedFile,
          onClick: () => model.finish(),
        }}
        secondaryButton={{ text: secondaryButtonText, onClick: () => model.changePicture() }}
      >
        <Flex {...getPressableProps({ pointerCallback: () => model.pressPicture() })} size={250} alignSelf="center">
          <Image src={model.picture} fallbackSrc={fallbackProfilePicture} size={250} borderRadius="circle" />
        </Flex>
        {uploadError ? <UploadError /> : <Spacer size="xlarge" />}
      </ModalDialog>
    );
  },
);

function UploadError() {
  const i18n = useService($I18n);
  return (
    <FlexCol py="base" alignItems="center">
      <Text state="error" bold textAlign="center">
        {i18n.format(texts.failed)}
      </Text>
      <Text state="secondary" textAlign="center">
        {i18n.format(texts.tryAgain)}
      </Text>
    </FlexCol>
  );
}

export function showProfilePictureModal(
  overlays: OverlayService,
  { initialPictureUrl, ...options }: ProfilePicturePreviewOptions,
): Promise<File | undefined> {
  return new Promise(resolve => {
    const overlay = overlays.showOverlay({
      view: <PreviewModal {...options} initialProfilePicUrl={initialPictureUrl} onFinished={resolve} />,
    });
    overlay.onClosedEvent.one(() => resolve(undefined)); // also if the member navigates away
  });
}

type PreviewModalProps = Omit<ProfilePictureModalProps, 'headline' | 'primaryButtonText' | 'secondaryButtonText'>;

function PreviewModal(props: PreviewModalProps) {
  const i18n = useService($I18n);
  return (
    <ProfilePictureModal
      {...props}
      headline={i18n.format(texts.headline)}
      primaryButtonText={i18n.format(texts.continue)}
      secondaryButtonText={i18n.format(texts.change)}
    />
  );
}
