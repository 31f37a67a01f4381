/*
 * Stacks the layers of the channel view: the channel with its nick list, an indicator while a
 * channel is awaited, and a cover chosen by the state of the active channel service. The model
 * joins channels and toggles the nick list, while this component turns the state and the measured
 * width into flags for its children. A cover makes the channel inert but doesn't unmount it.
 */
import { type ReactNode, useRef, useState } from 'react';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { createLateComponent } from '#core/modules/late-component.tsx';
import { $ScreenService } from '#core/service-ids.ts';
import { LoadingScreen } from '#shell/app-loading/loading-screen.tsx';
import { ActivityIndicator } from '#ui/feedback/activity-indicator.tsx';
import { Flex } from '#ui/layout/box.tsx';
import { DimmedOverlayFrame } from '#ui/overlays/dimmed-overlay-frame.tsx';
import { NickList } from '../nick-list/nick-list.tsx';
import { $ActiveChannelService } from '../service-ids.ts';
import type { ChannelState } from '../session/active-channel-service.ts';
import { ChannelDisconnectedContent } from './channel-disconnected-content.tsx';
import { ChannelRootModel, type ChannelRootProps } from './channel-root-model.ts';
import { ChannelViews } from './channel-views.tsx';
import { ChatView } from './chat-view.tsx';
import { useKeptFocus } from './use-kept-focus.ts';

/** Minimum width at which the nick list is shown next to the chat, in px. */
const SIDE_BY_SIDE_WIDTH = 760;

const DashboardScreen = createLateComponent(
  async () => (await import('../dashboard/dashboard-screen.tsx')).DashboardScreen,
  LoadingScreen,
);

/** Returns the content that covers the channel. Null while the channel can be used. */
function renderLightbox(kind: ChannelState['kind']): ReactNode {
  if (kind === 'active') return null;
  if (kind === 'noChannel') return <DashboardScreen />;
  // Only the disconnections are left after the two checks above. That narrowing is what allows
  // `kind` to be passed as the type, so a new kind of state needs a case here or an entry in the
  // table of reasons.
  return (
    <DimmedOverlayFrame>
      <ChannelDisconnectedContent type={kind} />
    </DimmedOverlayFrame>
  );
}

/** The current channel, or the dashboard if there is none. */
export const ChannelRoot = createInjectedComponent(
  {
    name: 'ChannelRoot',
    model: ChannelRootModel,
    inject: { active: $ActiveChannelService, screen: $ScreenService },
    props: declareProps<ChannelRootProps>(),
  },
  function ChannelRoot({ model, active, screen, nicklistOpen }) {
    // A first guess from the kind of layout, until a width has been measured. From then on 760 px
    // gives true and 759 px gives false. A measured width of 0 is ignored and keeps the last
    // value.
    const [bigChatView, setBigChatView] = useState(!screen.isStackedLayout);
    // The two are looked at separately. A channel that is still set is drawn beneath the
    // disconnection box, and an 'active' state without a channel shows the indicator, unless the
    // view is in the background.
    const { activeChannel: channel, state } = active;
    const { isShownInBackground } = model;
    // Both conditions are needed: a stacked layout shows one at a time even at 900 px.
    const chatNextToNicklist = !screen.isStackedLayout && bigChatView;
    const toggleNickList = () => model.toggleNickList();
    // Also used as a flag below. As long as it isn't null, the channel is inert and the chat may
    // not show its apps.
    const lightbox = renderLightbox(state.kind);
    // Refers to the outermost element, which has tabIndex -1. Code can thus move the focus there,
    // although the Tab key doesn't stop at it.
    const frame = useRef<HTMLDivElement>(null);
    useKeptFocus(frame);
    return (
      <Flex
        innerRef={frame}
        ariaRole="group"
        tabIndex={-1}
        position="relative"
        size="full"
        overflow="hidden"
        style={{ outline: 'none' }}
        onLayout={({ width }) => width > 0 && setBigChatView(width >= SIDE_BY_SIDE_WIDTH)}
      >
        <div inert={Boolean(lightbox)} style={{ display: 'contents' }}>
          {channel && (
            <ChannelViews
              name={channel.name}
              look={channel.groupInfo}
              nicklistOpen={nicklistOpen}
              chatNextToNicklist={chatNextToNicklist}
              chatView={
                <ChatView
                  channel={channel}
                  isInBackground={isShownInBackground || (nicklistOpen && !chatNextToNicklist)}
                  mayShowApps={!lightbox}
                  clickNicklistIcon={chatNextToNicklist ? undefined : toggleNickList}
                />
              }
              nicklist={
                <NickList
                  key={channel.id}
                  channel={channel}
                  isInBackground={isShownInBackground}
                  showFullScreen={!chatNextToNicklist}
                  clickClose={toggleNickList}
                />
              }
            />
          )}
        </div>
        {!channel && !isShownInBackground && state.kind === 'active' && (
          <Flex position="absolute" inset={0} placeItems="center" bg="backgroundScrim" zIndex={80}>
            <ActivityIndicator deferTime={500} />
          </Flex>
        )}
        {lightbox}
      </Flex>
    );
  },
);
