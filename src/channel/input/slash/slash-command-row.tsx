import { useService } from '#core/container/container-context.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { isCoarsePointer } from '#core/native/pointer.ts';
import { $I18n } from '#core/service-ids.ts';
import { Box, Flex, FlexCol } from '#ui/layout/box.tsx';
import { Text } from '#ui/text/text.tsx';
import type { SlashCommandOption } from './slash-completion.ts';

const texts = defineTexts({
  ownInput: { id: 'slash.own-input', de: 'Aktuelle Eingabe', en: 'Your input' },
  clickToComplete: {
    id: 'slash.click-to-complete',
    de: 'Klicken um Parameter zu vervollständigen',
    en: 'Click to complete the parameter',
  },
  tabToComplete: {
    id: 'slash.tab-to-complete',
    de: 'Tab drücken um Parameter zu vervollständigen',
    en: 'Press Tab to complete the parameter',
  },
});

interface SlashCommandRowProps {
  option: SlashCommandOption;
  isSelected: boolean;
}

export function SlashCommandRow({ option, isSelected }: SlashCommandRowProps) {
  const i18n = useService($I18n);
  const { autocompleteType, description = i18n.format(texts.ownInput) } = option.data;
  return (
    <FlexCol minWidth={0} flex={1}>
      <Flex alignItems="center" gap="small">
        <Text numberOfLines={1}>{`/${option}`}</Text>
        {autocompleteType !== 'none' && (
          <Box px="small" borderRadius="large" bg="contentBg" flexShrink={0}>
            <Text type="tiny" state="secondary">
              {autocompleteType.toUpperCase()}
            </Text>
          </Box>
        )}
        {autocompleteType !== 'none' && isSelected && (
          <Text type="tiny" state="tertiary" numberOfLines={1}>
            {i18n.format(isCoarsePointer() ? texts.clickToComplete : texts.tabToComplete)}
          </Text>
        )}
      </Flex>
      <Text type="tiny" state="secondary" numberOfLines={1}>
        {description}
      </Text>
    </FlexCol>
  );
}
