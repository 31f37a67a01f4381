import { useService } from '#core/container/container-context.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { $I18n } from '#core/service-ids.ts';
import { createIcon } from '#ui/icons/create-icon.tsx';
import { line } from '#ui/icons/glyph.tsx';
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

const IconWarning = createIcon(
  line('M13 4.6l7.9 13.6a1.2 1.2 0 0 1-1 1.8H4.1a1.2 1.2 0 0 1-1-1.8L11 4.6a1.2 1.2 0 0 1 2 0zM12 10v4M12 17v.01'),
  'IconWarning',
);

/** Shown below a message that couldn't be sent, with a button to send it again. */
export function RetryRow({ retry }: { retry: () => void }) {
  const i18n = useService($I18n);
  const { isStackedLayout } = useConversationContext();
  const side = isStackedLayout ? 0 : 8;
  return (
    <Flex justifyContent="flex-end" alignItems="center" gap="tiny" pl={120 + side} pr={side}>
      <IconWarning type="attention" />
      <Text type="tiny" state="tertiary">
        {i18n.format(texts.notSent)}
        <Text type="tiny" state="highlighted" bold onPress={retry}>
          {i18n.format(texts.retry)}
        </Text>
      </Text>
    </Flex>
  );
}
