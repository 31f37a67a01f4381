/*
 * Builds the ClientSetting objects for everything the service stores for the member, each with a
 * default value and, where needed, options for reading, merging and sending. Lists need the most
 * care: read passes them through onlyRecords, merge combines the member's change with a list
 * changed on another device, and toInput reduces the entries to the fields that are sent. The
 * settings share one connection, and navIconSlot also gets the cache that holds a value per
 * member.
 */
import type { AuthenticatedClientService } from '#connection/client/authenticated-client-service.ts';
import {
  ConversationListFilterType,
  InitialJoinBehavior,
  PrivateMessageReplyBehavior,
  SoundEvent,
} from '#connection/schema.generated.ts';
import { onlyRecords } from '#core/foundation/lists.ts';
import { ClientSetting, type ClientSettingOptions } from './client-setting.ts';
import type { ClientSettingValues, MacroBoxSettingsEntry, SettingName } from './client-setting-values.ts';
import type { MemberValueCache } from './member-value-cache.ts';
import { mergeLists } from './merge-lists.ts';

type MacroBoxEntries = readonly MacroBoxSettingsEntry[];

const macroBoxOptions = {
  read: onlyRecords<MacroBoxSettingsEntry>,
  // Matches entries by id, because the same entry arrives from the service as a new object. If the
  // member switches on a in [a, b] while another device reorders the list to [b, a], the result is
  // [b, a] with a switched on.
  merge: (before: MacroBoxEntries, after: MacroBoxEntries, remote: MacroBoxEntries) =>
    mergeLists(before, after, remote, ({ id }) => id),
  toInput: (entries: MacroBoxEntries) => ({
    entries: entries.map(({ id, active }) => ({ id, active })),
  }),
};

/** Creates the settings that the service stores for the member, with their default values. */
export function createMemberSettings(
  connection: AuthenticatedClientService,
  slotCache: MemberValueCache<ClientSettingValues['navIconSlot']>,
) {
  const setting = <TName extends SettingName>(
    name: TName,
    defaultValue: ClientSettingValues[TName],
    options?: ClientSettingOptions<TName>,
  ) => new ClientSetting(connection, name, defaultValue, options);

  // The merge for enabledSoundEvents needs no key function, because enum values compare equal by
  // themselves. With [A, B] before, [A] after and [A, B, C] from the service, it gives [A, C].
  return {
    contactListTabs: setting(
      'contactListTabs',
      { tabs: [] },
      {
        read: ({ tabs }) => ({ tabs: onlyRecords(tabs) }),
        // mergeLists works on bare arrays, so the tabs are unwrapped and wrapped again. Tabs that
        // the member hasn't changed must stay the same objects in before and after, otherwise they
        // count as changes and win over the remote ones.
        merge: (before, after, remote) => ({
          tabs: mergeLists(before.tabs, after.tabs, remote.tabs, ({ tab }) => tab),
        }),
        toInput: ({ tabs }) => ({ tabs: tabs.map(({ tab, active }) => ({ tab, active })) }),
      },
    ),
    channelListCategories: setting(
      'channelListCategories',
      { categories: [] },
      {
        debounceDuration: 1000,
        read: ({ categories }) => ({ categories: onlyRecords(categories) }),
        merge: (before, after, remote) => ({
          categories: mergeLists(before.categories, after.categories, remote.categories, ({ category }) => category),
        }),
        toInput: ({ categories }) => ({ categories: categories.map(({ category, active }) => ({ category, active })) }),
      },
    ),
    initialJoinBehavior: setting('initialJoinBehavior', InitialJoinBehavior.DISABLED_UNTIL_JOIN),
    conversationListFilterType: setting('conversationListFilterType', ConversationListFilterType.ALL_MESSAGES, {
      debounceDuration: 0,
      resetValueOnError: false,
    }),
    enabledSoundEvents: setting(
      'enabledSoundEvents',
      [SoundEvent.FriendRequestAccepted, SoundEvent.NewMessageReceived],
      { merge: (before, after, remote) => [...mergeLists(before, after, remote)] },
    ),
    mentorBarExtended: setting('mentorBarExtended', true),
    privateMessageReplyBehavior: setting('privateMessageReplyBehavior', PrivateMessageReplyBehavior.MESSENGER),
    macroBoxQuickAccessEntries: setting('macroBoxQuickAccessEntries', [], macroBoxOptions),
    macroBoxInteractionEntries: setting('macroBoxInteractionEntries', [], macroBoxOptions),
    macroBoxEnabled: setting('macroBoxEnabled', false),
    navIconSlot: setting('navIconSlot', null, { cache: slotCache }),
  };
}
