/*
 * Shows a command and the app that wants to run it, with one button to refuse and one to allow.
 * Both stay disabled until the hook at the end reports a pause. Allowing calls the callback and
 * then closes the overlay, while refusing just closes it.
 */
import { useEffect, useState } from 'react';
import { useService } from '#core/container/container-context.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { disposableTimeout } from '#core/foundation/timers.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { $I18n } from '#core/service-ids.ts';
import { useCloseThisOverlay } from '#shell/overlays/use-close-this-overlay.ts';
import { Button } from '#ui/controls/buttons/button.tsx';
import { Dialog } from '#ui/overlays/dialog.tsx';
import { Text } from '#ui/text/text.tsx';

const texts = defineTexts({
  title: { id: 'apps.userAppCommand.title', de: 'Befehl erlauben?', en: 'Allow this command?' },
  text: {
    id: 'apps.userAppCommand.text',
    de: 'Ein Mitglied hat diese App gebaut. Sie möchte den Befehl in deinem Namen ausführen.',
    en: 'A member has made this app. It would like to run the command in your name.',
  },
  refuse: { id: 'apps.userAppCommand.refuse', de: 'Nein', en: 'No' },
  allow: { id: 'apps.userAppCommand.allow', de: 'Erlauben', en: 'Allow' },
});

/**
 * Longer app names are cut to this many characters, whereas the command is shown in full and may
 * wrap anywhere.
 */
const LONGEST_NAME = 40;
const QUIET_MS = 800;

interface UserAppCommandDialogProps {
  app: string;
  command: string;
  onAllow: () => void;
}

/**
 * Asks whether an app made by other members may run a command in the member's name. Ignores all input until the member
 * has paused, so that quick presses in a game don't answer the question by accident.
 */
export function UserAppCommandDialog({ app, command, onAllow }: UserAppCommandDialogProps) {
  const i18n = useService($I18n);
  const close = useCloseThisOverlay();
  const hasPaused = useHasPaused();
  const refuse = () => {
    // The dialog also calls this through onClose, where no disabled button holds it back, so the
    // pause has to be checked here.
    if (hasPaused) close();
  };
  const allow = () => {
    onAllow();
    close();
  };
  return (
    <Dialog open onClose={refuse}>
      <Dialog.Content>
        <Dialog.Title>{i18n.format(texts.title)}</Dialog.Title>
        <Dialog.Body>
          <b style={{ overflowWrap: 'anywhere' }}>{command}</b>
        </Dialog.Body>
        <Text numberOfLines={1} my="small">
          {app.slice(0, LONGEST_NAME)}
        </Text>
        <Dialog.Body>{i18n.format(texts.text)}</Dialog.Body>
      </Dialog.Content>
      <Dialog.Footer>
        <Button type="secondary" disabled={!hasPaused} onPress={refuse}>
          {i18n.format(texts.refuse)}
        </Button>
        <Button disabled={!hasPaused} onPress={allow}>
          {i18n.format(texts.allow)}
        </Button>
      </Dialog.Footer>
    </Dialog>
  );
}

/** Returns true once nothing has been pressed or held for a moment, and stays true. */
function useHasPaused(): boolean {
  const [hasPaused, setHasPaused] = useState(false);
  useEffect(() => {
    // After the pause the effect runs again. Its cleanup has removed the listeners by then, and
    // nothing sets the state back to false.
    if (hasPaused) return;
    let quiet = Disposable.empty;
    const wait = ({ type }: { type: string }) => {
      quiet.dispose();
      // A pointer that goes down only stops the timer, so holding it never counts as quiet; its
      // release starts the timer again. A key pressed 500 ms after opening moves the end of the
      // wait from 800 to 1300 ms.
      if (type !== 'pointerdown') quiet = disposableTimeout(QUIET_MS, () => setHasPaused(true));
    };
    const signs = ['pointerdown', 'pointerup', 'pointercancel', 'keydown'];
    // Listens in the capture phase, so that presses are noticed even if an element inside stops
    // their propagation. Removal needs the same flag.
    for (const sign of signs) window.addEventListener(sign, wait, true);
    // Starts the first wait, as otherwise the buttons would stay disabled until something is
    // pressed.
    wait({ type: 'start' });
    return () => {
      quiet.dispose();
      for (const sign of signs) window.removeEventListener(sign, wait, true);
    };
  }, [hasPaused]);
  return hasPaused;
}
