/*
 * Renders the details of a lock inside the shared error frame: the nick in the headline, then the
 * duration, the reason and, if known, a contact. A temporary lock passes its end date on as a
 * number, a permanent one passes undefined, and LockedNicknameText picks the wording from that.
 */
import { FormattedMessage } from '#core/i18n/formatted-message.tsx';
import { Spacer } from '#ui/layout/spacer.tsx';
import { Text } from '#ui/text/text.tsx';
import type { UserWithLockInfoFragment } from '../operations/fragments/users.generated.ts';
import { ErrorScreenWrapper } from './error-screen-wrapper.tsx';
import { LockedNicknameText } from './locked-nickname-text.tsx';
import { RefusalText } from './refusal-text.tsx';
import { sessionErrorTexts } from './session-error-texts.ts';

/**
 * Excludes members who aren't locked, so that the screen can read the reason and the duration
 * without checking the kind of lock first.
 */
export type LockedUser = UserWithLockInfoFragment & {
  readonly lockInfo: { readonly __typename: 'TemporaryLockInfo' | 'PermanentLockInfo' };
};

interface LockInfoScreenProps {
  readonly logout: () => void;
  readonly userWithLockInfo: LockedUser;
}

/** Explains why a nick is locked and for how long, and whom to contact. */
export function LockInfoScreen({ logout, userWithLockInfo: { nick, lockInfo } }: LockInfoScreenProps) {
  // Without a `lockedBy` there is no nick to show, and the whole contact section is left out,
  // including its heading.
  const contact = lockInfo.lockedBy?.nick;
  return (
    <ErrorScreenWrapper
      headline={<FormattedMessage id={sessionErrorTexts.nicknameLocked} values={{ target: nick }} />}
      logout={logout}
    >
      <LockedNicknameText
        dateTimestamp={lockInfo.__typename === 'TemporaryLockInfo' ? Number(lockInfo.lockedUntilDate) : undefined}
      />
      <Spacer size="large" />
      <Text bold>
        <FormattedMessage id={sessionErrorTexts.lockReason} />
      </Text>
      <RefusalText text={lockInfo.lockReason} />
      {contact && (
        <>
          <Spacer size="large" />
          <Text bold>
            <FormattedMessage id={sessionErrorTexts.lockContact} />
          </Text>
          <Text>{contact}</Text>
        </>
      )}
    </ErrorScreenWrapper>
  );
}
