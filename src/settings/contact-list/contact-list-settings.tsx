import { ContactListType } from '#connection/schema.generated.ts';
import { useLogEvent } from '#core/analytics/use-log-event.ts';
import { createInjectedComponent } from '#core/container/injected-component.tsx';
import type { MessageDescriptor } from '#core/i18n/message-descriptor.ts';
import { $I18n } from '#core/service-ids.ts';
import { ScrollView } from '#ui/layout/scroll-view.tsx';
import { Spacer } from '#ui/layout/spacer.tsx';
import { $SnackbarService } from '#ui/service-ids.ts';
import type { ContactListTabEntry } from '../client-settings/client-setting-values.ts';
import { $ClientSettingsService } from '../service-ids.ts';
import { moveEntry } from '../shared/move-entry.ts';
import { ReorderableSettingsList } from '../shared/reorderable-settings-list.tsx';
import { contactListTexts } from './contact-list-texts.ts';

/** The tabs that we know, and how they are reported. */
const tabs: Readonly<Partial<Record<ContactListType, { label: MessageDescriptor; event: string }>>> = {
  [ContactListType.FRIENDS]: { label: contactListTexts.friends, event: 'Friends' },
  [ContactListType.WATCHLIST]: { label: contactListTexts.watchlist, event: 'Watchlist' },
  [ContactListType.PICORA]: { label: contactListTexts.picora, event: 'Picora' },
  [ContactListType.MENTEE]: { label: contactListTexts.mentee, event: 'Mentees' },
  [ContactListType.LATEST]: { label: contactListTexts.latest, event: 'LastContacts' },
};

/** Which tabs the contacts have, and in which order. */
export const ContactListSettings = createInjectedComponent(
  {
    name: 'ContactListSettings',
    inject: { i18n: $I18n, settings: $ClientSettingsService, snackbars: $SnackbarService },
  },
  function ContactListSettings({ i18n, settings, snackbars }) {
    const logEvent = useLogEvent();
    const { contactListTabEntries: entries } = settings;
    const save = (tabs: readonly ContactListTabEntry[], event: string) => {
      logEvent('Contacts_Settings', event);
      settings.setContactListTabs({ tabs }).catch(() => snackbars.showGenericError());
    };
    return (
      <ScrollView size="full">
        <ReorderableSettingsList
          title={i18n.format(contactListTexts.visibleTitle)}
          items={entries.flatMap(({ tab, active, toggleable }) => {
            const known = tabs[tab];
            if (!known) return [];
            const switchTo = (isOn: boolean) =>
              save(
                entries.map(entry => (entry.tab === tab ? { ...entry, active: isOn } : entry)),
                `${known.event}_${isOn ? 'Activated' : 'Deactivated'}`,
              );
            return { uniqueId: tab, title: i18n.format(known.label), checked: active, toggleable, onChanged: switchTo };
          })}
          onItemOrderChanged={(tab, target) =>
            save(
              moveEntry(entries, entry => entry.tab, tab, target),
              'ChangedListOrder',
            )
          }
        />
        <Spacer size="xxxlarge" />
      </ScrollView>
    );
  },
);
