/*
 * Lays out a strip with its content between two automatic spacers, limited to a maximum width of
 * 400 by default. An optional element follows the second spacer, outside that limit.
 */
import type { ReactNode } from 'react';
import { Flex } from '#ui/layout/box.tsx';
import type { BoxProps } from '#ui/layout/box-props.ts';
import { Spacer } from '#ui/layout/spacer.tsx';
import { ZIndexLayer } from '#ui/theme/tokens.ts';

interface MentorBarContainerProps extends BoxProps {
  centeredElementMaxWidth?: number;
  rightAlignedElement?: ReactNode;
}

/** A strip below the title bar. Its content is centred on wide screens. */
export function MentorBarContainer(props: MentorBarContainerProps) {
  const { centeredElementMaxWidth = 400, rightAlignedElement, children, ...box } = props;
  // The caller's box props are spread after the defaults, so they can replace any of them as well
  // as add a height or a press handler.
  return (
    <Flex
      width="full"
      flexShrink={0}
      alignItems="center"
      bg="contentLightBg"
      shadow="Shadow2"
      zIndex={ZIndexLayer.BELOW_TITLE_BAR}
      {...box}
    >
      <Spacer size="auto" />
      <Flex flex="1000 1 0" minWidth={0} maxWidth={centeredElementMaxWidth} px="minor" alignItems="center">
        {children}
      </Flex>
      <Spacer size="auto" />
      {rightAlignedElement}
    </Flex>
  );
}
