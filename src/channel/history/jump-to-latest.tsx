import { useService } from '#core/container/container-context.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { $I18n } from '#core/service-ids.ts';
import { FloatingBlurActionBar } from '#ui/chat/floating-blur-action-bar.tsx';
import { JumpBadgeContainer } from '#ui/chat/jump-badge-container.tsx';
import { IconArrowToBottom } from '#ui/icons/messenger-icons.tsx';

const texts = defineTexts({
  latest: { id: 'channel.jumpToLatest', de: 'Neueste Nachrichten', en: 'Latest messages' },
});

interface JumpToLatestProps {
  isVisible: boolean;
  isOnDark: boolean;
  onPress: () => void;
}

/** A button that leads back to the latest message. Shown while the member reads older ones. */
export function JumpToLatest({ isVisible, isOnDark, onPress }: JumpToLatestProps) {
  const i18n = useService($I18n);
  return (
    <JumpBadgeContainer isDarkParent={isOnDark}>
      {isVisible && (
        <FloatingBlurActionBar icon={<IconArrowToBottom />} text={i18n.format(texts.latest)} onPress={onPress} />
      )}
    </JumpBadgeContainer>
  );
}
