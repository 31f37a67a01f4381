/*
 * Renders one starred message as a chat bubble in a row that can be pressed. Whether the active
 * user is the sender decides the side, the colour, the title and the receiver that is passed to
 * the content. The row reports a press to its parent through `onPress`, while the chevron of the
 * bubble opens the overlay with the context menu. The component's only own state is whether that
 * menu is open.
 */
import { useState } from 'react';
import { $UserService } from '#connection/service-ids.ts';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { $I18n } from '#core/service-ids.ts';
import { $OverlayService } from '#shell/service-ids.ts';
import { UserImage } from '#shell/user-image/user-image.tsx';
import { UserImageType } from '#shell/user-image/user-image-type.ts';
import { createMessageGroupRow } from '#ui/chat/message-row.tsx';
import { Box } from '#ui/layout/box.tsx';
import { getPressableProps } from '#ui/layout/press.ts';
import { ChevronMenuButton } from '#ui/overlays/chevron-menu-button.tsx';
import { Text } from '#ui/text/text.tsx';
import { useTheme } from '#ui/theme/theme-scope.tsx';
import { ConversationMessageContent } from '../../content/conversation-message-content.tsx';
import type { StarredMessage } from '../../starred/star-message-service.ts';
import { starredMessageContextMenuFactory } from './starred-message-context-menu.tsx';

const texts = defineTexts({
  own: { id: 'OWN_STARRED_MESSAGE_TITLE', de: 'Du an {receiver}', en: 'You to {receiver}' },
});

/**
 * Defined at module level, because a component type created during rendering would make React
 * mount the row again each time.
 */
const StarredMessageGroupRow = createMessageGroupRow<{ senderId: string }>(({ senderId }) => (
  <UserImage userId={senderId} type={UserImageType.CHAT} shadow />
));

interface StarredMessageListEntryProps {
  starred: StarredMessage;
  onPress: (starred: StarredMessage) => void;
}

/** A starred message. Pressing it opens its conversation at this message. */
export const StarredMessageListEntry = createInjectedComponent(
  {
    name: 'StarredMessageListEntry',
    inject: { i18n: $I18n, users: $UserService, overlays: $OverlayService },
    props: declareProps<StarredMessageListEntryProps>(),
  },
  function StarredMessageListEntry({ i18n, users, overlays, starred, onPress }) {
    const { message, conversation } = starred;
    const { outgoingMessage, incomingMessage } = useTheme().colors.Messenger;
    const [isMenuOpen, setMenuOpen] = useState(false);
    const activeUserId = users.currentUser?.id ?? '';
    const isOwn = message.sender.id === activeUserId;
    // The title and the receiver use the first other participant only. There may be none, hence
    // the optional access below.
    const partner = conversation.otherParticipants[0];
    // Used for the bubble and for the background of the chevron, so that both match.
    const bubbleColor = isOwn ? outgoingMessage : incomingMessage;

    const openMenu = (chevronX: number, chevronY: number, chevronWidth: number, chevronHeight: number) => {
      const anchor = { chevronX, chevronY, chevronWidth, chevronHeight };
      // Returns nothing if no menu was opened by this call. Then the state must stay as it is,
      // because no closing event would reset it.
      const menu = overlays.showOverlayIfNotVisible(starredMessageContextMenuFactory, { message, ...anchor });
      if (!menu) return;
      setMenuOpen(true);
      // Resets the state however the menu is closed, be it by its entry or in another way that
      // emits this event.
      menu.onClosedEvent.one(() => setMenuOpen(false));
    };
    // The key is needed because the element is passed to the row inside an array.
    const content = (
      <ChevronMenuButton
        key={message.id}
        showContextMenu={openMenu}
        isMenuActive={isMenuOpen}
        chevronBackgroundColor={bubbleColor}
      >
        <Text bold state={isOwn ? 'tertiary' : 'primary'} numberOfLines={1} mx="tiny">
          {isOwn ? i18n.format(texts.own, { receiver: partner?.nick }) : message.sender.nick}
        </Text>
        <ConversationMessageContent
          message={message}
          sender={message.sender}
          conversationId={conversation.id}
          sentByActiveUser={isOwn}
          receiverId={isOwn ? (partner?.id ?? '') : activeUserId}
        />
      </ChevronMenuButton>
    );
    // The handler is on the outer box, so the space beside the bubble reacts to a press as well.
    return (
      <Box {...getPressableProps({ pointerCallback: () => onPress(starred) })} py="small" hoverBg="listHoverAtom">
        <StarredMessageGroupRow
          align={isOwn ? 'right' : 'left'}
          isStackedLayout
          senderId={message.sender.id}
          bubbleColor={bubbleColor}
          contents={[content]}
          shadow
        />
      </Box>
    );
  },
);
