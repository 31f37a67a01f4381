/*
 * Draws the channel's members as a virtual list under a title bar in the channel's colour. The
 * model supplies the member rows, and an advertisement row is put in front of them while web ads
 * are visible. One render function handles both kinds of row, and the layout decides whether
 * member rows get the quick card. The list takes the full width when shown alone and 300 px beside
 * the chat.
 */
import { useService } from '#core/container/container-context.ts';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { $I18n } from '#core/service-ids.ts';
import { $AdsService } from '#engagement/ads/service-ids.ts';
import { useAriaLabel } from '#ui/controls/aria-label.ts';
import { IconBack } from '#ui/icons/icons.ts';
import { Box, FlexCol } from '#ui/layout/box.tsx';
import { PersistedVirtualList } from '#ui/lists/persisted-virtual-list.tsx';
import { ShadePreset } from '#ui/media/shade-preset.tsx';
import { TitleBar } from '#ui/router/title-bar.tsx';
import { colorToRgba } from '#ui/theme/color.ts';
import { NickListEntry } from './nick-list-entry.tsx';
import { type NickListItem, NickListModel, type NickListProps } from './nick-list-model.ts';

const texts = defineTexts({
  title: { id: 'NICKLIST_TITLE', de: 'Nickliste', en: 'Nicklist' },
});

/** The first row if the page shows advertisements. */
const adRow = { key: 'ad', height: 312 };
type Row = NickListItem | typeof adRow;

/**
 * Tells the rows apart by the `user` key, which adRow lacks. A new kind of row without that key
 * would be drawn as an advertisement.
 */
const createDrawRow =
  (hasQuickCard: boolean) =>
  ({ item }: { item: Row }) =>
    'user' in item ? <NickListEntry user={item.user} hasQuickCard={hasQuickCard} /> : <NickListAd />;
/**
 * Both renderers are created once for the module, so renderItem keeps its identity when the list
 * renders again.
 */
const drawRow = createDrawRow(false);
const drawRowBesideChat = createDrawRow(true);

/**
 * The box keeps the 312 px of adRow even if the service has no Adzone, so the drawn height matches
 * the one stated in the row.
 */
function NickListAd() {
  const { Adzone } = useService($AdsService);
  return (
    <Box minWidth={300} height={adRow.height} py="small">
      {Adzone && <Adzone place="channelNickList" />}
    </Box>
  );
}

/** The list of members in the channel. */
export const NickList = createInjectedComponent(
  {
    name: 'NickList',
    model: NickListModel,
    inject: { ads: $AdsService, i18n: $I18n },
    props: declareProps<NickListProps>(),
  },
  function NickList({ model, ads, i18n, channel, isInBackground, showFullScreen, clickClose }) {
    const backLabel = useAriaLabel('back');
    // Has to stay below useAriaLabel. Hooks must run in the same order in each render, also in the
    // background.
    if (isInBackground) return null;
    // While there are no items, only the title bar is drawn. The advertisement is left out too,
    // because it's part of the list.
    const { items } = model;
    const title = i18n.format(texts.title);
    return (
      <FlexCol
        ariaRole="region"
        ariaLabel={title}
        tabIndex={-1}
        style={{ outline: 'none' }}
        position="relative"
        width={showFullScreen ? 'full' : 300}
        flexShrink={0}
        minHeight={0}
        height="full"
      >
        <ShadePreset />
        <TitleBar
          title={title}
          bg={colorToRgba(channel.groupInfo.backgroundColor)}
          fillBackground
          navIcon={showFullScreen && <IconBack size="large" onPress={clickClose} ariaLabel={backLabel} />}
        />
        {items.length > 0 && (
          <PersistedVirtualList
            id="nicklist"
            param={channel.id}
            resetOnParamChange
            data={ads.areWebAdsVisible ? [adRow, ...items] : items}
            renderItem={showFullScreen ? drawRow : drawRowBesideChat}
            estimatedItemSize={44}
          />
        )}
      </FlexCol>
    );
  },
);
