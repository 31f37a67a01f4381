import { Flex } from '#ui/layout/box.tsx';
import { LineDivider } from '#ui/layout/line-divider.tsx';

/** Between two members of a list. It begins below their nicks. */
export function MemberDivider() {
  return (
    <Flex pl={84} pr="base">
      <LineDivider />
    </Flex>
  );
}
