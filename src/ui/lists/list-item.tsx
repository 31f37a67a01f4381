import type { ReactNode } from 'react';
import { Flex, FlexCol } from '#ui/layout/box.tsx';
import { getPressableProps } from '#ui/layout/press.ts';
import { Text } from '#ui/text/text.tsx';
import { ListItemSeparator, type SeparatorType } from './list-item-separator.tsx';

export interface ListItemProps {
  caption: ReactNode;
  /** The caption's id, for elements that use it as their label. */
  captionId?: string;
  onPress?: () => void;
  /** An icon, shown on a square in the accent colour. */
  adornmentLeft?: ReactNode;
  adornmentRight?: ReactNode;
  /** A second line in small text. */
  additionalInfo?: ReactNode;
  /** Shown after the caption. */
  badge?: ReactNode;
  separator?: SeparatorType | 'none';
  /** Greys out the caption. The row can still be pressed. */
  disabled?: boolean;
  /** The element that fills the free width. */
  flexElement?: 'text' | 'adornmentRight';
}

const pressedLooks = { hoverBg: 'listHoverAtom', focusBg: 'listActiveAtom' } as const;

/** A row in the settings or in a menu. */
export function ListItem(props: ListItemProps) {
  const { caption, captionId, onPress, adornmentLeft, adornmentRight, additionalInfo, badge, disabled } = props;
  const { separator = adornmentLeft ? 'extraLeftPadding' : 'equalPadding', flexElement = 'text' } = props;
  return (
    <FlexCol
      className={onPress ? 'Mur-ListItem Mur-Pressable' : 'Mur-ListItem'}
      {...getPressableProps({ pointerCallback: onPress })}
      {...(onPress && pressedLooks)}
      flexShrink={0}
      minHeight={60}
    >
      <Flex flexGrow={1} alignItems="center" px="base" py="small">
        {adornmentLeft && (
          <Flex size={32} flexShrink={0} bg="accent" borderRadius="tiny" placeItems="center">
            {adornmentLeft}
          </Flex>
        )}
        <FlexCol
          flex={flexElement === 'text' ? 1 : undefined}
          minWidth={0}
          ml={adornmentLeft ? 'base' : undefined}
          mr={adornmentRight ? 'base' : undefined}
        >
          <Flex alignItems="center" gap="small">
            <Text id={captionId} type="subtitle" state={disabled ? 'tertiary' : 'primary'} bold numberOfLines={3}>
              {caption}
            </Text>
            {badge}
          </Flex>
          {additionalInfo && (
            <Text type="tiny" state="tertiary">
              {additionalInfo}
            </Text>
          )}
        </FlexCol>
        {adornmentRight && (
          <Flex flex={flexElement === 'adornmentRight' ? 1 : undefined} minWidth={0} justifyContent="flex-end">
            {adornmentRight}
          </Flex>
        )}
      </Flex>
      {separator !== 'none' && <ListItemSeparator type={separator} />}
    </FlexCol>
  );
}
