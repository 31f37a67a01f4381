import type { WatchQueryFetchPolicy } from '@apollo/client';
import { Flex } from '#ui/layout/box.tsx';
import { SmileyCell } from './smiley-cell.tsx';
import { SmileyCellContent, type SmileyHandler } from './smiley-cell-content.tsx';
import { smileyGridGap, smileyGridPadding } from './smiley-grid.ts';

interface SmileyRowProps {
  smileyIds: readonly string[];
  onSmileyClick: SmileyHandler;
  smileyCellFetchPolicy?: WatchQueryFetchPolicy;
  width: number | undefined;
}

export function SmileyRow({ smileyIds, onSmileyClick, smileyCellFetchPolicy, width }: SmileyRowProps) {
  return (
    <Flex width={width} gap={smileyGridGap} mx="auto" mb={smileyGridPadding}>
      {smileyIds.map(id => (
        <SmileyCell key={id} id={id} onClick={onSmileyClick} fetchPolicy={smileyCellFetchPolicy} />
      ))}
    </Flex>
  );
}

export function SmileyRowSkeleton({ smileyCount, width }: { smileyCount: number; width: number | undefined }) {
  return (
    <Flex width={width} gap={smileyGridGap} mx="auto" mb={smileyGridPadding}>
      {Array.from({ length: smileyCount }, (_, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: they are all alike
        <SmileyCellContent key={index} />
      ))}
    </Flex>
  );
}
