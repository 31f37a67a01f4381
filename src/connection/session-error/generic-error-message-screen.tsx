/*
 * Tells the member that no connection was possible when no lock explains it: a fixed headline
 * inside the shared error frame, with the service's own message rendered by RefusalText below.
 */
import { FormattedMessage } from '#core/i18n/formatted-message.tsx';
import { ErrorScreenWrapper } from './error-screen-wrapper.tsx';
import { RefusalText } from './refusal-text.tsx';
import { sessionErrorTexts } from './session-error-texts.ts';

interface GenericErrorMessageScreenProps {
  readonly logout: () => void;
  readonly errorMessage: string;
}

export function GenericErrorMessageScreen({ logout, errorMessage }: GenericErrorMessageScreenProps) {
  return (
    <ErrorScreenWrapper headline={<FormattedMessage id={sessionErrorTexts.couldNotConnect} />} logout={logout}>
      <RefusalText text={errorMessage} />
    </ErrorScreenWrapper>
  );
}
