import { FormattedMessage } from '#core/i18n/formatted-message.tsx';
import { Spacer } from '#ui/layout/spacer.tsx';
import { Text } from '#ui/text/text.tsx';
import { ErrorScreenWrapper } from './error-screen-wrapper.tsx';
import { RefusalText } from './refusal-text.tsx';
import { sessionErrorTexts } from './session-error-texts.ts';

interface GenericErrorMessageScreenProps {
  readonly logout: () => void;
  readonly errorMessage: string;
}

export function GenericErrorMessageScreen({ logout, errorMessage }: GenericErrorMessageScreenProps) {
  return (
    <ErrorScreenWrapper logout={logout}>
      <Text type="title" bold>
        <FormattedMessage id={sessionErrorTexts.couldNotConnect} />
      </Text>
      <Spacer size="large" />
      <RefusalText text={errorMessage} />
    </ErrorScreenWrapper>
  );
}
