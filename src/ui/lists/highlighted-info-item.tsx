import type { ReactNode } from 'react';
import { Flex, FlexCol } from '#ui/layout/box.tsx';
import { Text } from '#ui/text/text.tsx';

interface HighlightedInfoItemProps {
  item: {
    /** A number or a small picture that stands out on the left. */
    readonly highlightContent: ReactNode;
    readonly header?: ReactNode;
    readonly textContent: ReactNode;
  };
}

/** A card with a single piece of information. */
export function HighlightedInfoItem({ item: { highlightContent, header, textContent } }: HighlightedInfoItemProps) {
  return (
    <Flex p="minor" my="minor" borderRadius="minor" shadow="Shadow2" bg="contentLightBg">
      <FlexCol width={40} flexShrink={0} mr="base">
        {highlightContent}
      </FlexCol>
      <FlexCol flex={1} minWidth={0}>
        {header && (
          <Text bold mb="tiny">
            {header}
          </Text>
        )}
        {textContent}
      </FlexCol>
    </Flex>
  );
}
