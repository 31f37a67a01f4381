import { genderIcon } from '#shell/user-nick/gender-icon.tsx';
import { Flex } from '#ui/layout/box.tsx';
import { Text } from '#ui/text/text.tsx';
import type { TextType } from '#ui/theme/tokens.ts';
import type { FriendRequestUser } from '../friend-request.ts';

/** Shows nick, gender and age in one line. */
export function MemberLine({ user: { nick, gender, age }, type }: { user: FriendRequestUser; type: TextType }) {
  return (
    <Flex alignItems="center" gap="tiny" maxWidth="full" minWidth={0}>
      <Text type={type} bold numberOfLines={1}>
        {nick}
      </Text>
      {genderIcon(gender)}
      {typeof age === 'number' && <Text type={type}>{age}</Text>}
    </Flex>
  );
}
