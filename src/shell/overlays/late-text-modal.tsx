import type { ComponentProps } from 'react';
import { createLateComponent } from '#core/modules/late-component.tsx';
import type { TextModal } from '#ui/overlays/text-modal.tsx';

export type TextModalProps = ComponentProps<typeof TextModal>;

/** The dialog with a text and buttons, loaded when it is first shown. */
export const LateTextModal = createLateComponent<TextModalProps>(
  async () => (await import('#ui/overlays/text-modal.tsx')).TextModal,
);
