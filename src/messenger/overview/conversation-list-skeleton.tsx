import { SkeletonPulse } from '#ui/feedback/skeleton-pulse.tsx';
import { Box, Flex, FlexCol } from '#ui/layout/box.tsx';
import { LineDivider } from '#ui/layout/line-divider.tsx';

/** The widths of the nick and the text in each row, in px. */
const widths = [
  [118, 168],
  [68, 198],
  [118, 168],
  [68, 198],
  [118, 168],
  [118, 168],
] as const;

/** Grey placeholder rows, shown while conversations are loading. */
export function ConversationListSkeleton({ amount }: { amount: number }) {
  return (
    <FlexCol flex={1} minHeight={0} overflow="hidden">
      <SkeletonPulse>
        {Array.from({ length: amount }, (_, row) => {
          const [nickWidth, textWidth] = widths[row % widths.length]!;
          return (
            // biome-ignore lint/suspicious/noArrayIndexKey: the rows are interchangeable
            <Flex key={row} position="relative" height={96} px="base" gap="base">
              <Box size={56} mt={18} bg="skeleton" borderRadius="circle" />
              <FlexCol mt={27} gap="minor">
                <Box width={nickWidth} height={16} bg="skeleton" borderRadius={5} />
                <Box width={textWidth} height={12} bg="skeleton" borderRadius={5} />
              </FlexCol>
              <Box position="absolute" bottom={0} right={0} left={84}>
                <LineDivider />
              </Box>
            </Flex>
          );
        })}
      </SkeletonPulse>
    </FlexCol>
  );
}
