import { useService } from '#core/container/container-context.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { $I18n } from '#core/service-ids.ts';
import { TypingDots } from '#ui/chat/typing-dots.tsx';
import { Flex } from '#ui/layout/box.tsx';
import { Text } from '#ui/text/text.tsx';

const texts = defineTexts({ typing: { id: 'TYPING', de: 'Tippt', en: 'Typing' } });

/** Shown while the partner is typing. */
export function TypingIndicator() {
  const i18n = useService($I18n);
  return (
    <Flex height={16} alignItems="center" flexShrink={0}>
      <Text type="tiny" state="tertiary">
        {i18n.format(texts.typing)}
      </Text>
      <TypingDots type="tiny" state="tertiary" />
    </Flex>
  );
}
