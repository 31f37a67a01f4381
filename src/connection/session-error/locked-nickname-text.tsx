/*
 * Builds the sentence about the duration of a lock from separately translated pieces, with the
 * decisive part in bold.
 */
import { FormattedMessage } from '#core/i18n/formatted-message.tsx';
import { Text } from '#ui/text/text.tsx';
import { sessionErrorTexts } from './session-error-texts.ts';

/** Without a date, the nick is locked permanently. */
export function LockedNicknameText({ dateTimestamp }: { readonly dateTimestamp: number | undefined }) {
  // The check is for undefined and not for a falsy value, so a timestamp of 0 would still count as
  // a date.
  return (
    <Text>
      <FormattedMessage id={sessionErrorTexts.nicknameIs} />
      {dateTimestamp === undefined ? (
        <Text bold>
          <FormattedMessage id={sessionErrorTexts.permanentlyLocked} />
        </Text>
      ) : (
        <>
          <Text bold>
            <FormattedMessage id={sessionErrorTexts.lockedUntil} values={{ lockedUntil: dateTimestamp }} />
          </Text>
          <FormattedMessage id={sessionErrorTexts.unlockedNextDay} />
        </>
      )}
    </Text>
  );
}
