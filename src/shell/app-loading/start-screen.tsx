import type { ReactNode } from 'react';
import { FlexCol } from '#ui/layout/box.tsx';
import { Spacer } from '#ui/layout/spacer.tsx';
import { Text } from '#ui/text/text.tsx';

interface StartScreenProps {
  picture: string;
  text: string;
  children?: ReactNode;
}

/** A full-page screen for the time while the client is loading, or after loading has failed. */
export function StartScreen({ picture, text, children }: StartScreenProps) {
  return (
    <FlexCol ariaRole="status" size="full" justifyContent="center" alignItems="center" px="large" bg="rgb(62, 54, 75)">
      <img src={picture} width={65} height={44} alt="" />
      <Spacer size="small" />
      <Text type="title" textAlign="center">
        {text}
      </Text>
      {children}
    </FlexCol>
  );
}
