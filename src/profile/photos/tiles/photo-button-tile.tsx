import type { ComponentType } from 'react';
import type { IconProps } from '#ui/icons/create-icon.tsx';
import { FlexCol } from '#ui/layout/box.tsx';
import { getPressableProps } from '#ui/layout/press.ts';
import { Text } from '#ui/text/text.tsx';
import { photoSize } from './chunk-photo-rows.ts';

interface PhotoButtonTileProps {
  icon: ComponentType<IconProps>;
  text: string;
  size?: number;
  onPress: () => void;
}

/** A button in the place of a photo. */
export function PhotoButtonTile({ icon: Icon, text, size = photoSize, onPress }: PhotoButtonTileProps) {
  return (
    <FlexCol
      {...getPressableProps({ pointerCallback: onPress })}
      size={size}
      flexShrink={0}
      placeItems="center"
      gap="tiny"
      p="tiny"
      bg="contentLightBg"
      borderWidth="base"
      borderStyle="dashed"
      borderColor="accent"
      borderRadius="small"
    >
      <Icon size="large" type="highlighted" />
      <Text type="tiny" state="highlighted" textAlign="center">
        {text}
      </Text>
    </FlexCol>
  );
}
