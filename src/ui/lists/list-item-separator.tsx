import { Flex } from '#ui/layout/box.tsx';
import { LineDivider } from '#ui/layout/line-divider.tsx';

export type SeparatorType = 'extraLeftPadding' | 'equalPadding';

/** The line below a row. In rows with icons it starts below the text. */
export function ListItemSeparator({ type }: { type: SeparatorType }) {
  return (
    <Flex
      className="Mur-ListSeparator"
      alignSelf="stretch"
      flexShrink={0}
      pr="minor"
      pl={type === 'equalPadding' ? 'minor' : 'xxxlarge'}
    >
      <LineDivider />
    </Flex>
  );
}
