/*
 * Asks for a nickname, sends it to the service and then shows either a confirmation or an error at
 * the input. The form and the confirmation are two states of the same panel, so the surrounding
 * dialog stays open until onClose is called.
 */
import { useState } from 'preact/hooks';
import { Button } from '../common/button.tsx';
import { DialogPanel } from '../common/dialog-panel.tsx';
import { Input } from '../common/input.tsx';
import { Text } from '../common/text.tsx';
import { useSending } from '../common/use-sending.ts';
import './forgot-password.css';
import { requestPasswordReset } from './password-reset-requests.ts';

export interface ForgotPasswordData {
  title: string;
  subtitle: string;
  nicknameInputLabel: string;
  resetButtonLabel: string;
  successTitle: string;
  successButtonLabel: string;
  serverErrorText: string;
}

export interface ForgotPasswordModalProps {
  data: ForgotPasswordData;
  /**
   * Only the starting value of the input. Later changes of this prop don't overwrite what the
   * member has typed.
   */
  nickname?: string;
  onClose: () => void;
}

/** Lets members request an e-mail with a link for setting a new password. */
export function ForgotPasswordModal({ data, nickname: initialNickname = '', onClose }: ForgotPasswordModalProps) {
  const [nickname, setNickname] = useState(initialNickname);
  const sending = useSending();
  const [isSent, setSent] = useState(false);
  const [error, setError] = useState<string>();

  async function submit(event: Event) {
    event.preventDefault();
    const end = sending.start();
    try {
      const answer = await requestPasswordReset({ nickname });
      // Only a strict `true` counts as sent. An answer like `{ errorMsg: 'x' }` keeps the form
      // open with "x" at the input, and an answer without a message clears the error of an earlier
      // attempt.
      setSent(answer.success === true);
      setError(answer.errorMsg);
    } catch {
      // Reached when the request itself fails, so there is no message from the service and the
      // prepared text is used.
      setSent(false);
      setError(data.serverErrorText);
    }
    // Runs after success and failure alike, since the catch above doesn't rethrow.
    end();
  }

  if (isSent) {
    return (
      <DialogPanel title={data.successTitle} titleType="title">
        <Button htmlType="button" autoFocus onClick={onClose}>
          {data.successButtonLabel}
        </Button>
      </DialogPanel>
    );
  }
  return (
    <DialogPanel title={data.title} titleType="title">
      <Text as="p" state="secondary">
        {data.subtitle}
      </Text>
      <form class="forgot-password" onSubmit={submit} onInput={sending.onInput}>
        <Input
          value={nickname}
          label={data.nicknameInputLabel}
          placeholder={data.nicknameInputLabel}
          autoComplete="username"
          error={error}
          autoFocus
          onInput={event => setNickname(event.currentTarget.value)}
        />
        <Button busy={sending.isSending}>{data.resetButtonLabel}</Button>
      </form>
    </DialogPanel>
  );
}
