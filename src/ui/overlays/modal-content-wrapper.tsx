import type { ReactNode } from 'react';
import { FlexCol } from '#ui/layout/box.tsx';
import { ScrollView } from '#ui/layout/scroll-view.tsx';

interface ModalContentWrapperProps {
  alignCenter?: boolean;
  children: ReactNode;
}

/** The part of a dialog that scrolls if there isn't enough room. */
export function ModalContentWrapper({ alignCenter, children }: ModalContentWrapperProps) {
  return (
    <ScrollView flex="0 1 auto" minHeight={0}>
      <FlexCol px="large" flexShrink={0} alignItems={alignCenter ? 'center' : undefined}>
        {children}
      </FlexCol>
    </ScrollView>
  );
}
