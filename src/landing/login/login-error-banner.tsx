import { Text } from '../common/text.tsx';
import type { LoginError } from './login-answer.ts';
import type { LoginData } from './login-data.ts';

interface LoginErrorBannerProps {
  data: LoginData;
  error?: LoginError;
  onForgotPassword: () => void;
}

/** Shows a login error with a matching link. Without an error, shows the link for forgotten passwords. */
export function LoginErrorBanner({ data, error, onForgotPassword }: LoginErrorBannerProps) {
  const forgotPassword = (
    <button type="button" class="login-forgot" onClick={onForgotPassword}>
      {data.ForgotPasswordLabel}
    </button>
  );
  if (!error) return forgotPassword;
  return (
    <div class="login-error" role="alert">
      <Text type="body2">{error.error} </Text>
      {error.type === 'WRONG_CREDENTIALS' && forgotPassword}
      {error.type === 'NICK_NOT_PRESENT' && <a href="/landing-page/index.html">{data.registerLabel}</a>}
    </div>
  );
}
