import { isCoarsePointer } from '#core/native/pointer.ts';
import { Box, Flex, FlexCol } from '#ui/layout/box.tsx';
import { Text } from '#ui/text/text.tsx';
import type { SlashCommandOption } from './slash-completion.ts';

interface SlashCommandRowProps {
  option: SlashCommandOption;
  isSelected: boolean;
}

export function SlashCommandRow({ option, isSelected }: SlashCommandRowProps) {
  const { autocompleteType, description } = option.data;
  const hint = `${isCoarsePointer() ? 'Klicken' : 'Tab drücken'} um Parameter zu vervollständigen`;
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
            {hint}
          </Text>
        )}
      </Flex>
      <Text type="tiny" state="secondary" numberOfLines={1}>
        {description}
      </Text>
    </FlexCol>
  );
}
