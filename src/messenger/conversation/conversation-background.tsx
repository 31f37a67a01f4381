/*
 * Puts a pattern behind its children; the positioned inner column comes after the pattern so that
 * it is painted on top, and the zero minimum heights let a long list scroll inside instead of
 * stretching the page.
 */
import type { ReactNode } from 'react';
import { FlexCol } from '#ui/layout/box.tsx';
import { PatternBackground } from '#ui/transitions/pattern-background.tsx';

/** The background behind the messages of a conversation. */
export function ConversationBackground({ children }: { children: ReactNode }) {
  return (
    <FlexCol position="relative" flex={1} minHeight={0} overflow="hidden" bg="contentBgAtom">
      <PatternBackground />
      <FlexCol position="relative" flex={1} minHeight={0}>
        {children}
      </FlexCol>
    </FlexCol>
  );
}
