/*
 * Draws a tip as a flat row that is pressed to follow it and swiped sideways to dismiss it. The
 * outer element takes the drag, the inner one the press.
 */
import { useService } from '#core/container/container-context.ts';
import { $I18n } from '#core/service-ids.ts';
import { Flex, FlexCol } from '#ui/layout/box.tsx';
import { getPressableProps } from '#ui/layout/press.ts';
import { Image } from '#ui/media/image.tsx';
import { Text } from '#ui/text/text.tsx';
import type { DashboardTipId } from './dashboard-tips.ts';
import { TipArrows } from './tip-arrows.tsx';
import { tipLook } from './tip-looks.ts';
import { useSwipeOut } from './use-swipe-out.ts';

interface TipCardMobileProps {
  id: DashboardTipId;
  onPress: () => void;
  /**
   * Called 200 ms after a successful swipe ends, when the card has moved out.
   */
  onSwipedOut: () => void;
}

export function TipCardMobile({ id, onPress, onSwipedOut }: TipCardMobileProps) {
  const i18n = useService($I18n);
  // A card 300 px wide must be dragged more than 90 px, or flicked outwards, to go; otherwise it
  // slides back. The hook moves the element through the ref.
  const { innerRef, ...drag } = useSwipeOut(onSwipedOut);
  const { title, subtitle, picture } = tipLook(id);
  return (
    <div ref={innerRef} {...drag}>
      <Flex
        {...getPressableProps({ pointerCallback: onPress })}
        className="TipCard mobile Mur-Pressable"
        bg="contentLightBg"
        shadow="Shadow1"
      >
        <Image src={picture} size={76} borderRadius="minor" />
        <FlexCol flex={1} minWidth={0}>
          <Text bold numberOfLines={1}>
            {i18n.format(title)}
          </Text>
          <Text type="body2" state="secondary" numberOfLines={2}>
            {i18n.format(subtitle)}
          </Text>
        </FlexCol>
        <TipArrows />
      </Flex>
    </div>
  );
}
