/*
 * Draws sections of smileys as a single virtual list that mixes headers, smiley rows, placeholder
 * rows and a button. The model supplies the flat list of items and the grid, and it hears about
 * the size of the container through `handleLayout`. The width of that grid goes into the headers
 * and both kinds of rows, so that they line up in one centred column.
 */
import { useCallback } from 'react';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { failUnexpectedCase } from '#core/foundation/assertion-error.ts';
import { Flex, FlexCol } from '#ui/layout/box.tsx';
import { VirtualList } from '#ui/lists/virtual-list.tsx';
import { Text } from '#ui/text/text.tsx';
import { ExploreMoreSmileysButton } from './explore-more-smileys-button.tsx';
import { smileyGridPadding } from './smiley-grid.ts';
import type { SmileyListItem, SmileySection } from './smiley-list-items.ts';
import { SmileyListModel } from './smiley-list-model.ts';
import { SmileyRow, SmileyRowSkeleton, type SmileySource } from './smiley-row.tsx';

interface SmileyListProps extends SmileySource {
  /**
   * The component function doesn't read the sections. It draws `model.itemList` instead.
   */
  sections: readonly SmileySection[];
}

export const SmileyList = createInjectedComponent(
  { name: 'SmileyList', model: SmileyListModel, props: declareProps<SmileyListProps>() },
  function SmileyList({ model, smileys, smileyCellFetchPolicy, onSmileyClick }) {
    // Undefined as long as the model has no grid. Headers and rows then get no width of their own.
    const width = model.grid?.width;
    // Stays the same function until the smiley source or the width changes, so other renders don't
    // hand the list a new `renderItem`.
    const renderItem = useCallback(
      ({ item }: { item: SmileyListItem }) => {
        switch (item.type) {
          case 'Header':
            return <SmileySectionHeader text={item.text} width={width} />;
          case 'SmileyRow':
            return (
              <SmileyRow smileyIds={item.smileyIds} {...{ smileys, smileyCellFetchPolicy, onSmileyClick, width }} />
            );
          case 'SmileyRowSkeleton':
            return <SmileyRowSkeleton smileyCount={item.smileyCount} width={width} />;
          case 'SmileyTradeButton':
            return <ExploreMoreSmileysButton />;
          default:
            return failUnexpectedCase(item);
        }
      },
      [smileys, smileyCellFetchPolicy, onSmileyClick, width],
    );
    return (
      <FlexCol flex={1} minHeight={0} onLayout={model.handleLayout}>
        <VirtualList data={model.itemList} renderItem={renderItem} gapTop={smileyGridPadding} />
      </FlexCol>
    );
  },
);

function SmileySectionHeader({ text, width }: { text: string; width: number | undefined }) {
  return (
    <Flex width={width} mx="auto" mb="tiny">
      <Text type="tiny" state="tertiary" bold heading={2}>
        {text}
      </Text>
    </Flex>
  );
}
