import { Flex } from '#ui/layout/box.tsx';
import { getPressableProps } from '#ui/layout/press.ts';
import { Text } from '#ui/text/text.tsx';

interface TextPillButtonProps {
  text: string;
  onPress: () => void;
}

export function TextPillButton({ text, onPress }: TextPillButtonProps) {
  return (
    <Flex
      {...getPressableProps({ pointerCallback: onPress })}
      className="Mur-Pressable Mur-FingerSized"
      bg="contentLightBg"
      parentBg="contentLightBg"
      mx="base"
      px="minor"
      py="tiny"
      borderRadius="minor"
      borderWidth="large"
      borderStyle="solid"
      borderColor="black-solid-110"
      hoverBorderColor="black-solid-220"
      darkBorderColor="white-transparent-220"
      darkHoverBorderColor="white-transparent-440"
      placeItems="center"
      animated
    >
      <Text type="tiny" state="tertiary" bold>
        {text.toUpperCase()}
      </Text>
    </Flex>
  );
}
