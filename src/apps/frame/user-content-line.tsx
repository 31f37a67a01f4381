import { useService } from '#core/container/container-context.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { $I18n } from '#core/service-ids.ts';
import { Flex } from '#ui/layout/box.tsx';
import { Text } from '#ui/text/text.tsx';
import { userContentLineHeight } from './user-content-line-height.ts';

export const userContentTexts = defineTexts({
  title: { id: 'global-apps.user-content', de: 'Nutzergenerierter Inhalt', en: 'User generated content' },
});

/** Marks an app as made by members, so that nobody mistakes it for a part of the client. */
export function UserContentLine() {
  const i18n = useService($I18n);
  return (
    <Flex height={userContentLineHeight} flexShrink={0} placeItems="center">
      <Text type="tiny" state="secondary">
        {i18n.format(userContentTexts.title)}
      </Text>
    </Flex>
  );
}
