import { LateTextModal, type TextModalProps } from './late-text-modal.tsx';
import { useCloseThisOverlay } from './use-close-this-overlay.ts';

export interface TextOverlayOptions extends Omit<TextModalProps, 'primaryButton' | 'cancelModal'> {
  buttonText: string;
}

/** An overlay with a text and a button that closes it. */
export function TextOverlay({ buttonText, ...dialog }: TextOverlayOptions) {
  const close = useCloseThisOverlay();
  return <LateTextModal {...dialog} primaryButton={{ text: buttonText, onClick: close }} cancelModal={close} />;
}
