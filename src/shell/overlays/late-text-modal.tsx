import type { ComponentProps } from 'react';
import { createLateComponent } from '#core/modules/late-component.tsx';
import { FlexCol } from '#ui/layout/box.tsx';
import type { TextModal } from '#ui/overlays/text-modal.tsx';
import { ZIndexLayer } from '#ui/theme/tokens.ts';

export type TextModalProps = ComponentProps<typeof TextModal>;

/** Covers the page while the dialog is loading. Otherwise another press of the same button would open a second one. */
const LoadingCover = () => <FlexCol position="absolute" inset="none" zIndex={ZIndexLayer.MODAL} />;

/** The dialog with a text and buttons, loaded when it is first shown. */
export const LateTextModal = createLateComponent<TextModalProps>(
  async () => (await import('#ui/overlays/text-modal.tsx')).TextModal,
  LoadingCover,
);
