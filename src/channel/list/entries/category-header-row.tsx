import type { ReactNode } from 'react';
import { Flex } from '#ui/layout/box.tsx';
import { Text } from '#ui/text/text.tsx';

interface CategoryHeaderRowProps {
  title: string;
  button?: ReactNode;
  height: number;
}

export function CategoryHeaderRow({ title, button, height }: CategoryHeaderRowProps) {
  return (
    <Flex
      ariaRole="group"
      ariaLabel={title}
      height={height}
      alignItems="flex-end"
      justifyContent="space-between"
      pb="minor"
      pl="base"
    >
      <Text type="body2" state="tertiary" bold heading={2} numberOfLines={1}>
        {title.toUpperCase()}
      </Text>
      {button}
    </Flex>
  );
}
