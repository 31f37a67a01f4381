import { Flex } from '#ui/layout/box.tsx';
import { LineDivider } from '#ui/layout/line-divider.tsx';

/** The line between two members of a list, indented to where their nicks begin. */
export function MemberDivider() {
  return (
    <Flex pl={84} pr="base">
      <LineDivider />
    </Flex>
  );
}
