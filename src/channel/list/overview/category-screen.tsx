/*
 * Reads the category's id and grouping from the route and loads up to 100 of its channels.
 * Category asks the cache for the name in the title, while the live list first shows what an
 * earlier query has left in the cache and then the full answer. ListOrPlaceholder passes the
 * loaded category on to CategoryChannelList.
 */
import { useState } from 'react';
import { useGraphQlQuery } from '#connection/hooks/use-graphql-query.ts';
import { getChannelListCategory, getChannelListCategoryHeader } from '#connection/operations/channel-list.ts';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { useOnceShown } from '#core/container/use-once-shown.ts';
import { $I18n } from '#core/service-ids.ts';
import { getPixelDensity } from '#shell/user-image/user-image-type.ts';
import { $ChannelListService } from '../../service-ids.ts';
import { channelListNavigation } from '../channel-list-router.ts';
import { readableGroups } from '../entries/channel-records.ts';
import { ExpansionScope } from '../entries/expanded-groups.tsx';
import { ListOrPlaceholder } from '../entries/list-or-placeholder.tsx';
import { useLiveChannelList } from '../refresh/live-channel-list.ts';
import { CategoryChannelList } from './category-channel-list.tsx';
import { categoryTitles } from './category-titles.ts';

/** The numbers of channels per category that the tabs request. Their answers may be in the cache. */
const CACHED_AMOUNTS = [9, 4];

/** All channels of a category. */
export function CategoryScreen() {
  const params = channelListNavigation.useParams('category');
  const { pop } = channelListNavigation.useRouter();
  useOnceShown(() => {
    if (!params) pop(); // they are only missing after opening by URL
  });
  return params && <Category {...params} />;
}

interface CategoryProps {
  readonly id: string;
  readonly grouped: boolean;
}

const Category = createInjectedComponent(
  { name: 'Category', inject: { i18n: $I18n, service: $ChannelListService }, props: declareProps<CategoryProps>() },
  function Category({ i18n, service, id, grouped }) {
    // This query never goes to the network. If the cache has no header, the title is formatted
    // with an empty name.
    const { data: header } = useGraphQlQuery(getChannelListCategoryHeader, { categoryId: id }, 'cache-only');
    const name = header?.name ?? '';
    const title = i18n.format(categoryTitles(id).screen, { category: name });
    // The title is the dependency, so the bar is configured again when the name turns up.
    channelListNavigation.useConfigureNavBar({ title }, [title]);

    const variables = { categoryId: id, pixelDensity: getPixelDensity() };
    // The cached answers are tried in the order 100, 9, 4, so the longest one wins. After a visit
    // to a tab that requested 4 channels, those 4 appear at once and are replaced when the answer
    // for 100 arrives.
    const list = useLiveChannelList({
      operation: getChannelListCategory,
      variables: { ...variables, groupAmount: 100 },
      cachedVariables: [100, ...CACHED_AMOUNTS].map(groupAmount => ({ ...variables, groupAmount })),
      groupsOf: category => readableGroups(category?.channelGroups),
      // Pauses the separate channel updates while another screen lies on top of this one.
      isActive: () => service.topPath === 'category',
    });
    // Kept outside of ListOrPlaceholder, so the choice survives when the content below is mounted
    // again.
    const [showsEmptyGroups, setShowsEmptyGroups] = useState(false);
    return (
      <ExpansionScope>
        <ListOrPlaceholder list={list}>
          {category => (
            <CategoryChannelList
              {...{ list, category, grouped, showsEmptyGroups }}
              onToggleEmptyGroups={() => setShowsEmptyGroups(!showsEmptyGroups)}
            />
          )}
        </ListOrPlaceholder>
      </ExpansionScope>
    );
  },
);
