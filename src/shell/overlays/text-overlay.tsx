import type { ComponentProps } from 'react';
import { createLateComponent } from '#core/modules/late-component.tsx';
import type { TextModal as TextModalType } from '#ui/overlays/text-modal.tsx';
import { useCloseThisOverlay } from './use-close-this-overlay.ts';

type TextModalProps = ComponentProps<typeof TextModalType>;

export interface TextOverlayOptions extends Omit<TextModalProps, 'primaryButton' | 'cancelModal'> {
  buttonText: string;
}

const TextModal = createLateComponent<TextModalProps>(
  async () => (await import('#ui/overlays/text-modal.tsx')).TextModal,
);

/** An overlay with a text and a button that closes it. */
export function TextOverlay({ buttonText, ...dialog }: TextOverlayOptions) {
  const close = useCloseThisOverlay();
  return <TextModal {...dialog} primaryButton={{ text: buttonText, onClick: close }} cancelModal={close} />;
}
