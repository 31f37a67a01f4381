/*
 * Draws two sortable lists of switches, quick access and interactions, from the entries in the
 * client settings. Each edit builds a complete new list from the current entries and hands it to
 * the setter for that list; no copy is kept in local state. Nothing is drawn until runWhenIdle has
 * fired, and a record that isn't known yet shows its state with a way to fetch it again.
 */
import { useEffect, useState } from 'react';
import { useLogEvent } from '#core/analytics/use-log-event.ts';
import { createInjectedComponent } from '#core/container/injected-component.tsx';
import { runWhenIdle } from '#core/foundation/timers.ts';
import type { MessageDescriptor } from '#core/i18n/message-descriptor.ts';
import { $I18n } from '#core/service-ids.ts';
import { AwaitAnswer } from '#ui/feedback/await-answer.tsx';
import { ScrollView } from '#ui/layout/scroll-view.tsx';
import type { MacroBoxSettingsEntry } from '../client-settings/client-setting-values.ts';
import { $ClientSettingsService } from '../service-ids.ts';
import { moveEntry } from '../shared/move-entry.ts';
import { ReorderableSettingsList } from '../shared/reorderable-settings-list.tsx';
import { macroBoxActionTexts, macroBoxGroupTexts } from './macro-box-texts.ts';

/**
 * Labels by action id. Older settings may still contain "conversation" and "openProfile", which "murvel" has replaced.
 */
const labels = new Map<string, MessageDescriptor>([
  ...Object.entries(macroBoxActionTexts),
  ['conversation', macroBoxActionTexts.murvel],
  ['openProfile', macroBoxActionTexts.murvel],
]);

/** Lets the member choose and sort the actions offered for other members. */
export const MacroBoxSettings = createInjectedComponent(
  { name: 'MacroBoxSettings', inject: { i18n: $I18n, settings: $ClientSettingsService } },
  function MacroBoxSettings({ i18n, settings }) {
    const logEvent = useLogEvent();
    // Rendering both lists during the page transition would make it stutter.
    const [isReady, setIsReady] = useState(false);
    // The result of runWhenIdle serves as the effect's cleanup.
    useEffect(() => runWhenIdle(() => setIsReady(true), 300), []);
    if (!isReady) return null;
    const { record } = settings;
    // The entries are read below just when the record is known.
    if (record.state !== 'known') return <AwaitAnswer answer={record.state} onRetry={record.refetch} />;

    const drawList = (
      title: MessageDescriptor,
      entries: readonly MacroBoxSettingsEntry[],
      write: (entries: readonly MacroBoxSettingsEntry[]) => Promise<void>,
    ) => {
      // The event is logged without waiting for the write, so a failed change is counted too. Both
      // lists log the same names, such as MakroQuickAccess_InteractionOrderChanged.
      const save = (changed: readonly MacroBoxSettingsEntry[], event: string) => {
        write(changed).catch(() => {}); // the list reverts by itself
        logEvent('Settings_Channelsettings', `MakroQuickAccess_Interaction${event}`);
      };
      return (
        <ReorderableSettingsList
          title={i18n.format(title)}
          items={entries.map(({ id, active }) => {
            // An old id such as 'openProfile' gets the label of murvel here but is written back
            // under its own id.
            const label = labels.get(id);
            return {
              uniqueId: id,
              title: label ? i18n.format(label) : id, // actions newer than this client have no label
              checked: active,
              toggleable: true,
              // Replaces one entry and keeps the order: with kiss and slap both on, switching slap
              // off writes kiss on, slap off. Entries are matched by id, so an id has to be unique
              // within its list.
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
        {drawList(macroBoxGroupTexts.quickAccess, settings.macroBoxQuickAccessEntries, entries =>
          settings.setMacroBoxQuickAccessEntries(entries),
        )}
        {drawList(macroBoxGroupTexts.interactions, settings.macroBoxInteractionEntries, entries =>
          settings.setMacroBoxInteractionEntries(entries),
        )}
      </ScrollView>
    );
  },
);
