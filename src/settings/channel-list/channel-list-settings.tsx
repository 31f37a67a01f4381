/*
 * Lists the channel categories with a switch and a sortable position for each, followed by the two
 * adult content switches. The categories come from the client settings as an ordered array of
 * entries with category and active. A switch or a move builds a new array and passes it to save,
 * which logs the event and stores the complete list. Turning on the EROTIC category goes through a
 * confirmation dialog first.
 */
import { ChannelCategoryType } from '#connection/schema.generated.ts';
import { useLogEvent } from '#core/analytics/use-log-event.ts';
import { createInjectedComponent } from '#core/container/injected-component.tsx';
import { warnUnexpectedCase } from '#core/foundation/assertion-error.ts';
import type { MessageDescriptor } from '#core/i18n/message-descriptor.ts';
import { $I18n } from '#core/service-ids.ts';
import { $OverlayService } from '#shell/service-ids.ts';
import { AwaitAnswer } from '#ui/feedback/await-answer.tsx';
import { ScrollView } from '#ui/layout/scroll-view.tsx';
import { $SnackbarService } from '#ui/service-ids.ts';
import type { ChannelListCategoryEntry } from '../client-settings/client-setting-values.ts';
import { $ClientSettingsService } from '../service-ids.ts';
import { moveEntry } from '../shared/move-entry.ts';
import { ReorderableSettingsList } from '../shared/reorderable-settings-list.tsx';
import { AdultChannelConfirmDialog } from './adult-channel-confirm-dialog.tsx';
import { AdultLastVisitedSwitch, AdultSearchSwitch } from './adult-content-switches.tsx';
import { channelListTexts } from './channel-list-texts.ts';

/**
 * Partial, so a lookup may give undefined and callers must handle it. A new category needs an
 * entry here and a text in channelListTexts before it is listed.
 */
const labels: Readonly<Partial<Record<ChannelCategoryType, MessageDescriptor>>> = {
  [ChannelCategoryType.GAMES]: channelListTexts.games,
  [ChannelCategoryType.ABOVE_20]: channelListTexts.above20,
  [ChannelCategoryType.FLIRT]: channelListTexts.flirt,
  [ChannelCategoryType.LOCAL]: channelListTexts.local,
  [ChannelCategoryType.MUSIC]: channelListTexts.music,
  [ChannelCategoryType.SPORTS]: channelListTexts.sports,
  [ChannelCategoryType.THEME_TALK]: channelListTexts.themeTalk,
  [ChannelCategoryType.USER_CHANNEL]: channelListTexts.userChannel,
  [ChannelCategoryType.EROTIC]: channelListTexts.erotic,
  [ChannelCategoryType.MISC]: channelListTexts.misc,
};

/** Returns undefined for a category newer than this client. Such a category isn't listed but keeps its position. */
function findLabel(category: ChannelCategoryType): MessageDescriptor | undefined {
  const label = labels[category];
  // The failed lookup doesn't narrow the type of category, hence the cast.
  if (!label) warnUnexpectedCase(category as never);
  return label;
}

/** Lets the member choose and sort the categories of the channel list. */
export const ChannelListSettings = createInjectedComponent(
  {
    name: 'ChannelListSettings',
    inject: { i18n: $I18n, settings: $ClientSettingsService, snackbars: $SnackbarService, overlays: $OverlayService },
  },
  function ChannelListSettings({ i18n, settings, snackbars, overlays }) {
    const logEvent = useLogEvent();
    const { channelListCategories: entries, record } = settings;
    // Takes the whole list, including categories that aren't shown, so that these aren't lost on
    // saving. The event is logged before the result is known, and a rejected save shows the
    // generic error.
    const save = (categories: readonly ChannelListCategoryEntry[], event: string) => {
      logEvent('ChannelList_Settings', event);
      settings.setChannelListCategories({ categories }).catch(() => snackbars.showGenericError());
    };
    // The map keeps order and length: turning FLIRT off copies that entry with active false and
    // passes the others on unchanged.
    const setCategoryEnabled = (category: ChannelCategoryType, active: boolean) =>
      save(
        // Reads the current categories: they may have changed while the confirmation was open.
        settings.channelListCategories.map(entry => (entry.category === category ? { ...entry, active } : entry)),
        `${category}_${active ? 'Activated' : 'Deactivated'}`,
      );
    const change = (category: ChannelCategoryType, isOn: boolean) => {
      // Asks just when EROTIC is turned on. Turning it off, or switching another category, saves
      // at once.
      if (!isOn || category !== ChannelCategoryType.EROTIC) return setCategoryEnabled(category, isOn);
      const view = <AdultChannelConfirmDialog onAccept={() => setCategoryEnabled(category, true)} />;
      overlays.showOverlay({ view, keepOnLocationChange: true });
    };
    // Until the record is known there is no list to sort or save, so the state is shown with a way
    // to retry.
    if (record.state !== 'known') return <AwaitAnswer answer={record.state} onRetry={record.refetch} />;
    return (
      <ScrollView size="full" pb="xxxlarge">
        <ReorderableSettingsList
          title={i18n.format(channelListTexts.visibleTitle)}
          items={entries.flatMap(({ category, active }) => {
            const label = findLabel(category);
            // flatMap drops an empty array, so an unlabelled category disappears from view but
            // stays in entries, which moveEntry below works on.
            if (!label) return [];
            const onChanged = (isOn: boolean) => change(category, isOn);
            return { uniqueId: category, title: i18n.format(label), checked: active, toggleable: true, onChanged };
          })}
          onItemOrderChanged={(category, target) =>
            save(
              moveEntry(entries, entry => entry.category, category, target),
              'ChangedListOrder',
            )
          }
        />
        <AdultSearchSwitch />
        <AdultLastVisitedSwitch />
      </ScrollView>
    );
  },
);
