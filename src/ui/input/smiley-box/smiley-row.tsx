/*
 * Draws one centred row of the smiley grid, with either smileys or placeholders. Both kinds of row
 * take the same width, gap and margin, so they are spaced alike when one replaces the other.
 */
import type { WatchQueryFetchPolicy } from '@apollo/client';
import type { SmileyFragment } from '#connection/operations/fragments/messenger.generated.ts';
import { Flex } from '#ui/layout/box.tsx';
import { SmileyCell } from './smiley-cell.tsx';
import { SmileyCellContent, type SmileyHandler } from './smiley-cell-content.tsx';
import { smileyGridGap, smileyGridPadding } from './smiley-grid.ts';

export interface SmileySource {
  /** The smileys that were loaded together. Any others are loaded one by one. */
  smileys: ReadonlyMap<string, SmileyFragment>;
  /**
   * Only matters for cells whose smiley is missing from the map.
   */
  smileyCellFetchPolicy: WatchQueryFetchPolicy;
  onSmileyClick: SmileyHandler;
}

interface SmileyRowProps extends SmileySource {
  smileyIds: readonly string[];
  width: number | undefined;
}

export function SmileyRow({ smileyIds, smileys, smileyCellFetchPolicy, onSmileyClick, width }: SmileyRowProps) {
  return (
    <Flex width={width} gap={smileyGridGap} mx="auto" mb={smileyGridPadding}>
      {smileyIds.map(id => {
        // If the row has the ids `a` and `b` and the map only holds `a`, then `b` gets a
        // `SmileyCell`, which receives just the id. Once the map holds `b` too, React replaces
        // that cell despite the equal key, because the component type differs.
        const smiley = smileys.get(id);
        return smiley ? (
          <SmileyCellContent key={id} smiley={smiley} onClick={onSmileyClick} />
        ) : (
          <SmileyCell key={id} id={id} onClick={onSmileyClick} fetchPolicy={smileyCellFetchPolicy} />
        );
      })}
    </Flex>
  );
}

export function SmileyRowSkeleton({ smileyCount, width }: { smileyCount: number; width: number | undefined }) {
  return (
    <Flex width={width} gap={smileyGridGap} mx="auto" mb={smileyGridPadding}>
      {Array.from({ length: smileyCount }, (_, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: all placeholders are the same
        <SmileyCellContent key={index} />
      ))}
    </Flex>
  );
}
