import type { ReactNode } from 'react';
import { Flex } from '#ui/layout/box.tsx';
import { Text } from '#ui/text/text.tsx';
import { useContentClass } from '#ui/theme/theme-scope.tsx';

interface TitledAdornmentRowProps {
  title: string;
  adornmentRight?: ReactNode;
}

/** The heading of a group of rows. */
export function TitledAdornmentRow({ title, adornmentRight }: TitledAdornmentRowProps) {
  // The background is translucent in the dark theme, so the text colour depends on the theme instead of the background.
  const contentClass = useContentClass('transparent');
  return (
    <Flex
      bg="hairlineAtom"
      borderRadius="base"
      py="tiny"
      pl="minor"
      pr="base"
      mx="small"
      my="minor"
      alignItems="center"
      justifyContent="space-between"
    >
      <Flex className={contentClass}>
        <Text type="body2" state="secondary" bold heading={2}>
          {title}
        </Text>
      </Flex>
      <Flex className={contentClass}>{adornmentRight}</Flex>
    </Flex>
  );
}
