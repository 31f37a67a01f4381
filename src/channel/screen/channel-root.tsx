import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { $ScreenService } from '#core/service-ids.ts';
import { Flex } from '#ui/layout/box.tsx';
import { useLayout } from '#ui/layout/measure.tsx';
import { ChannelBackground } from '../background/channel-background.tsx';
import { NickList } from '../nick-list/nick-list.tsx';
import { $ActiveChannelService } from '../service-ids.ts';
import { ChannelRootModel, type ChannelRootProps } from './channel-root-model.ts';
import { ChatView } from './chat-view.tsx';

/** The room needs so many px for the nick list to stand beside the chat. */
const SIDE_BY_SIDE_WIDTH = 760;

/** The channel that the member is in. */
export const ChannelRoot = createInjectedComponent(
  {
    name: 'ChannelRoot',
    model: ChannelRootModel,
    inject: { active: $ActiveChannelService, screen: $ScreenService },
    props: declareProps<ChannelRootProps>(),
  },
  function ChannelRoot({ model, active, screen, nicklistOpen }) {
    const { width, bind } = useLayout({ debounce: 0 });
    const { activeChannel: channel } = active;
    const isSideBySide = !screen.isStackedLayout && (width === 0 || width >= SIDE_BY_SIDE_WIDTH);
    return (
      <Flex position="relative" size="full" minSize={0} overflow="hidden" bg="contentBg" {...bind}>
        {channel && (
          <ChannelBackground look={channel.groupInfo}>
            <Flex position="relative" size="full" minSize={0}>
              <ChatView
                channel={channel}
                isInBackground={model.isShownInBackground || (nicklistOpen && !isSideBySide)}
              />
              {(isSideBySide || nicklistOpen) && (
                <NickList
                  key={channel.id}
                  channel={channel}
                  isInBackground={model.isShownInBackground}
                  showFullScreen={!isSideBySide}
                  clickClose={() => model.toggleNickList()}
                />
              )}
            </Flex>
          </ChannelBackground>
        )}
      </Flex>
    );
  },
);
