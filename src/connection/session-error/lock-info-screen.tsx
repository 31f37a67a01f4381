import { FormattedText } from '#core/formatted-text/formatted-text.ts';
import { FormattedMessage } from '#core/i18n/formatted-message.tsx';
import { FormattedTextView } from '#ui/formatted-text/formatted-text-view.tsx';
import { Spacer } from '#ui/layout/spacer.tsx';
import { Text } from '#ui/text/text.tsx';
import type { UserWithLockInfoFragment } from '../operations/fragments/users.generated.ts';
import { ErrorScreenWrapper } from './error-screen-wrapper.tsx';
import { LockedNicknameText } from './locked-nickname-text.tsx';
import { lockContactText, lockReasonText, nicknameLockedText } from './session-error-texts.ts';

type LockInfo = Exclude<UserWithLockInfoFragment['lockInfo'], { __typename: 'UnlockedLockInfo' }>;

interface LockInfoScreenProps {
  readonly logout: () => void;
  readonly nick: string;
  readonly lockInfo: LockInfo;
}

/** Why a nickname is locked, for how long, and whom to ask. */
export function LockInfoScreen({ logout, nick, lockInfo }: LockInfoScreenProps) {
  const contact = lockInfo.lockedBy?.nick;
  return (
    <ErrorScreenWrapper logout={logout}>
      <Text type="title" bold>
        <FormattedMessage id={nicknameLockedText} values={{ target: nick }} />
      </Text>
      <Spacer size="large" />
      <LockedNicknameText
        dateTimestamp={lockInfo.__typename === 'TemporaryLockInfo' ? Number(lockInfo.lockedUntilDate) : undefined}
      />
      <Spacer size="large" />
      <Text bold>
        <FormattedMessage id={lockReasonText} />
      </Text>
      <FormattedTextView text={FormattedText.fromJsonString(lockInfo.lockReason)} />
      {contact && (
        <>
          <Spacer size="large" />
          <Text bold>
            <FormattedMessage id={lockContactText} />
          </Text>
          <Text>{contact}</Text>
        </>
      )}
    </ErrorScreenWrapper>
  );
}
