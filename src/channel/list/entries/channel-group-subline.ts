import type { I18n } from '#core/i18n/i18n.ts';
import type { ListedChannelGroup } from './channel-records.ts';
import { entryTexts } from './entry-texts.ts';

/** Returns the channel's category or its short description. */
export function channelGroupSubline(
  { shortDescription, mainCategoryName, isMyChannel }: ListedChannelGroup['info'],
  i18n: I18n,
  shouldUseShortDescription: boolean,
): string {
  if (shouldUseShortDescription) return shortDescription ?? '';
  const kind = mainCategoryName
    ? `${mainCategoryName}-Channel`
    : isMyChannel
      ? 'MyChannel'
      : i18n.format(entryTexts.temporary);
  return isMyChannel ? `${kind} · ${i18n.format(entryTexts.ofMember)}` : kind;
}
