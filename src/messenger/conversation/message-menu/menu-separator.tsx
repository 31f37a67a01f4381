import { FlexCol } from '#ui/layout/box.tsx';
import { LineDivider } from '#ui/layout/line-divider.tsx';

/** A line between two groups of menu entries. */
export function MenuSeparator() {
  return (
    <FlexCol py="small">
      <LineDivider />
    </FlexCol>
  );
}
