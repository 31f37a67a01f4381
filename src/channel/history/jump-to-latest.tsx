import { useService } from '#core/container/container-context.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { $I18n } from '#core/service-ids.ts';
import { TextPillButton } from '#ui/controls/buttons/text-pill-button.tsx';
import { Flex } from '#ui/layout/box.tsx';

const texts = defineTexts({
  latest: { id: 'channel.jumpToLatest', de: 'Neueste Nachrichten', en: 'Latest messages' },
});

export function JumpToLatest({ onPress }: { onPress: () => void }) {
  const i18n = useService($I18n);
  return (
    <Flex position="absolute" bottom={8} insetX={0} justifyContent="center">
      <TextPillButton text={i18n.format(texts.latest)} onPress={onPress} />
    </Flex>
  );
}
