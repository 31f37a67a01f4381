/*
 * Loads the member's previous searches and lists them as pressable rows under a header. Pressing a
 * row hands its text to onSelect; what happens with it is up to the caller.
 */
import { useUncachedQuery } from '#connection/hooks/use-graphql-query.ts';
import { getPreviousSearches } from '#connection/operations/channel-list.ts';
import { useService } from '#core/container/container-context.ts';
import { $I18n } from '#core/service-ids.ts';
import { Flex, FlexCol } from '#ui/layout/box.tsx';
import { LineDivider } from '#ui/layout/line-divider.tsx';
import { getPressableProps } from '#ui/layout/press.ts';
import { Text } from '#ui/text/text.tsx';
import { CategoryHeaderRow } from '../entries/category-header-row.tsx';
import { searchTexts } from './search-texts.ts';

/** The member's recent searches, latest first. */
export function RecentSearches({ onSelect }: { onSelect: (text: string) => void }) {
  const i18n = useService($I18n);
  const { data: searches } = useUncachedQuery(getPreviousSearches, {});
  // Without data, or with an empty list, nothing is rendered, not even the header.
  if (!searches?.length) return null;
  // Reversing before the Set keeps the latest of equal searches: A, B, A, C becomes C, A, B. The
  // texts also serve as keys, so they have to be unique.
  return (
    <FlexCol flexShrink={0}>
      <CategoryHeaderRow title={i18n.format(searchTexts.recent)} height={56} />
      <div className="RecentSearches">
        {[...new Set(searches.toReversed())].map((text, index) => (
          <div key={text}>
            {index > 0 && <LineDivider />}
            <Flex
              {...getPressableProps({ pointerCallback: () => onSelect(text) })}
              className="Mur-Pressable"
              height={44}
              px="base"
              alignItems="center"
            >
              <Text numberOfLines={1}>{text}</Text>
            </Flex>
          </div>
        ))}
      </div>
    </FlexCol>
  );
}
