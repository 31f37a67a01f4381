import type { SearchChannelGroup } from '../entries/channel-records.ts';

/**
 * Whether a channel matches the typed text. A single letter is only compared with names, because nearly every channel
 * has a keyword that begins with it.
 */
export function matchesSearchText({ name, info }: SearchChannelGroup, text: string): boolean {
  const searched = text.toLowerCase();
  const matches = (word: string) => word.toLowerCase().startsWith(searched);
  return matches(name) || (searched.length > 1 && [...info.categoryNames, ...info.searchKeywords].some(matches));
}
