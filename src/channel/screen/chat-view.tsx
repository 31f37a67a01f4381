import { useEffect, useRef } from 'react';
import { $ChannelAppViewer, $ChannelAppViewerAnimationService } from '#apps/service-ids.ts';
import { $AuthenticatedClientService } from '#connection/service-ids.ts';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { runWhenIdle } from '#core/foundation/timers.ts';
import { createLateComponent } from '#core/modules/late-component.tsx';
import { $MessengerComponents, $MessengerMiniChatService } from '#messenger/service-ids.ts';
import { DisconnectedBanner } from '#shell/connection-banner/disconnected-banner.tsx';
import { useRegisterBottomInputContext } from '#ui/layout/bottom-inputs.ts';
import { Box, FlexCol } from '#ui/layout/box.tsx';
import { KeyboardAvoidanceView } from '#ui/layout/keyboard-avoidance.tsx';
import { useLayout } from '#ui/layout/measure.tsx';
import { ZIndexLayer } from '#ui/theme/tokens.ts';
import {
  ChannelAppViewer,
  ChannelAppViewerBackgroundSpacer,
  ChannelBackgroundAppComponent,
} from '../channel-app-slots.tsx';
import { ChatHistory } from '../history/chat-history.tsx';
import type { ChannelModel } from '../session/channel-model.ts';
import { ChatTitleBar } from './chat-title-bar.tsx';
import { useNativeAppsBehindChat } from './use-native-apps-behind-chat.ts';

/** Maximum share of the chat's height that an app may use above the messages. */
const MAX_SPLIT_VIEW_PERCENTAGE = 0.55;

/**
 * If the chat is lower than this, for example on a phone in landscape orientation, the round button moves up so that it
 * doesn't cover the input.
 */
const TRIGGER_AND_INPUT_HEIGHT = 104;
/** Height of the input, in px. Reserved until the editor is loaded. */
const INPUT_HEIGHT = 56;

/** Loaded after the messages, because the editor is large. */
const ChatInput = createLateComponent(
  async () => (await import('../input/chat-input.tsx')).ChatInput,
  () => <FlexCol height={INPUT_HEIGHT} bg="inputFieldBg" />,
);

const getMessages = (channel: ChannelModel) => channel.getMessages();

interface ChatViewProps {
  readonly channel: ChannelModel;
  /** True if the chat lies behind another view or below the nick list. */
  readonly isInBackground: boolean;
  /** False while a dialog covers the chat. */
  readonly mayShowApps: boolean;
  readonly clickNicklistIcon?: () => void;
}

/** The messages of a channel, its apps and the input. */
export const ChatView = createInjectedComponent(
  {
    name: 'ChatView',
    inject: {
      apps: $ChannelAppViewer,
      drawer: $ChannelAppViewerAnimationService,
      messenger: $MessengerComponents,
      miniChat: $MessengerMiniChatService,
      connection: $AuthenticatedClientService,
    },
    props: declareProps<ChatViewProps>(),
  },
  function ChatView({ apps, drawer, messenger, miniChat, connection, ...props }) {
    const { channel, isInBackground, mayShowApps, clickNicklistIcon } = props;
    const { backgroundColor, highlightColor } = channel.groupInfo;
    const list = useRef<{ scrollToBottom(): void }>(null);
    const { width, height, bind } = useLayout();
    useNativeAppsBehindChat(isInBackground);
    const registerInput = useRegisterBottomInputContext();
    useEffect(() => (isInBackground ? undefined : registerInput()), [isInBackground, registerInput]);
    useEffect(() => {
      // The first messages are rendered in the next frame and must not be delayed by anything that follows.
      requestAnimationFrame(() => runWhenIdle(() => connection.firstScreen.show(), 500));
    }, [connection]);

    const room = { maxWidth: width, maxHeight: height, maxSplitViewPercentage: MAX_SPLIT_VIEW_PERCENTAGE };
    // True while the drawer covers the whole chat. The drawer itself must stay outside of the inert elements.
    const isCovered = drawer.state === 'full';
    const staysInPlace = !isInBackground && !miniChat.isOverlayVisible;
    return (
      <FlexCol flex={1} minSize={0}>
        <FlexCol flexShrink={0} zIndex={ZIndexLayer.TITLE_BAR} inert={isCovered}>
          <KeyboardAvoidanceView flip enabled={staysInPlace}>
            <ChatTitleBar {...{ channel, isInBackground, clickNicklistIcon }} />
          </KeyboardAvoidanceView>
        </FlexCol>
        <FlexCol position="relative" flex={1} minHeight={0} {...bind}>
          {mayShowApps && <ChannelAppViewerBackgroundSpacer {...room} />}
          <DisconnectedBanner />
          <FlexCol position="relative" flex={1} minHeight={0} inert={isCovered}>
            <FlexCol position="absolute" top={0} right={0} zIndex={ZIndexLayer.HIGHEST_CONTENT}>
              <KeyboardAvoidanceView flip enabled={staysInPlace && apps.apps.length === 0}>
                <Box
                  style={{ marginTop: `min(0px, ${height - TRIGGER_AND_INPUT_HEIGHT}px - var(--keyboardHeight, 0px))` }}
                >
                  <messenger.MiniChatTrigger channelColor={backgroundColor} highlightColor={highlightColor} />
                </Box>
              </KeyboardAvoidanceView>
            </FlexCol>
            <ChannelBackgroundAppComponent />
            <ChatHistory key={channel.id} listRef={list} {...{ channel, getMessages, isInBackground }} />
          </FlexCol>
          {mayShowApps && width > 0 && <ChannelAppViewer {...{ ...room, backgroundColor, highlightColor }} />}
          <FlexCol flexShrink={0} minHeight={INPUT_HEIGHT} inert={isCovered}>
            <ChatInput channel={channel} messageWasSent={() => list.current?.scrollToBottom()} />
          </FlexCol>
        </FlexCol>
      </FlexCol>
    );
  },
);
