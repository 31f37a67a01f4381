import { FormattedMessage } from '#core/i18n/formatted-message.tsx';
import { Text } from '#ui/text/text.tsx';
import { lockedUntilText, nicknameIsText, permanentlyLockedText, unlockedNextDayText } from './session-error-texts.ts';

/** Without a time the lock is for good. */
export function LockedNicknameText({ dateTimestamp }: { readonly dateTimestamp: number | undefined }) {
  return (
    <Text>
      <FormattedMessage id={nicknameIsText} />
      {dateTimestamp === undefined ? (
        <Text bold>
          <FormattedMessage id={permanentlyLockedText} />
        </Text>
      ) : (
        <>
          <Text bold>
            <FormattedMessage id={lockedUntilText} values={{ lockedUntil: dateTimestamp }} />
          </Text>
          <FormattedMessage id={unlockedNextDayText} />
        </>
      )}
    </Text>
  );
}
