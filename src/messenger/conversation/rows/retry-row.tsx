import { useService } from '#core/container/container-context.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { $I18n } from '#core/service-ids.ts';
import { Flex } from '#ui/layout/box.tsx';
import { Text } from '#ui/text/text.tsx';
import { useConversationContext } from '../conversation-context.ts';

const texts = defineTexts({
  notSent: {
    id: 'messenger.conversation.retry-send1',
    de: 'Konnte nicht gesendet werden, ',
    en: 'Unable to send message, ',
  },
  retry: { id: 'messenger.conversation.retry-send2', de: 'erneut versuchen.', en: 'retry.' },
});

/** Stands below a message that didn't get through. */
export function RetryRow({ retry }: { retry: () => void }) {
  const i18n = useService($I18n);
  const { isStackedLayout } = useConversationContext();
  const side = isStackedLayout ? 0 : 8;
  return (
    <Flex justifyContent="flex-end" alignItems="center" pl={120 + side} pr={side}>
      <Text type="tiny" state="tertiary">
        {i18n.format(texts.notSent)}
        <Text type="tiny" state="highlighted" bold onPress={retry}>
          {i18n.format(texts.retry)}
        </Text>
      </Text>
    </Flex>
  );
}
