import { FormattedText } from '#core/formatted-text/formatted-text.ts';
import { FormattedMessage } from '#core/i18n/formatted-message.tsx';
import { FormattedTextView } from '#ui/formatted-text/formatted-text-view.tsx';
import { Spacer } from '#ui/layout/spacer.tsx';
import { Text } from '#ui/text/text.tsx';
import { ErrorScreenWrapper } from './error-screen-wrapper.tsx';
import { couldNotConnectText } from './session-error-texts.ts';

interface GenericErrorMessageScreenProps {
  readonly logout: () => void;
  /** Rich text as JSON. */
  readonly errorMessage: string;
}

export function GenericErrorMessageScreen({ logout, errorMessage }: GenericErrorMessageScreenProps) {
  return (
    <ErrorScreenWrapper logout={logout}>
      <Text type="title" bold>
        <FormattedMessage id={couldNotConnectText} />
      </Text>
      <Spacer size="large" />
      <FormattedTextView text={FormattedText.fromJsonString(errorMessage)} />
    </ErrorScreenWrapper>
  );
}
