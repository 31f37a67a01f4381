import { type ReactNode, useContext } from 'react';
import { useService } from '#core/container/container-context.ts';
import { $KeyboardService } from '#core/service-ids.ts';
import { Flex } from '#ui/layout/box.tsx';
import { getPressableProps } from '#ui/layout/press.ts';
import { Text } from '#ui/text/text.tsx';
import { DarkParentContext } from './jump-badge-container.tsx';

interface FloatingBlurActionBarProps {
  onPress: () => void;
  icon: ReactNode;
  text: ReactNode;
}

/** The button that leads back to the end of a history. Must stand inside a `JumpBadgeContainer`. */
export function FloatingBlurActionBar({ onPress, icon, text }: FloatingBlurActionBarProps) {
  const keyboard = useService($KeyboardService);
  const isDarkParent = useContext(DarkParentContext);
  const press = () => {
    // Keeps the focus in the message field if the member was writing.
    keyboard.focusable?.focus();
    onPress();
  };
  return (
    <Flex
      {...getPressableProps({ pointerCallback: press })}
      className="Mur-Pressable Mur-FloatingBlurActionBar"
      bg={isDarkParent ? 'rgba(40, 40, 40, 0.6)' : 'rgba(255, 255, 255, 0.7)'}
      shadow="Shadow2"
      alignItems="center"
      gap="small"
      px="base"
      py="small"
      borderRadius="xlarge"
    >
      {icon}
      {typeof text === 'string' ? <Text bold>{text}</Text> : text}
    </Flex>
  );
}
