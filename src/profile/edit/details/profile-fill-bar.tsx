import { useService } from '#core/container/container-context.ts';
import { namedObserver } from '#core/container/named-observer.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { $I18n } from '#core/service-ids.ts';
import { CircularProgress } from '#ui/feedback/circular-progress.tsx';
import { Flex, FlexCol } from '#ui/layout/box.tsx';
import { Text } from '#ui/text/text.tsx';
import type { ProfileDetailsEditor } from '../profile-details-editor.ts';

const texts = defineTexts({
  title: { id: 'EDIT_PROFILE_PROGRESS_TITLE', de: 'Vervollständige dein Profil!', en: 'Complete your profile!' },
  text: {
    id: 'EDIT_PROFILE_PROGRESS_TEXT',
    de: 'Mach’ dich interessant und erhöhe die Chance, angeschrieben zu werden.',
    en: 'Make yourself interesting und increase your chances of getting messaged.',
  },
});

/** Shows how much of the profile is filled in. */
export const ProfileFillBar = namedObserver<{ editor: ProfileDetailsEditor }>('ProfileFillBar', ({ editor }) => {
  const i18n = useService($I18n);
  return (
    <Flex flexShrink={0} alignItems="center" gap="base" p="base" bg="contentLightBg" shadow="Shadow1">
      <FlexCol flex={1} minWidth={0}>
        <Text bold>{i18n.format(texts.title)}</Text>
        <Text state="tertiary">{i18n.format(texts.text)}</Text>
      </FlexCol>
      <CircularProgress ariaLabel={i18n.format(texts.title)} percentage={Math.round(editor.progress * 100)} size={56}>
        {percentage => <Text type="tiny" bold>{`${percentage}%`}</Text>}
      </CircularProgress>
    </Flex>
  );
});
