/*
 * Draws round icon buttons for use on top of photos. The close and the menu button both build on
 * CircularIconButton, which handles press, hover, label and opacity. They add only their icon,
 * their label and either a fixed position or the trigger of a context menu.
 */
import type { ComponentType, Ref } from 'react';
import { useAriaLabel } from '#ui/controls/aria-label.ts';
import type { IconProps } from '#ui/icons/create-icon.tsx';
import { IconCloseCircular, IconMoreVertical } from '#ui/icons/icons.ts';
import { Flex } from '#ui/layout/box.tsx';
import { useHover } from '#ui/layout/hover.ts';
import { getPressableProps } from '#ui/layout/press.ts';
import { type ShowContextMenu, useContextMenuTrigger } from '#ui/overlays/menu-buttons.tsx';
import { ZIndexLayer } from '#ui/theme/tokens.ts';
import './circular-icon-button.css';

interface CircularIconButtonProps {
  InnerIcon: ComponentType<IconProps>;
  label: string;
  /** Whether the menu that the button opens is open. */
  active?: boolean;
  /**
   * Reaches the outer element, the one that takes the press, and not the dark circle inside it.
   */
  innerRef?: Ref<HTMLDivElement>;
  onPress: () => void;
}

/** An icon on a dark circle, which stands out on any photo. */
export function CircularIconButton({ InnerIcon, label, active, innerRef, onPress }: CircularIconButtonProps) {
  // Decides the opacity together with active: 1 while the menu is open, else 0.66 under the mouse
  // and 0.33 otherwise. Active is tested first, so the button stays fully visible when the mouse
  // moves from it to the menu.
  const { hovered, bind } = useHover();
  return (
    <Flex
      {...getPressableProps({ pointerCallback: onPress })}
      {...bind}
      className="CircularIconButton"
      innerRef={innerRef}
      ariaLabel={label}
      p="minor"
      opacity={active ? 1 : hovered ? 0.66 : 0.33}
    >
      <Flex className="content-is-dark" bg="black" borderRadius="circle" p="tiny">
        <InnerIcon size="large" active />
      </Flex>
    </Flex>
  );
}

/** Shown over the upper left corner of the photo. */
export function CircularCloseButton({ onPress }: { onPress: () => void }) {
  // Absolute, so the corner is that of the nearest positioned ancestor. The caller has to provide
  // one.
  return (
    <Flex position="absolute" top={0} left={0} zIndex={ZIndexLayer.OVERCONTENT}>
      <CircularIconButton InnerIcon={IconCloseCircular} label={useAriaLabel('close')} onPress={onPress} />
    </Flex>
  );
}

interface CircularMenuButtonProps {
  showOverflowMenu: ShowContextMenu;
  /**
   * Changes only the look. The caller must keep it in step with the menu that showOverflowMenu
   * opens.
   */
  isMenuActive: boolean;
}

/** A menu button for photos. */
export function CircularMenuButton({ showOverflowMenu, isMenuActive }: CircularMenuButtonProps) {
  // The ref and the press handler come as a pair and must go to the same button.
  const { ref, onPress } = useContextMenuTrigger(showOverflowMenu);
  const label = useAriaLabel('menu');
  return (
    <CircularIconButton
      innerRef={ref}
      InnerIcon={IconMoreVertical}
      label={label}
      active={isMenuActive}
      onPress={onPress}
    />
  );
}
