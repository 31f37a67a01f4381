/*
 * Opens a modal at once and fills it with the password form as soon as that form's code has
 * arrived. If loading fails, a panel with a reload button appears instead.
 */
import { useState } from 'preact/hooks';
import { Button } from '../common/button.tsx';
import { DialogPanel } from '../common/dialog-panel.tsx';
import { Modal } from '../common/modal.tsx';
import { useLateComponent } from '../common/use-late-component.ts';
import type { ForgotPasswordModalProps } from './forgot-password-modal.tsx';

/**
 * Exported so that the login card can start this import early. Apart from this, only a type is
 * taken from that module: a normal import of the component would put it into the main bundle.
 */
export const loadForgotPasswordModal = async () => (await import('./forgot-password-modal.tsx')).ForgotPasswordModal;

export function ForgotPasswordDialog(props: ForgotPasswordModalProps) {
  const [hasFailed, setFailed] = useState(false);
  const Content = useLateComponent(loadForgotPasswordModal, () => setFailed(true));
  return (
    <Modal onClose={props.onClose}>
      {Content && <Content {...props} />}
      {hasFailed && (
        <DialogPanel title="Das konnte gerade nicht geladen werden." titleType="title">
          <Button htmlType="button" autoFocus onClick={() => location.reload()}>
            Erneut versuchen
          </Button>
        </DialogPanel>
      )}
    </Modal>
  );
}
