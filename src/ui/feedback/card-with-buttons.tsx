import type { ComponentType, ReactNode } from 'react';
import type { IconProps } from '#ui/icons/create-icon.tsx';
import { Flex, FlexCol } from '#ui/layout/box.tsx';
import { LineDivider } from '#ui/layout/line-divider.tsx';
import { getPressableProps } from '#ui/layout/press.ts';
import { Spacer } from '#ui/layout/spacer.tsx';
import { Text } from '#ui/text/text.tsx';

interface HoverCardProps {
  text: string;
  symbol?: ComponentType<IconProps>;
  onClick: () => void;
  size?: 'small';
}

/** A button at the bottom of a card. All buttons of a card are equally wide. */
function HoverCard({ text, symbol: Icon, onClick, size }: HoverCardProps) {
  return (
    <Flex
      {...getPressableProps({ pointerCallback: onClick })}
      className="Mur-Pressable Mur-Quiet"
      style={{ outlineOffset: -2 }}
      flex="1 1 0"
      minWidth={0}
      px="base"
      py={size === 'small' ? 'minor' : 18}
      placeItems="center"
    >
      {Icon && (
        <>
          <Icon size="large" />
          <Spacer size="small" />
        </>
      )}
      <Text bold numberOfLines={2} textAlign="center" state="tertiary">
        {text}
      </Text>
    </Flex>
  );
}

interface CardWithButtonsProps {
  primaryButton: HoverCardProps;
  secondaryButton?: HoverCardProps;
  showFooterButtons?: boolean;
  maxWidth?: number | string;
  children: ReactNode;
}

export function CardWithButtons(props: CardWithButtonsProps) {
  const { primaryButton, secondaryButton, showFooterButtons = true, maxWidth = 344, children } = props;
  return (
    <FlexCol maxWidth={maxWidth} bg="cardBg" borderRadius={10} shadow="Shadow1">
      <FlexCol position="relative" minWidth={0} p="large">
        {children}
      </FlexCol>
      {showFooterButtons && (
        <>
          <LineDivider />
          <Flex borderBottomRadius={10} overflow="hidden">
            {secondaryButton && (
              <>
                <HoverCard {...secondaryButton} />
                <Flex>
                  <LineDivider orientation="vertical" />
                </Flex>
              </>
            )}
            <HoverCard {...primaryButton} />
          </Flex>
        </>
      )}
    </FlexCol>
  );
}
