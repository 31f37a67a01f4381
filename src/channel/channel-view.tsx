import { $UserService } from '#connection/service-ids.ts';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { declareMessage } from '#core/i18n/message-descriptor.ts';
import { $I18n, $ScreenService } from '#core/service-ids.ts';
import { settingsViewId } from '#settings/service-ids.ts';
import { DisconnectedBanner } from '#shell/connection-banner/disconnected-banner.tsx';
import { $ViewService } from '#shell/service-ids.ts';
import { EmptyState } from '#ui/feedback/empty-state.tsx';
import { FlexCol } from '#ui/layout/box.tsx';
import { ScrollView } from '#ui/layout/scroll-view.tsx';
import wideScene from '#ui/pictures/download/header-large.svg';
import narrowScene from '#ui/pictures/download/header-small.svg';
import partyPicture from '#ui/pictures/party.svg';

const title = declareMessage({ id: 'channel.opens-soon.title' });
const description = declareMessage({ id: 'channel.opens-soon.description' });
const chooseColor = declareMessage({ id: 'channel.opens-soon.choose-color' });

interface ChannelViewProps {
  /** The channel that the address names. */
  routeChatId: string | undefined;
  nicklistOpen: boolean;
}

/** The first thing a member sees. */
export const ChannelView = createInjectedComponent(
  {
    name: 'ChannelView',
    inject: { i18n: $I18n, screen: $ScreenService, users: $UserService, views: $ViewService },
    props: declareProps<ChannelViewProps>(),
  },
  function ChannelView({ i18n, screen, users, views }) {
    return (
      <FlexCol position="relative" size="full" bg="contentBg">
        <DisconnectedBanner />
        <ScrollView flex={1} minHeight={0}>
          <img
            src={screen.isStackedLayout ? narrowScene : wideScene}
            alt=""
            width="100%"
            style={{
              objectFit: 'cover',
              objectPosition: 'bottom',
              aspectRatio: '992 / 142',
              minHeight: 142,
              maxHeight: 240,
              flexShrink: 0,
            }}
          />
          <EmptyState
            title={i18n.format(title, { nick: users.currentUser?.nick ?? '' })}
            description={i18n.format(description)}
            image={partyPicture}
            imageWidth={182}
            imageHeight={76}
            button={{
              text: i18n.format(chooseColor),
              onClick: () =>
                views.openViewAsOverlay(settingsViewId.with(state => state.root().withPath('DisplaySettings'))),
            }}
          />
        </ScrollView>
      </FlexCol>
    );
  },
);
