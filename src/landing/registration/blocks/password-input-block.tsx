/*
 * Asks for a password, which is kept in registrationStore like the other answers. Each input event
 * stores the text, and the render that follows validates it and enables or disables the Next
 * button.
 */
import { PasswordInput as PasswordField } from '../../common/password-input.tsx';
import { useCell } from '../../common/use-cell.ts';
import type { BlockProps } from '../block-props.ts';
import type { PasswordInputBlock } from '../configuration.ts';
import { registrationStore } from '../registration-store.ts';
import { useFooter } from '../use-footer.ts';
import { useNextEnabled } from '../use-next-enabled.ts';
import { validateField } from '../validate-field.ts';

export function PasswordInput({ block }: BlockProps<PasswordInputBlock>) {
  // The empty string stands in for a missing answer, so the field and the checks below work with a
  // string from the first render on.
  const { nickname, password = '' } = useCell(registrationStore.data);
  const error = validateField(block.validators, password);
  useFooter({ mode: 'NextButton' });
  // An empty password keeps the button disabled, even if the validators accept it.
  useNextEnabled(!error && password !== '');
  return (
    <>
      {/* Lets password managers store the nickname, too. With two fields, Enter only works if there is a submit button. */}
      <input type="text" autoComplete="username" value={nickname} readOnly hidden />
      <button type="submit" hidden />
      <PasswordField
        value={password}
        placeholder={block.label}
        label={block.label}
        autoComplete="new-password"
        autoFocus
        error={error}
        onInput={event => registrationStore.answer({ password: event.currentTarget.value })}
      />
    </>
  );
}
