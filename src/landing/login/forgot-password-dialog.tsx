import type { ComponentType } from 'preact';
import { useEffect, useState } from 'preact/hooks';
import { Modal } from '../common/modal.tsx';
import type { ForgotPasswordModalProps } from './forgot-password-modal.tsx';

/** Few members need it, so its code comes when it is first opened. */
export function ForgotPasswordDialog(props: ForgotPasswordModalProps) {
  const [Content, setContent] = useState<ComponentType<ForgotPasswordModalProps>>();
  useEffect(() => {
    import('./forgot-password-modal.tsx').then(module => setContent(() => module.ForgotPasswordModal), console.error);
  }, []);
  return <Modal onClose={props.onClose}>{Content && <Content {...props} />}</Modal>;
}
