import type {
  ChannelListCategorySetting,
  ClientSettings,
  ContactListTab,
  MacroBoxSettingsEntry as MacroBoxSettingsEntryRecord,
} from '#connection/schema.generated.ts';

export type ContactListTabEntry = Omit<ContactListTab, '__typename'>;
export type ChannelListCategoryEntry = Omit<ChannelListCategorySetting, '__typename'>;
export type MacroBoxSettingsEntry = Omit<MacroBoxSettingsEntryRecord, '__typename'>;

type PlainSettings = {
  [TName in Exclude<keyof ClientSettings, '__typename'>]-?: NonNullable<ClientSettings[TName]>;
};

/** The service's settings for the member as the client stores them, under the service's names. */
export interface ClientSettingValues
  extends Omit<
    PlainSettings,
    'contactListTabs' | 'channelListCategories' | `macroBox${string}Entries` | 'navIconSlot'
  > {
  contactListTabs: { readonly tabs: readonly ContactListTabEntry[] };
  channelListCategories: { readonly categories: readonly ChannelListCategoryEntry[] };
  macroBoxQuickAccessEntries: readonly MacroBoxSettingsEntry[];
  macroBoxInteractionEntries: readonly MacroBoxSettingsEntry[];
  /** Null until the member has chosen an entry. */
  navIconSlot: string | null;
}

export type SettingName = keyof ClientSettingValues;
