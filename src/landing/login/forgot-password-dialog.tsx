import { Modal } from '../common/modal.tsx';
import { useLateComponent } from '../common/use-late-component.ts';
import type { ForgotPasswordModalProps } from './forgot-password-modal.tsx';

export function ForgotPasswordDialog(props: ForgotPasswordModalProps) {
  const Content = useLateComponent(async () => (await import('./forgot-password-modal.tsx')).ForgotPasswordModal);
  return <Modal onClose={props.onClose}>{Content && <Content {...props} />}</Modal>;
}
