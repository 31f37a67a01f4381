import { type ComponentProps, lazy, Suspense } from 'react';
import type { TextModal as TextModalType } from '#ui/overlays/text-modal.tsx';
import { useCloseThisOverlay } from './use-close-this-overlay.ts';

export interface TextOverlayOptions
  extends Omit<ComponentProps<typeof TextModalType>, 'primaryButton' | 'cancelModal'> {
  buttonText: string;
}

const TextModal = lazy(async () => ({ default: (await import('#ui/overlays/text-modal.tsx')).TextModal }));

/** A text with one button that closes it. */
export function TextOverlay({ buttonText, ...dialog }: TextOverlayOptions) {
  const close = useCloseThisOverlay();
  return (
    <Suspense>
      <TextModal {...dialog} primaryButton={{ text: buttonText, onClick: close }} cancelModal={close} />
    </Suspense>
  );
}
