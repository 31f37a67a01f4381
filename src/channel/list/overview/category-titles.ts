/*
 * Maps a category's id to the three messages that its screen needs. Ids with wording of their own
 * are found in a map, and the others share general messages that contain the category's name.
 * Callers format the result with the name as the category parameter, whether or not the message
 * uses it.
 */
import { defineTexts } from '#core/i18n/define-texts.ts';
import type { MessageDescriptor } from '#core/i18n/message-descriptor.ts';

const texts = defineTexts({
  all: { id: 'HEADER_ALL_IN_CATEGORY', de: 'Alle {category}-Channels', en: 'All {category} channels' },
  allLast: { id: 'HEADER_ALL_LAST', de: 'Alle letzten Channels', en: 'All recent channels' },
  allRecommended: { id: 'HEADER_ALL_RECOMMENDED', de: 'Alle empfohlenen Channels', en: 'All recommended channels' },
  allFriends: { id: 'HEADER_ALL_FRIENDS', de: 'Alle Channels mit Freunden', en: 'All channels with friends' },
  top: { id: 'channellist.header.category.top', de: 'Top {category}-Channels', en: 'Top {category}-channels' },
  more: { id: 'channellist.header.category.more', de: 'Weitere {category}-Channels', en: 'More {category}-channels' },
  topLast: { id: 'channellist.header.last.top', de: 'Top letzte Channels', en: 'Top recent channels' },
  moreLast: { id: 'channellist.header.last.more', de: 'Weitere letzte Channels', en: 'More recent channels' },
  topRecommended: {
    id: 'channellist.header.recommended.top',
    de: 'Top empfohlene Channels',
    en: 'Top recommended channels',
  },
  moreRecommended: {
    id: 'channellist.header.recommended.more',
    de: 'Weitere empfohlene Channels',
    en: 'More recommended channels',
  },
});

/**
 * The first is for the navigation bar, the other two for the headers above the parts of the list.
 */
interface CategoryTitles {
  readonly screen: MessageDescriptor;
  readonly top: MessageDescriptor;
  readonly more: MessageDescriptor;
}

const general: CategoryTitles = { screen: texts.all, top: texts.top, more: texts.more };
/**
 * Keys must be in lower case, because categoryTitles converts the id before the lookup:
 * "lastVisited" finds "lastvisited". Friends replace just the screen's title, so their two headers
 * are still built from the category's name.
 */
const special = new Map<string, CategoryTitles>([
  ['lastvisited', { screen: texts.allLast, top: texts.topLast, more: texts.moreLast }],
  ['recommended', { screen: texts.allRecommended, top: texts.topRecommended, more: texts.moreRecommended }],
  ['friends', { ...general, screen: texts.allFriends }],
]);

/** Returns the titles for the screen of a category and its two parts. Most of them contain the category's name. */
export const categoryTitles = (categoryId: string): CategoryTitles => special.get(categoryId.toLowerCase()) ?? general;
