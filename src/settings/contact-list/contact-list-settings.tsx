/*
 * Shows the tabs of the contact list as sortable rows with switches, and saves through the client
 * settings service. The component keeps no copy of the list: each change derives a new list from
 * the current entries, logs an event and passes the whole list on. Tabs without a known name are
 * skipped only while drawing, so changes are still worked out from the full list.
 */
import { ContactListType } from '#connection/schema.generated.ts';
import { useLogEvent } from '#core/analytics/use-log-event.ts';
import { createInjectedComponent } from '#core/container/injected-component.tsx';
import { warnUnexpectedCase } from '#core/foundation/assertion-error.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import type { MessageDescriptor } from '#core/i18n/message-descriptor.ts';
import { $I18n } from '#core/service-ids.ts';
import { AwaitAnswer } from '#ui/feedback/await-answer.tsx';
import { ScrollView } from '#ui/layout/scroll-view.tsx';
import { $SnackbarService } from '#ui/service-ids.ts';
import type { ContactListTabEntry } from '../client-settings/client-setting-values.ts';
import { $ClientSettingsService } from '../service-ids.ts';
import { moveEntry } from '../shared/move-entry.ts';
import { ReorderableSettingsList } from '../shared/reorderable-settings-list.tsx';

const contactListTexts = defineTexts({
  friends: { id: 'settings.contactListSettings.tabs.friends', de: 'Freunde', en: 'Friends' },
  latest: { id: 'settings.contactListSettings.tabs.latest', de: 'Letzte Kontakte', en: 'Latest contacts' },
  mentee: { id: 'settings.contactListSettings.tabs.mentee', de: 'Mentorsystem', en: 'Mentor system' },
  picora: { id: 'settings.contactListSettings.tabs.picora', de: 'Picora', en: 'Picora' },
  watchlist: { id: 'settings.contactListSettings.tabs.watchlist', de: 'Merkliste', en: 'Watchlist' },
  visibleTitle: {
    id: 'settings.contactListSettings.visible.title',
    de: 'Angezeigte Kontaktarten',
    en: 'Visible contact types',
  },
});

interface ContactListTabName {
  readonly label: MessageDescriptor;
  /** The tab's name in analytics. */
  readonly event: string;
}

/**
 * The map is partial, so a lookup can give undefined and callers have to handle that. The event
 * names are separate from the labels and don't follow them: the latest contacts are reported as
 * "LastContacts".
 */
const tabNames: Readonly<Partial<Record<ContactListType, ContactListTabName>>> = {
  [ContactListType.FRIENDS]: { label: contactListTexts.friends, event: 'Friends' },
  [ContactListType.WATCHLIST]: { label: contactListTexts.watchlist, event: 'Watchlist' },
  [ContactListType.PICORA]: { label: contactListTexts.picora, event: 'Picora' },
  [ContactListType.MENTEE]: { label: contactListTexts.mentee, event: 'Mentees' },
  [ContactListType.LATEST]: { label: contactListTexts.latest, event: 'LastContacts' },
};

/** Returns undefined for a tab newer than this client. Such a tab isn't listed but keeps its position. */
function findTabName(tab: ContactListType): ContactListTabName | undefined {
  const name = tabNames[tab];
  // The cast is needed because a failed lookup doesn't narrow the type of the tab for the
  // compiler.
  if (!name) warnUnexpectedCase(tab as never);
  return name;
}

/** Lets the member choose and sort the tabs of the contact list. */
export const ContactListSettings = createInjectedComponent(
  {
    name: 'ContactListSettings',
    inject: { i18n: $I18n, settings: $ClientSettingsService, snackbars: $SnackbarService },
  },
  function ContactListSettings({ i18n, settings, snackbars }) {
    // This hook has to stay above the early return below, since React expects the same hooks in
    // each render.
    const logEvent = useLogEvent();
    const { contactListTabEntries: entries, record } = settings;
    // The event is logged before the save starts, so it is recorded even if saving fails. A failed
    // save ends in a generic error message and isn't passed on to the caller.
    const save = (tabs: readonly ContactListTabEntry[], event: string) => {
      logEvent('Contacts_Settings', event);
      settings.setContactListTabs({ tabs }).catch(() => snackbars.showGenericError());
    };
    if (record.state !== 'known') return <AwaitAnswer answer={record.state} onRetry={record.refetch} />;
    return (
      <ScrollView size="full" pb="xxxlarge">
        <ReorderableSettingsList
          title={i18n.format(contactListTexts.visibleTitle)}
          items={entries.flatMap(({ tab, active, toggleable }) => {
            // An empty array makes flatMap leave the row out, while a single object becomes one
            // row.
            const name = findTabName(tab);
            if (!name) return [];
            // Maps over all entries and not just the drawn rows, so that unnamed tabs are saved
            // unchanged. Turning off the watchlist reports "Watchlist_Deactivated".
            const switchTo = (isOn: boolean) =>
              save(
                entries.map(entry => (entry.tab === tab ? { ...entry, active: isOn } : entry)),
                `${name.event}_${isOn ? 'Activated' : 'Deactivated'}`,
              );
            // The tab doubles as the row's id, which is how the reorder handler below finds the
            // entry to move.
            return { uniqueId: tab, title: i18n.format(name.label), checked: active, toggleable, onChanged: switchTo };
          })}
          onItemOrderChanged={(tab, target) =>
            save(
              moveEntry(entries, entry => entry.tab, tab, target),
              'ChangedListOrder',
            )
          }
        />
      </ScrollView>
    );
  },
);
