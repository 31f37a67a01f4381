/*
 * Shows at most one floating button, chosen by the badgeState of the conversation's model: one
 * label and icon for unread messages, another for having scrolled away from the bottom. Both
 * buttons call the same scrollToBottom, which the parent supplies, so this component neither
 * scrolls nor changes the model itself.
 */
import { useService } from '#core/container/container-context.ts';
import { namedObserver } from '#core/container/named-observer.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { $I18n } from '#core/service-ids.ts';
import { FloatingBlurActionBar } from '#ui/chat/floating-blur-action-bar.tsx';
import { JumpBadgeContainer } from '#ui/chat/jump-badge-container.tsx';
import { IconArrowDown, IconArrowToBottom } from '#ui/icons/messenger-icons.tsx';
import { useTheme } from '#ui/theme/theme-scope.tsx';
import type { ConversationBodyModel } from './conversation-body-model.ts';

const texts = defineTexts({
  unread: { id: 'conversation.jumpToBadge.unreadMessages', de: 'Ungelesene Nachrichten', en: 'Unread messages' },
  bottom: { id: 'conversation.jumpToBadge.bottom', de: 'Nach unten springen', en: 'Scroll to bottom' },
});

interface JumpBadgesProps {
  model: ConversationBodyModel;
  scrollToBottom: () => void;
}

/** A button that scrolls to the newest messages. */
export const JumpBadges = namedObserver<JumpBadgesProps>('JumpBadges', ({ model, scrollToBottom }) => {
  const i18n = useService($I18n);
  const { badgeState } = model;
  // The container is rendered in either case; with any other badgeState it stays empty, since both
  // conditions are false.
  return (
    <JumpBadgeContainer isDarkParent={useTheme().id === 'dark'}>
      {badgeState === 'unread' && (
        <FloatingBlurActionBar icon={<IconArrowDown />} text={i18n.format(texts.unread)} onPress={scrollToBottom} />
      )}
      {badgeState === 'scroll-from-bottom' && (
        <FloatingBlurActionBar icon={<IconArrowToBottom />} text={i18n.format(texts.bottom)} onPress={scrollToBottom} />
      )}
    </JumpBadgeContainer>
  );
});
