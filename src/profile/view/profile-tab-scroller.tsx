import type { ReactNode } from 'react';
import { useIsStackedLayout } from '#core/screen/use-screen.ts';
import { FlexCol } from '#ui/layout/box.tsx';
import { ScrollView } from '#ui/layout/scroll-view.tsx';

/** Holds a tab's content where it is no list: on a phone the page scrolls it, on wide windows it scrolls by itself. */
export function ProfileTabScroller({ children }: { children: ReactNode }) {
  if (useIsStackedLayout()) return <FlexCol width="full">{children}</FlexCol>;
  return (
    <ScrollView className="scroller" flex={1} minHeight={0}>
      {children}
    </ScrollView>
  );
}
