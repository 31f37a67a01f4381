import { useService } from '#core/container/container-context.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { $I18n } from '#core/service-ids.ts';
import { useCloseThisOverlay } from '#shell/overlays/use-close-this-overlay.ts';
import { Button } from '#ui/controls/buttons/button.tsx';
import { Dialog } from '#ui/overlays/dialog.tsx';

const texts = defineTexts({
  title: { id: 'apps.userAppCommand.title', de: 'Befehl erlauben?', en: 'Allow this command?' },
  text: {
    id: 'apps.userAppCommand.text',
    de: 'Ein Mitglied hat „{app}“ gebaut. Die App möchte in deinem Namen diesen Befehl ausführen:',
    en: 'A member has made “{app}”. The app would like to run this command in your name:',
  },
  refuse: { id: 'apps.userAppCommand.refuse', de: 'Nein', en: 'No' },
  allow: { id: 'apps.userAppCommand.allow', de: 'Erlauben', en: 'Allow' },
});

interface UserAppCommandDialogProps {
  app: string;
  command: string;
  onAllow: () => void;
}

/** Shows what a page by other members would do in the member's name. */
export function UserAppCommandDialog({ app, command, onAllow }: UserAppCommandDialogProps) {
  const i18n = useService($I18n);
  const close = useCloseThisOverlay();
  const allow = () => {
    onAllow();
    close();
  };
  return (
    <Dialog open onClose={close}>
      <Dialog.Content>
        <Dialog.Title>{i18n.format(texts.title)}</Dialog.Title>
        <Dialog.Body>{i18n.format(texts.text, { app })}</Dialog.Body>
        <Dialog.Body>
          <b style={{ overflowWrap: 'anywhere' }}>{command}</b>
        </Dialog.Body>
      </Dialog.Content>
      <Dialog.Footer>
        <Button type="secondary" onPress={close}>
          {i18n.format(texts.refuse)}
        </Button>
        <Button onPress={allow}>{i18n.format(texts.allow)}</Button>
      </Dialog.Footer>
    </Dialog>
  );
}
