import { FlexCol } from '#ui/layout/box.tsx';
import type { BoxProps } from '#ui/layout/box-props.ts';

/** The card that all dialogs are drawn on. */
export function DialogBox(props: BoxProps) {
  return (
    <FlexCol
      position="relative"
      flex="none"
      bg="dialogBoxBg"
      borderRadius="base"
      shadow="0 1px 3px rgba(0, 0, 0, 0.2)"
      overflow="hidden"
      {...props}
    />
  );
}
