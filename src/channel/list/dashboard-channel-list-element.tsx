import { useEffect } from 'react';
import { getDashboardChannelGroups } from '#connection/operations/channel-list.ts';
import { useLogEvent } from '#core/analytics/use-log-event.ts';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { $I18n } from '#core/service-ids.ts';
import { $ViewService } from '#shell/service-ids.ts';
import { getPixelDensity } from '#shell/user-image/user-image-type.ts';
import { TextPillButton } from '#ui/controls/buttons/text-pill-button.tsx';
import { Flex, FlexCol } from '#ui/layout/box.tsx';
import { RowBoundary } from '#ui/lists/row-boundary.tsx';
import { Text } from '#ui/text/text.tsx';
import { channelListViewId } from '../service-ids.ts';
import './channel-list.css';
import { ChannelGroupEntry } from './entries/channel-group-entry.tsx';
import { countUsers, readableGroups } from './entries/channel-records.ts';
import { ExpansionScope } from './entries/expanded-groups.tsx';
import { useLiveChannelList } from './refresh/live-channel-list.ts';

const texts = defineTexts({
  title: { id: 'dashboard.channellist.title', de: 'Channels für dich', en: 'Channels for you' },
  button: { id: 'dashboard.channellist.button', de: 'Channelauswahl öffnen', en: 'Open channel selection' },
});

export interface DashboardChannelListElementProps {
  readonly layout: 'mobile' | 'desktop';
}

const trackingContentType = 'Dashboard_Channel';

/** A few channels that the service recommends to the member. */
export const DashboardChannelListElement = createInjectedComponent(
  {
    name: 'DashboardChannelListElement',
    inject: { i18n: $I18n, views: $ViewService },
    props: declareProps<DashboardChannelListElementProps>(),
  },
  function DashboardChannelListElement({ i18n, views, layout }) {
    const logEvent = useLogEvent();
    const list = useLiveChannelList({
      operation: getDashboardChannelGroups,
      variables: { pixelDensity: getPixelDensity() },
      groupsOf: readableGroups,
      isActive: () => views.layout.additionalOverlays.length === 0,
    });
    const { data } = list;
    const groups = readableGroups(data);
    // biome-ignore lint/correctness/useExhaustiveDependencies: `groups` depends on `data`
    useEffect(() => list.setVisibleChannels(groups.map(({ id }) => id)), [list, data]);
    if (groups.length === 0) return null;

    const openChannelList = () => {
      logEvent(trackingContentType, 'OpenChannelselection_Clicked');
      views.openView(channelListViewId);
    };
    return (
      <FlexCol className="DashboardChannels" px={layout === 'mobile' ? 'base' : undefined}>
        <Text type="tiny" state="tertiary" bold mb="small">
          {i18n.format(texts.title).toUpperCase()}
        </Text>
        <ExpansionScope>
          {groups.map((group, index) => {
            const latest = list.latest(group);
            return (
              <RowBoundary key={group.id} name="Dashboard" item={latest}>
                <ChannelGroupEntry
                  channelGroup={latest}
                  userCount={countUsers(latest)}
                  size="default"
                  isLast={index === groups.length - 1}
                  expansionKey={group.id}
                  trackingContentType={trackingContentType}
                  onChannelSelected={name => logEvent(trackingContentType, `${name}_Clicked`)}
                />
              </RowBoundary>
            );
          })}
        </ExpansionScope>
        <Flex justifyContent="center" pt="base">
          <TextPillButton text={i18n.format(texts.button)} onPress={openChannelList} />
        </Flex>
      </FlexCol>
    );
  },
);
