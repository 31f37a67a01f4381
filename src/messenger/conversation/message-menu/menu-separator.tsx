import { FlexCol } from '#ui/layout/box.tsx';
import { LineDivider } from '#ui/layout/line-divider.tsx';

/** Sets apart what belongs together in a menu. */
export function MenuSeparator() {
  return (
    <FlexCol py="small">
      <LineDivider />
    </FlexCol>
  );
}
