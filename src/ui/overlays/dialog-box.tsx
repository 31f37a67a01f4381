import { FlexCol } from '#ui/layout/box.tsx';
import type { BoxProps } from '#ui/layout/box-props.ts';

/** The surface that every dialog is drawn on. */
export function DialogBox(props: BoxProps) {
  return (
    <FlexCol
      position="relative"
      flex="none"
      bg="dialogBoxBg"
      borderRadius="base"
      overflow="hidden"
      {...props}
      style={{ boxShadow: '0 1px 3px rgba(0, 0, 0, 0.2)', ...props.style }}
    />
  );
}
