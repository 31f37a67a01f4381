/*
 * Renders the bar above an open mini chat: a pressable area with the partner's nick, online badge
 * and typing indicator, then the report, overflow and close buttons. The conversation id is enough
 * to render it, and the parts that need a partner join in once that prop is set. Closing goes
 * through the mini chat service, which the profile handler also uses before it opens a profile on
 * top of another one.
 */
import { $UserDataComponents } from '#connection/service-ids.ts';
import { isTolvar } from '#connection/user/is-tolvar.ts';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { FormattedMessage } from '#core/i18n/formatted-message.tsx';
import { profileViewId } from '#profile/service-ids.ts';
import { $ViewService } from '#shell/service-ids.ts';
import { useAriaLabel } from '#ui/controls/aria-label.ts';
import { StatusDotSize } from '#ui/controls/badges.tsx';
import { IconClose } from '#ui/icons/icons.ts';
import { Flex } from '#ui/layout/box.tsx';
import { getPressableProps } from '#ui/layout/press.ts';
import { Text } from '#ui/text/text.tsx';
import type { Partner } from '../cache/use-partner.ts';
import { ConversationOverflowMenu } from '../conversation/title-bar/conversation-overflow-menu.tsx';
import { ReportButton } from '../conversation/title-bar/report-button.tsx';
import { TypingIndicator } from '../conversation/title-bar/typing-indicator.tsx';
import { useOpenProfile } from '../conversation/use-open-profile.ts';
import { $MessengerConversationService, $MessengerMiniChatService } from '../service-ids.ts';

const texts = defineTexts({
  title: { id: 'messenger.minichat.header', de: 'Gespräch mit {nick}', en: 'Conversation with {nick}' },
});

interface MiniChatHeaderProps {
  /**
   * Needed even while `partner` is undefined, because the typing state and the overflow menu are
   * looked up by it.
   */
  conversationId: string;
  /** Undefined until the conversation is known. */
  partner: Partner | undefined;
}

/** The partner's nick, and buttons for further actions. */
export const MiniChatHeader = createInjectedComponent(
  {
    name: 'MiniChatHeader',
    inject: {
      miniChat: $MessengerMiniChatService,
      conversations: $MessengerConversationService,
      presence: $UserDataComponents,
      views: $ViewService,
    },
    props: declareProps<MiniChatHeaderProps>(),
  },
  function MiniChatHeader({ miniChat, conversations, presence, views, conversationId, partner }) {
    const closeLabel = useAriaLabel('close');
    const openProfile = useOpenProfile();
    // Looked up on each render with the current id, so a changed `conversationId` doesn't keep
    // showing the typing flag of the previous conversation.
    const { isOtherParticipantTyping } = conversations.getOrCreateClientConversationState(conversationId);
    const close = () => miniChat.closeOverlay();
    // Does nothing until the partner is known, although the area is already pressable then and
    // shows '...' in place of the nick.
    const showProfile = () => {
      if (!partner) return;
      // The mini chat covers a profile that is already open.
      if (views.isViewVisible(profileViewId)) close();
      // Has to come after the visibility check. Checked afterwards, the profile opened here could
      // itself count as visible and close the mini chat.
      openProfile(partner);
    };
    // The typing indicator requires `ignoreState` to be exactly 'NONE', so it stays hidden for an
    // undefined partner and for any other ignore state. The report button is left out for partners
    // that `isTolvar` accepts.
    return (
      <Flex alignItems="center" flexShrink={0} height={48} pl="base" bg="titleBarBg" shadow="Shadow1" zIndex={1}>
        <Flex
          {...getPressableProps({ pointerCallback: showProfile })}
          flex={1}
          minWidth={0}
          alignItems="center"
          gap="small"
        >
          <Text numberOfLines={1}>
            <FormattedMessage id={texts.title} values={{ nick: <Text bold>{partner?.nick ?? '...'}</Text> }} />
          </Text>
          {partner && (
            <presence.UserOnlineStatusBadge userId={partner.id} size={StatusDotSize.SMALL} borderPreset="none" />
          )}
          {isOtherParticipantTyping && partner?.ignoreState === 'NONE' && <TypingIndicator />}
        </Flex>
        {partner && !isTolvar(partner) && <ReportButton otherParticipant={partner} />}
        <ConversationOverflowMenu conversationId={conversationId} onConversationDeleted={() => {}} />
        <IconClose size="large" ariaLabel={closeLabel} onPress={close} />
      </Flex>
    );
  },
);
