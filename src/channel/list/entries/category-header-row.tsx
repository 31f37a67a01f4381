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
    <Flex ariaRole="group" ariaLabel={title} height={height} alignItems="flex-end" pb="minor" pl="base">
      {/* As high as the title, so that the button doesn't move it. */}
      <Flex flex={1} minWidth={0} height="var(--lineHeight-body2)" alignItems="center" justifyContent="space-between">
        <Text type="body2" state="tertiary" bold heading={2} numberOfLines={1}>
          {title.toUpperCase()}
        </Text>
        {button}
      </Flex>
    </Flex>
  );
}
