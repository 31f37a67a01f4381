/*
 * Draws a tip as an upright card, with a picture above two short texts and a close button. It
 * keeps no state: the id selects the look, and presses are handed to the callbacks.
 */
import { useService } from '#core/container/container-context.ts';
import { $I18n } from '#core/service-ids.ts';
import { useAriaLabel } from '#ui/controls/aria-label.ts';
import { IconClose } from '#ui/icons/icons.ts';
import { Box, FlexCol } from '#ui/layout/box.tsx';
import { getPressableProps } from '#ui/layout/press.ts';
import { Image } from '#ui/media/image.tsx';
import { Text } from '#ui/text/text.tsx';
import type { DashboardTipId } from './dashboard-tips.ts';
import { TipArrows } from './tip-arrows.tsx';
import { tipLook } from './tip-looks.ts';

interface TipCardDesktopProps {
  id: DashboardTipId;
  onPress: () => void;
  onClose: () => void;
}

/**
 * The close button is a sibling of the pressable area, not inside it, so a press on it doesn't
 * bubble there and follow the tip as well.
 */
export function TipCardDesktop({ id, onPress, onClose }: TipCardDesktopProps) {
  const i18n = useService($I18n);
  // The button contains just an icon, so screen readers need this label.
  const closeLabel = useAriaLabel('close');
  const { title, subtitle, picture } = tipLook(id);
  return (
    <FlexCol className="TipCard desktop" bg="contentLightBg" shadow="Shadow1">
      <FlexCol {...getPressableProps({ pointerCallback: onPress })} className="Mur-Pressable" flex={1}>
        <Image src={picture} width="full" height={148} />
        <FlexCol px="base" py={10} gap="tiny">
          <Text bold numberOfLines={1}>
            {i18n.format(title)}
          </Text>
          <Text type="body2" state="secondary" numberOfLines={2}>
            {i18n.format(subtitle)} <TipArrows />
          </Text>
        </FlexCol>
      </FlexCol>
      <Box
        {...getPressableProps({ pointerCallback: onClose })}
        className="close content-is-dark"
        ariaLabel={closeLabel}
      >
        <IconClose active />
      </Box>
    </FlexCol>
  );
}
