import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { $I18n } from '#core/service-ids.ts';
import { IconBack } from '#ui/icons/icons.ts';
import { FlexCol } from '#ui/layout/box.tsx';
import { PersistedVirtualList } from '#ui/lists/persisted-virtual-list.tsx';
import { TitleBar } from '#ui/router/title-bar.tsx';
import { colorToRgba } from '#ui/theme/color.ts';
import { NickListEntry } from './nick-list-entry.tsx';
import { type NickListItem, NickListModel, type NickListProps } from './nick-list-model.ts';

const texts = defineTexts({
  title: { id: 'NICKLIST_TITLE', de: 'Nickliste', en: 'Nicklist' },
});

const drawRow = ({ item }: { item: NickListItem }) => <NickListEntry user={item.user} hasQuickCard={false} />;
const drawRowBesideChat = ({ item }: { item: NickListItem }) => <NickListEntry user={item.user} hasQuickCard />;

/** Who is in the channel. */
export const NickList = createInjectedComponent(
  { name: 'NickList', model: NickListModel, inject: { i18n: $I18n }, props: declareProps<NickListProps>() },
  function NickList({ model, i18n, channel, isInBackground, showFullScreen, clickClose }) {
    if (isInBackground) return null;
    return (
      <FlexCol width={showFullScreen ? 'full' : 300} flexShrink={0} minHeight={0} height="full">
        <TitleBar
          title={i18n.format(texts.title)}
          bg={colorToRgba(channel.groupInfo.backgroundColor)}
          fillBackground
          navIcon={showFullScreen && <IconBack size="large" onPress={clickClose} />}
        />
        {model.items.length > 0 && (
          <PersistedVirtualList
            id="nicklist"
            param={channel.id}
            resetOnParamChange
            data={model.items}
            renderItem={showFullScreen ? drawRow : drawRowBesideChat}
            estimatedItemSize={44}
          />
        )}
      </FlexCol>
    );
  },
);
