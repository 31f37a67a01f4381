import { useService } from '#core/container/container-context.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { $I18n } from '#core/service-ids.ts';
import { FlexCol } from '#ui/layout/box.tsx';
import { Image } from '#ui/media/image.tsx';
import { ModalWrapper } from '#ui/overlays/modal.tsx';
import uploadingPicture from '#ui/pictures/uploading.svg';
import { Text } from '#ui/text/text.tsx';

const texts = defineTexts({
  uploading: { id: 'UPLOADING_PROFILE_PICTURE', de: 'Bild wird hochgeladen...', en: 'Uploading picture...' },
});

export function UploadProgressModal() {
  const i18n = useService($I18n);
  return (
    <ModalWrapper fillHeight>
      <FlexCol flex={1} placeItems="center" gap="base">
        <Image src={uploadingPicture} width={69} height={62} resizeMode="contain" />
        <Text state="secondary" bold>
          {i18n.format(texts.uploading)}
        </Text>
      </FlexCol>
    </ModalWrapper>
  );
}
