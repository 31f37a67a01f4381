import { useState } from 'preact/hooks';
import { Button } from '../common/button.tsx';
import { LockIcon } from '../common/icons.tsx';
import { PasswordInput } from '../common/password-input.tsx';
import { Text } from '../common/text.tsx';
import { useSending } from '../common/use-sending.ts';
import { setNewPassword } from './password-reset-requests.ts';
import './reset-password.css';

export interface ResetPasswordData {
  headerLabel: string;
  passwordFieldLabel: string;
  changePasswordButtonLabel: string;
  successTitle: string;
  successBodyText: string;
  successButtonLabel: string;
  serverErrorText: string;
}

/** Lets a member set a new password. Opened by the link in the e-mail. */
export function ResetPassword({ data }: { data: ResetPasswordData }) {
  const [isChanged, setChanged] = useState(false);
  const sending = useSending();
  const [error, setError] = useState<string>();

  async function submit(event: SubmitEvent) {
    event.preventDefault();
    const token = new URLSearchParams(location.search).get('token') ?? '';
    const password = String(new FormData(event.currentTarget as HTMLFormElement).get('password'));
    const end = sending.start();
    try {
      const answer = await setNewPassword({ token, password });
      if (answer.success === true) setChanged(true);
      else setError(answer.errorMsg);
    } catch (failure) {
      console.error(failure);
      setError(data.serverErrorText);
    }
    end();
  }

  if (isChanged) {
    return (
      <div class="reset-password" role="status">
        <Text as="h1" type="title">
          {data.successTitle}
        </Text>
        <Text as="p" state="secondary">
          {data.successBodyText}
        </Text>
        {/* Replaces the history entry: the link from the e-mail works only once, so Back must not open it again. */}
        <Button htmlType="button" autoFocus onClick={() => location.replace('./login')}>
          {data.successButtonLabel}
        </Button>
      </div>
    );
  }
  return (
    // Never "get", not even without scripts: the password would appear in the address.
    <form class="reset-password" method="post" onSubmit={submit} onInput={sending.onInput}>
      <Text as="h1" type="title">
        {data.headerLabel}
      </Text>
      <PasswordInput
        name="password"
        label={data.passwordFieldLabel}
        placeholder={data.passwordFieldLabel}
        autoComplete="new-password"
        adornmentStart={<LockIcon />}
        error={error}
        autoFocus
      />
      <Button busy={sending.isSending}>{data.changePasswordButtonLabel}</Button>
    </form>
  );
}
