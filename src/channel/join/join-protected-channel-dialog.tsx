/*
 * Renders a password form in an overlay and repeats a join with what the member types. Submitting
 * the form and pressing the join button run the same handler, which passes the password to
 * `retryWithPassword` and stores the outcome. An error is shown at the text field and leaves the
 * dialog open for another attempt, while `undefined` closes it. The component sends no request
 * itself: the caller supplies the join and decides what happens on cancelling.
 */
import { useState } from 'react';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { runOnce } from '#core/environment/run-once.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import type { MessageDescriptor } from '#core/i18n/message-descriptor.ts';
import { $I18n } from '#core/service-ids.ts';
import { useCloseThisOverlay } from '#shell/overlays/use-close-this-overlay.ts';
import { Button } from '#ui/controls/buttons/button.tsx';
import { Form } from '#ui/controls/form.tsx';
import { PasswordTextField } from '#ui/controls/inputs/password-text-field.tsx';
import { Spacer } from '#ui/layout/spacer.tsx';
import { Dialog } from '#ui/overlays/dialog.tsx';
import protectedPicture from '#ui/pictures/channel/protected.svg';
import type { JoinFailure } from './join.ts';

const texts = defineTexts({
  title: {
    id: 'joinProtectedChannelDialog.title',
    de: 'Dieser Channel benötigt ein Passwort',
    en: 'This channel requires a password',
  },
  text: {
    id: 'joinProtectedChannelDialog.text',
    de: 'Bitte gib das Passwort ein:',
    en: 'Please enter the password:',
  },
  label: { id: 'joinProtectedChannelDialog.label', de: 'Passwort', en: 'Password' },
  placeholder: { id: 'joinProtectedChannelDialog.placeholder', de: 'Passwort', en: 'Password' },
  cancel: { id: 'joinProtectedChannelDialog.cancel', de: 'Abbrechen', en: 'Abort' },
  join: { id: 'joinProtectedChannelDialog.join', de: 'Betreten', en: 'Join' },
  wrongPassword: {
    id: 'joinProtectedChannelDialog.error.password',
    de: 'Das Passwort ist leider nicht korrekt',
    en: 'Unfortunately, the password is not correct',
  },
  otherError: {
    id: 'joinProtectedChannelDialog.error.unknown',
    de: 'Etwas ist schief gelaufen, bitte versuchen Sie es später erneut',
    en: 'Something went wrong, please try later',
  },
});

interface JoinProtectedChannelDialogProps {
  /** Resolves to the error, or to undefined if the member has joined. */
  readonly retryWithPassword: (password: string) => Promise<JoinFailure | undefined>;
  /**
   * Called by the cancel button only. Closing through the dialog's own `onClose` doesn't call it.
   */
  readonly onCancel: () => void;
}

/**
 * Only a refusal by the service can blame the password. Failures of another kind, such as
 * `GraphQlErrors`, get the general text, as do domain errors of other types.
 */
const textFor = (failure: JoinFailure): MessageDescriptor =>
  failure.kind === 'DomainError' && failure.error.type === 'INCORRECT_PASSWORD'
    ? texts.wrongPassword
    : texts.otherError;

/** Asks for the password of a channel. Stays open until the password is correct or the member cancels. */
export const JoinProtectedChannelDialog = createInjectedComponent(
  {
    name: 'JoinProtectedChannelDialog',
    inject: { i18n: $I18n },
    props: declareProps<JoinProtectedChannelDialogProps>(),
  },
  function JoinProtectedChannelDialog({ i18n, retryWithPassword, onCancel }) {
    const close = useCloseThisOverlay();
    const [password, setPassword] = useState('');
    // Undefined until an attempt has failed. Typing doesn't reset it, so the message stays until
    // the next attempt is answered.
    const [failure, setFailure] = useState<JoinFailure>();
    // The password is part of the key, so an attempt with a changed password has a different key
    // from the one before.
    const join = () =>
      runOnce(`join with ${password}`, async () => {
        // `JoinDialogs` passes a function based on `enter`, which returns the error instead of
        // opening a modal, so it can be shown here. It also resolves to undefined if a later join
        // has overtaken this one, and the dialog then closes as well.
        const newFailure = await retryWithPassword(password);
        setFailure(newFailure);
        if (!newFailure) close();
      });
    return (
      <Dialog open onClose={close}>
        <Form onSubmit={join}>
          <Dialog.Content>
            <Dialog.Icon src={protectedPicture} resizeMode="contain" />
            <Dialog.Title>{i18n.format(texts.title)}</Dialog.Title>
            <Dialog.Body>{i18n.format(texts.text)}</Dialog.Body>
            <Spacer size="base" />
            <PasswordTextField
              label={i18n.format(texts.label)}
              labelStyle="always-on-top"
              placeholder={i18n.format(texts.placeholder)}
              autoComplete="new-password"
              value={password}
              onChange={change => setPassword(change.value)}
              error={failure && i18n.format(textFor(failure))}
            />
          </Dialog.Content>
          <Dialog.Footer>
            <Button
              type="secondary"
              onPress={() => {
                // Closes this dialog first, because `onCancel` may open the channel list and close
                // all overlays. It does so after a join refused for its password, but not if the
                // service itself asked for one through a channel event.
                close();
                onCancel();
              }}
            >
              {i18n.format(texts.cancel)}
            </Button>
            <Button onPress={join}>{i18n.format(texts.join)}</Button>
          </Dialog.Footer>
        </Form>
      </Dialog>
    );
  },
);
