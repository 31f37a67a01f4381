import type { ReactNode } from 'react';
import { Flex } from '#ui/layout/box.tsx';
import { photoSize, photoSpacing } from './chunk-photo-rows.ts';

/** A row of an album's tiles. */
export function PhotoRow({ children }: { children: ReactNode }) {
  return (
    <Flex px="base" height={photoSize} gap={photoSpacing}>
      {children}
    </Flex>
  );
}
