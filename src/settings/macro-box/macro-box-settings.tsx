import { useEffect, useState } from 'react';
import { useLogEvent } from '#core/analytics/use-log-event.ts';
import { createInjectedComponent } from '#core/container/injected-component.tsx';
import { runWhenIdle } from '#core/foundation/timers.ts';
import type { MessageDescriptor } from '#core/i18n/message-descriptor.ts';
import { $I18n } from '#core/service-ids.ts';
import { ScrollView } from '#ui/layout/scroll-view.tsx';
import type { MacroBoxSettingsEntry } from '../client-settings/client-setting-values.ts';
import { $ClientSettingsService } from '../service-ids.ts';
import { moveEntry } from '../shared/move-entry.ts';
import { ReorderableSettingsList } from '../shared/reorderable-settings-list.tsx';
import { macroBoxTexts } from './macro-box-texts.ts';

/** These two have become the third, and older settings still name them. */
const renamed: Readonly<Record<string, MessageDescriptor>> = {
  conversation: macroBoxTexts.murvel,
  openProfile: macroBoxTexts.murvel,
};

/** An action that is newer than the client has nothing but its id. */
function findLabel(id: string): MessageDescriptor | undefined {
  const table: Readonly<Record<string, MessageDescriptor>> = { ...macroBoxTexts, ...renamed };
  return Object.hasOwn(table, id) ? table[id] : undefined;
}

/** What the action menu offers for other members, and in which order. */
export const MacroBoxSettings = createInjectedComponent(
  { name: 'MacroBoxSettings', inject: { i18n: $I18n, settings: $ClientSettingsService } },
  function MacroBoxSettings({ i18n, settings }) {
    const logEvent = useLogEvent();
    // The page slides in first: two lists of rows would make it stumble.
    const [isReady, setIsReady] = useState(false);
    useEffect(() => runWhenIdle(() => setIsReady(true), 300), []);
    if (!isReady) return null;

    const drawList = (
      title: MessageDescriptor,
      entries: readonly MacroBoxSettingsEntry[],
      write: (entries: readonly MacroBoxSettingsEntry[]) => Promise<void>,
    ) => {
      const save = (changed: readonly MacroBoxSettingsEntry[], event: string) => {
        write(changed).catch(() => {}); // the list goes back by itself
        logEvent('Settings_Channelsettings', `MakroQuickAccess_Interaction${event}`);
      };
      return (
        <ReorderableSettingsList
          title={i18n.format(title)}
          items={entries.map(({ id, active }) => {
            const label = findLabel(id);
            return {
              uniqueId: id,
              title: label ? i18n.format(label) : id,
              checked: active,
              toggleable: true,
              onChanged: isOn =>
                save(
                  entries.map(entry => (entry.id === id ? { id, active: isOn } : entry)),
                  isOn ? 'Activated' : 'Deactivated',
                ),
            };
          })}
          onItemOrderChanged={(id, target) =>
            save(
              moveEntry(entries, entry => entry.id, id, target),
              'OrderChanged',
            )
          }
        />
      );
    };
    return (
      <ScrollView size="full" pb="xxxlarge">
        {drawList(macroBoxTexts.groupQuickaccess, settings.macroBoxQuickAccessEntries, entries =>
          settings.setMacroBoxQuickAccessEntries(entries),
        )}
        {drawList(macroBoxTexts.groupInteractions, settings.macroBoxInteractionEntries, entries =>
          settings.setMacroBoxInteractionEntries(entries),
        )}
      </ScrollView>
    );
  },
);
