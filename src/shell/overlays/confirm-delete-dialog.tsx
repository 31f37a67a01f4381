import type { ComponentProps } from 'react';
import { useService } from '#core/container/container-context.ts';
import { coreTexts } from '#core/i18n/core-texts.ts';
import { createLateComponent } from '#core/modules/late-component.tsx';
import { $I18n } from '#core/service-ids.ts';
import type { TextModal as TextModalType } from '#ui/overlays/text-modal.tsx';
import deletePicture from '#ui/pictures/profile/delete.svg';
import { $OverlayService } from '../service-ids.ts';
import { useCloseThisOverlay } from './use-close-this-overlay.ts';

interface ConfirmDeleteOptions {
  headline: string;
  text: string;
  onConfirm: () => void;
  onCancel?: () => void;
}

const TextModal = createLateComponent<ComponentProps<typeof TextModalType>>(
  async () => (await import('#ui/overlays/text-modal.tsx')).TextModal,
);

/** Returns a function that asks for confirmation before something is deleted permanently. */
export function useConfirmDeleteDialog(): (options: ConfirmDeleteOptions) => void {
  const overlays = useService($OverlayService);
  return options => void overlays.showOverlay({ view: <ConfirmDeleteDialog {...options} /> });
}

function ConfirmDeleteDialog({ headline, text, onConfirm, onCancel }: ConfirmDeleteOptions) {
  const i18n = useService($I18n);
  const close = useCloseThisOverlay();
  const closeAnd = (act?: () => void) => () => {
    act?.();
    close();
  };
  return (
    <TextModal
      pictureProps={{ source: deletePicture, sizingMode: 'source' }}
      headline={headline}
      text={text}
      primaryButton={{ text: i18n.format(coreTexts.confirmDeletion), onClick: closeAnd(onConfirm) }}
      secondaryButton={{ text: i18n.format(coreTexts.cancelDeletion), onClick: closeAnd(onCancel) }}
      cancelModal={closeAnd(onCancel)}
    />
  );
}
