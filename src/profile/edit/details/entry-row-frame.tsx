import type { ReactNode, Ref } from 'react';
import { IconCheckmark } from '#ui/icons/icons.ts';
import { Flex, FlexCol } from '#ui/layout/box.tsx';
import { Image } from '#ui/media/image.tsx';
import defaultPicture from '#ui/pictures/profile-entries/default.svg';

interface EntryRowFrameProps {
  image?: string;
  /** Whether the field has a value that can be saved. */
  valid: boolean;
  innerRef?: Ref<HTMLDivElement>;
  children: ReactNode;
}

export function EntryRowFrame({ image = defaultPicture, valid, innerRef, children }: EntryRowFrameProps) {
  return (
    <Flex innerRef={innerRef} px="minor" pt="minor" pb="tiny">
      <Flex flexShrink={0} pt={14} mr={14}>
        <Image src={image} size={32} />
      </Flex>
      <FlexCol flex={1} minWidth={0}>
        {children}
      </FlexCol>
      <Flex flexShrink={0} width={16} pt={20} ml="small">
        {valid && <IconCheckmark type="success" />}
      </Flex>
    </Flex>
  );
}
