import { type CSSProperties, use, useId, useRef } from 'react';
import { $UserDataComponents, $UserService } from '#connection/service-ids.ts';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { usePressWithService } from '#core/modules/use-service-loader.ts';
import { isCoarsePointer } from '#core/native/pointer.ts';
import { $Environment, $I18n } from '#core/service-ids.ts';
import { $FriendRequestsService } from '#profile/contacts/service-ids.ts';
import { $ProfileNavigationService } from '#profile/service-ids.ts';
import { UserImageType } from '#shell/user-image/user-image-type.ts';
import { CountBadge, StatusDotSize } from '#ui/controls/badges.tsx';
import { SwipeableRow } from '#ui/gestures/swipeable-row.tsx';
import { Box, Flex, FlexCol } from '#ui/layout/box.tsx';
import { LineDivider } from '#ui/layout/line-divider.tsx';
import type { PressEvent } from '#ui/layout/press.ts';
import { Ripple } from '#ui/layout/ripple.tsx';
import { UserImageView } from '#ui/media/user-image-view.tsx';
import { ChevronMenuButton } from '#ui/overlays/chevron-menu-button.tsx';
import { colorVariable } from '#ui/theme/color-variable.ts';
import { usePartner } from '../../cache/use-partner.ts';
import type { ConversationListEntry } from '../../lists/conversation-entries.ts';
import { usePartnerTitle } from '../../lists/use-partner-title.tsx';
import { $MessengerConversationService } from '../../service-ids.ts';
import { conversationRowHeight } from '../list-items.ts';
import { useConversationContextMenu } from './conversation-context-menu.tsx';
import { ConversationSummary } from './conversation-summary.tsx';
import { ConversationTime } from './conversation-time.tsx';
import { ListEntryColorsContext } from './list-entry-colors.ts';
import { MiniListEntry } from './mini-list-entry.tsx';
import { getUnreadState } from './unread-state.ts';
import { useSwipeActions } from './use-swipe-actions.tsx';
import './messenger-list-entry.css';

interface MessengerListEntryProps {
  entry: ConversationListEntry;
  /** True if the conversation is open next to the list. */
  isActive?: boolean;
  isArchive?: boolean;
  isMinifiedOverview?: boolean;
  hideDivider?: boolean;
  /** Pass a stable function, or every row is rendered again. */
  openConversation: (conversationId: string) => void;
}

const badgeTexts = defineTexts({
  accent: {
    id: 'messenger.overview.unread',
    de: '{count, plural, =0 {ungelesen} one {eine neue Nachricht} other {# neue Nachrichten}}',
    en: '{count, plural, =0 {unread} one {one new message} other {# new messages}}',
  },
  warning: { id: 'messenger.overview.not-sent', de: 'nicht gesendet', en: 'not sent' },
});

const noRowColor = 'transparent';
const rowColor = 'var(--row-color)';

/** A conversation in a list, with its partner, the latest message and the unread badge. */
export const MessengerListEntry = createInjectedComponent(
  {
    name: 'MessengerListEntry',
    inject: {
      conversations: $MessengerConversationService,
      friendRequests: $FriendRequestsService,
      users: $UserService,
      environment: $Environment,
      i18n: $I18n,
      presence: $UserDataComponents,
    },
    props: declareProps<MessengerListEntryProps>(),
  },
  function MessengerListEntry(props) {
    const { conversations, friendRequests, users, environment, i18n, presence } = props;
    const { entry, isActive = false, isArchive = false, isMinifiedOverview, hideDivider, openConversation } = props;
    const { conversation, conversationId } = entry;
    const { isOspraSidebarOverview: isInSidebar } = environment;
    const partner = usePartner(conversation);
    const withProfiles = usePressWithService($ProfileNavigationService);
    const menu = useConversationContextMenu(conversationId, isArchive);
    const swipeActions = useSwipeActions(conversation);
    const row = useRef<HTMLDivElement>(null);
    const colors = use(ListEntryColorsContext);
    const id = useId();

    const requestCount = friendRequests.friendRequestsForConversation
      .filter(({ user }) => user.id === partner?.id)
      .reduce((sum, { readState }) => sum + readState.unreadMessageCount, 0);
    const localState = conversations.getOrCreateClientConversationState(conversationId);
    const { isUnread, badge } = isArchive ? noNews : getUnreadState(conversation, requestCount, localState);
    const open = () => openConversation(conversationId);
    const drawTitle = usePartnerTitle(partner, { hideNegativeAuthenticityStates: true, onNickPress: open });
    if (isMinifiedOverview) {
      return <MiniListEntry user={partner} badgeText={badge?.text} onPress={open} {...colors} />;
    }

    const textState = isUnread ? 'primary' : isActive ? 'secondary' : 'tertiary';
    const padding = isInSidebar ? 8 : 16;
    const picture = isInSidebar ? UserImageType.OSPRA_SIDEBAR_BIG : UserImageType.MESSENGER;
    const showProfile = (press: PressEvent) => {
      press.stopPropagation();
      if (partner) withProfiles(profiles => profiles.showProfileForUser(partner));
    };
    const content = (
      <Flex
        onPress={open} // the nick is the actual button, because the row contains further ones
        cursor="pointer"
        innerRef={row}
        position="relative"
        minHeight={conversationRowHeight(false, isInSidebar)} // higher with enlarged text
        px={padding}
        gap={padding}
        overflow="hidden"
      >
        <Ripple containerRef={row} mode="pointer" />
        {isUnread && (
          <Box position="absolute" insetY={0} left={0} width={4} bg={isInSidebar ? 'rgb(238, 0, 0)' : 'accent'} />
        )}
        <Box cursor="pointer" onPress={showProfile} mt={isInSidebar ? 10 : 16} alignSelf="flex-start">
          <UserImageView
            url={partner?.profilePicture?.urlCustomSizeSquare}
            overlayUrls={partner?.profilePictureOverlays}
            type={picture}
            onlineBadge={
              partner && (
                <presence.UserOnlineStatusBadge userId={partner.id} size={StatusDotSize.NORMAL} parentBg={rowColor} />
              )
            }
          />
        </Box>
        <FlexCol
          flex={1}
          minWidth={0}
          pt={isInSidebar ? 8 : 16}
          pb={isInSidebar ? 'small' : 'minor'}
          gap={isInSidebar ? undefined : 'tiny'}
        >
          <Flex pr={isInSidebar ? undefined : 'calc(6 * var(--fontSize-body2))'}>
            {drawTitle({
              type: isInSidebar ? 'body2' : 'subtitle',
              state: textState,
              bold: true,
              describedBy: `${id}news ${id}summary ${id}time`,
            })}
          </Flex>
          <ConversationSummary
            id={`${id}summary`}
            conversation={conversation}
            partnerNick={partner?.nick ?? ''}
            activeUserId={users.currentUser?.id}
            textState={textState}
            isUnread={isUnread}
            isActive={isActive}
            isInDesktopSidebar={isInSidebar}
          />
        </FlexCol>
        {!isInSidebar && entry.type === 'conversation' && (
          <div id={`${id}time`} className="time">
            <ConversationTime time={entry.timestamp} state={isUnread ? 'highlighted' : 'disabled'} />
          </div>
        )}
        {badge && (
          <Box
            id={`${id}news`}
            ariaRole="img"
            ariaLabel={i18n.format(badgeTexts[badge.colorPreset], { count: Number(badge.text) || 0 })}
            position="absolute"
            right={padding}
            bottom={isInSidebar ? 12 : 22}
          >
            <CountBadge number={badge.text} colorPreset={isInSidebar ? 'ospra' : badge.colorPreset} />
          </Box>
        )}
        {!hideDivider && (
          <Box position="absolute" bottom={0} right={padding} left={picture + 2 * padding}>
            <LineDivider />
          </Box>
        )}
      </Flex>
    );
    const wholeRow = (
      <div
        className={isActive ? 'Mur-ConversationRow active' : 'Mur-ConversationRow'}
        style={
          {
            '--row-padding': `${padding}px`,
            '--row-base-color': colorVariable(colors.backgroundColor ?? noRowColor),
            '--row-hover-color': colorVariable(colors.hoverBackgroundColor ?? 'listHoverAtom'),
          } as CSSProperties
        }
      >
        {isInSidebar ? (
          content
        ) : (
          <ChevronMenuButton
            showContextMenu={menu.show}
            isMenuActive={menu.isOpen}
            chevronBackgroundColor={rowColor}
            overrideTop={8}
          >
            {content}
          </ChevronMenuButton>
        )}
      </div>
    );
    if (!isCoarsePointer()) return wholeRow;
    return (
      <SwipeableRow swipeId={conversationId} {...swipeActions}>
        {wholeRow}
      </SwipeableRow>
    );
  },
);

/** Archived conversations show no unread marks. */
const noNews: ReturnType<typeof getUnreadState> = { isUnread: false };
