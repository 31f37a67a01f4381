import { useService } from '#core/container/container-context.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { $I18n } from '#core/service-ids.ts';
import { Flex } from '#ui/layout/box.tsx';
import { useHover } from '#ui/layout/hover.ts';
import { getPressableProps } from '#ui/layout/press.ts';
import { Text } from '#ui/text/text.tsx';
import { profileEditEvent } from '../../entries/profile-edit-event.ts';
import { $ProfilePictureUploadService } from '../../service-ids.ts';

const texts = defineTexts({
  change: { id: 'CHANGE_PROFILE_PICTURE', de: 'PROFILBILD ÄNDERN', en: 'CHANGE PROFILE PICTURE' },
});

/** Shown over the lower edge of the member's own picture. */
export function ChangeProfilePictureButton() {
  const i18n = useService($I18n);
  const upload = useService($ProfilePictureUploadService);
  const { hovered, bind } = useHover();
  const change = () =>
    upload.selectAndUploadProfilePicture({
      onUploadClick: () => profileEditEvent.track('ProfileEdit_ChangeProfileImage'),
    });
  return (
    <Flex position="absolute" insetX={0} bottom={0} justifyContent="center" pointerEvents="none">
      <Flex {...getPressableProps({ pointerCallback: change })} {...bind} pointerEvents="auto" p="minor">
        <Flex
          className="content-is-dark"
          px="minor"
          py="tiny"
          borderRadius="large"
          bg={hovered ? 'black-transparent-660' : 'black-transparent-440'}
        >
          <Text type="body2" bold>
            {i18n.format(texts.change)}
          </Text>
        </Flex>
      </Flex>
    </Flex>
  );
}
