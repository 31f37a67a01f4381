/*
 * Runs the login from the card to the client. A submitted form is checked by the service, and its
 * answer leads to a token, a lock or an error; a remembered member skips that check and uses the
 * stored token. In both cases the login handler passes the token on, by cookies or by a message to
 * the client. The nickname is shared by the picture, the form, the remembered login and the
 * password dialog.
 */
import { useState } from 'preact/hooks';
import { deviceStorage } from '#shared/device-storage.ts';
import { profilePictureUrl } from '#shared/nick-picture.ts';
import { Button } from '../common/button.tsx';
import { LockIcon, PersonIcon } from '../common/icons.tsx';
import { Input } from '../common/input.tsx';
import { loadWhenIdle } from '../common/load-when-idle.ts';
import { PasswordInput } from '../common/password-input.tsx';
import { postToClient } from '../common/post-to-client.ts';
import { selectServerSet } from '../common/server-sets.ts';
import { useOnShown } from '../common/use-on-shown.ts';
import { useSending } from '../common/use-sending.ts';
import { ConvenienceLoginPanel } from './convenience-login-panel.tsx';
import { ForgotPasswordDialog, loadForgotPasswordModal } from './forgot-password-dialog.tsx';
import './login.css';
import { type AccountLock, type LoginError, readLoginAnswer } from './login-answer.ts';
import type { LoginData } from './login-data.ts';
import { LockedAccountDialog, LoginErrorDialog } from './login-dialogs.tsx';
import { LoginErrorBanner } from './login-error-banner.tsx';
import { chooseLoginHandler } from './login-handler.ts';
import { requestLoginCheck } from './login-requests.ts';

/** The login card: a form, or a single button for the member who was last logged in on this device. */
export function Login({ data }: { data: LoginData }) {
  const [nickname, setNickname] = useState('');
  // Starts as false because the card is also rendered at build time, where no member is known. The
  // form is therefore the first thing shown.
  const [isRemembered, setRemembered] = useState(false);
  /** Lasts from the press until the client takes over or the service refuses. */
  const sending = useSending();
  // The three bad outcomes are kept apart: an error is shown inside the form, while a lock and a
  // failed request each open a dialog.
  const [error, setError] = useState<LoginError>();
  const [lock, setLock] = useState<AccountLock>();
  const [hasFailed, setFailed] = useState(false);
  const [forgotPassword, setForgotPassword] = useState(false);

  useOnShown(() => {
    loadWhenIdle(loadForgotPasswordModal);
    const { lastLoggedInNick } = chooseLoginHandler().getInitialState();
    if (!lastLoggedInNick) return;
    setNickname(lastLoggedInNick);
    setRemembered(true);
  });

  async function submit(event: SubmitEvent) {
    event.preventDefault();
    // The password is in no state of this component, so it is read from the form. Both values are
    // trimmed: " Anna " is sent as "Anna".
    const fields = new FormData(event.currentTarget as HTMLFormElement);
    const nick = String(fields.get('nickname')).trim();
    const pwd = String(fields.get('password')).trim();
    // In this environment the login service isn't asked at all. The client gets the entered values
    // and does the rest.
    if (deviceStorage.getItem('currentEnvironment') === 'development') {
      postToClient({ type: 'login-local', nickname: nick, pwd });
      return;
    }
    const end = sending.start();
    try {
      const outcome = readLoginAnswer(await requestLoginCheck({ nick, pwd }));
      if ('token' in outcome) {
        chooseLoginHandler().handleJwtToken(outcome.token, nick, pwd);
        // Skips `end()` on purpose: the button stays busy until the client takes over, so the form
        // isn't sent twice.
        return;
      }
      if ('lock' in outcome) setLock(outcome.lock);
      else setError(outcome.error);
    } catch (failure) {
      // Failed requests end up here, and so do answers with neither a token nor an error text, for
      // which readLoginAnswer throws.
      console.error(failure);
      setFailed(true);
    }
    // Reached only after a refusal or a failure, to let the member try again.
    end();
  }

  function logInAsRemembered() {
    const handler = chooseLoginHandler();
    // Read again at the press, because the state only keeps the nickname. If the token is missing,
    // the form appears with that nickname filled in.
    const { lastUsedDeviceToken } = handler.getInitialState();
    // After a change of the nickname, only the nickname is stored, so the password is still needed.
    if (!lastUsedDeviceToken) return setRemembered(false);
    sending.start();
    // Only the token is passed, as no password was entered. `sending` isn't ended here either.
    handler.handleJwtToken(lastUsedDeviceToken);
  }

  // The stored data must go as well, or the next visit would offer the same member again. Clearing
  // the nickname empties the new form and brings back the neutral picture.
  function forgetRemembered() {
    chooseLoginHandler().clearState();
    setRemembered(false);
    setNickname('');
  }

  // The dialogs stand beside the form, not in it: the one for forgotten passwords has a form of
  // its own, and forms can't be nested.
  return (
    <div class="login">
      <LoginPicture nickname={nickname} fallback={data.ProfileImageFallback.filename} />
      {isRemembered ? (
        <ConvenienceLoginPanel
          data={data}
          nickname={nickname}
          isLoggingIn={sending.isSending}
          onLogin={logInAsRemembered}
          onForget={forgetRemembered}
        />
      ) : (
        // Never "get", not even without scripts: the password would appear in the address.
        <form method="post" onSubmit={submit} onInput={sending.onInput}>
          <Input
            name="nickname"
            defaultValue={nickname}
            label={data.NicknameLabel}
            placeholder={data.NicknameLabel}
            autoComplete="username"
            autoCapitalize="none"
            spellcheck={false}
            adornmentStart={<PersonIcon />}
            autoFocus
            required
            condensed
            onChange={event => setNickname(event.currentTarget.value.trim())}
          />
          <PasswordInput
            name="password"
            label={data.PasswordLabel}
            placeholder={data.PasswordLabel}
            autoComplete="current-password"
            adornmentStart={<LockIcon />}
            required
            condensed
          />
          <LoginErrorBanner data={data} error={error} onForgotPassword={() => setForgotPassword(true)} />
          <Button busy={sending.isSending}>{data.LoginbuttonLabel}</Button>
        </form>
      )}
      {forgotPassword && (
        <ForgotPasswordDialog
          data={data.forgotPassword[0]}
          nickname={nickname}
          onClose={() => setForgotPassword(false)}
        />
      )}
      {hasFailed && <LoginErrorDialog data={data} onClose={() => setFailed(false)} />}
      {lock && <LockedAccountDialog data={data} lock={lock} onClose={() => setLock(undefined)} />}
    </div>
  );
}

/**
 * Shows a neutral picture while the member's own is loading, and for fewer than three letters, the minimum length of a
 * nick.
 */
function LoginPicture({ nickname, fallback }: { nickname: string; fallback: string }) {
  // "Jo" gets no picture of its own, "Anna" does. The address is also the key, so another nickname
  // gets a new img element. Otherwise the old picture would stay while the next one loads, and one
  // hidden by the page's error listener would remain hidden. That listener only handles pictures
  // with an empty alt.
  const own = nickname.length < 3 ? undefined : profilePictureUrl(nickname, selectServerSet().ProfilePicture, true);
  return (
    <div class="login-picture" style={{ backgroundImage: `url("${fallback}")` }}>
      {own && <img key={own} src={own} width="112" height="112" alt="" />}
    </div>
  );
}
