/*
 * Lays out one detail as a picture beside a column with the title above the value. The value is
 * passed as children, so words, components with their own drawing and the readme all share this
 * frame.
 */
import type { ReactNode } from 'react';
import { Flex, FlexCol } from '#ui/layout/box.tsx';
import { Image } from '#ui/media/image.tsx';
import { Text } from '#ui/text/text.tsx';

interface ProfileDetailRowProps {
  title: string;
  picture: string;
  children: ReactNode;
}

export function ProfileDetailRow({ title, picture, children }: ProfileDetailRowProps) {
  return (
    <Flex gap={10} px="minor" pt={6} pb="minor">
      <Flex pt={2} flexShrink={0}>
        <Image src={picture} size={32} />
      </Flex>
      <FlexCol flex={1} minWidth={0}>
        <Text type="body2" state="tertiary" bold>
          {title}
        </Text>
        {children}
      </FlexCol>
    </Flex>
  );
}
