import { defineOperation } from '../client/graphql-operation.ts';
import {
  AddPreviousSearchDocument,
  ExactMatchChannelSearchDocument,
  FilteredChannelGroupsByPrefixAndCategoryDocument,
  GetChannelCategoriesDocument,
  GetChannelGroupsDocument,
  GetChannelListCategoryDocument,
  GetChannelListCategoryHeaderDocument,
  GetDashboardChannelGroupsDocument,
  GetGameChannelsDocument,
  GetPreviousSearchesDocument,
  GetRecommendedChannelsDocument,
} from './channel-list.generated.ts';

export const exactMatchChannelSearch = defineOperation(ExactMatchChannelSearchDocument, ['channel', 'channelGroup']);
export const filteredChannelGroupsByPrefixAndCategory = defineOperation(
  FilteredChannelGroupsByPrefixAndCategoryDocument,
  ['channel', 'channelGroups'],
);
export const getRecommendedChannels = defineOperation(GetRecommendedChannelsDocument, [
  'channel',
  'recommendedCategories',
]);
export const getChannelCategories = defineOperation(GetChannelCategoriesDocument, ['channel', 'categories']);
export const getGameChannels = defineOperation(GetGameChannelsDocument, ['channel', 'gameCategories']);
export const getChannelListCategoryHeader = defineOperation(GetChannelListCategoryHeaderDocument, [
  'channel',
  'category',
]);
export const getChannelListCategory = defineOperation(GetChannelListCategoryDocument, ['channel', 'category']);
export const getChannelGroups = defineOperation(GetChannelGroupsDocument, ['channel', 'channelGroupsByIds']);
export const getDashboardChannelGroups = defineOperation(GetDashboardChannelGroupsDocument, [
  'channel',
  'dashboardChannelGroups',
]);
export const getPreviousSearches = defineOperation(GetPreviousSearchesDocument, ['channel', 'previousSearches']);
export const addPreviousSearch = defineOperation(AddPreviousSearchDocument, ['channel', 'addPreviousSearch']);
