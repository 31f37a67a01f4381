/*
 * Gives components a function that opens a confirmation dialog as an overlay. The outcome is
 * reported through the callbacks in the options, not through a return value. Either button, or
 * cancelling the dialog, runs the matching callback and then closes the overlay.
 */
import { useService } from '#core/container/container-context.ts';
import { coreTexts } from '#core/i18n/core-texts.ts';
import { $I18n } from '#core/service-ids.ts';
import deletePicture from '#ui/pictures/profile/delete.svg';
import { $OverlayService } from '../service-ids.ts';
import { LateTextModal } from './late-text-modal.tsx';
import { useCloseThisOverlay } from './use-close-this-overlay.ts';

interface ConfirmDeleteOptions {
  headline: string;
  text: string;
  onConfirm: () => void;
  /**
   * Called for the second button as well as for any other way of cancelling the dialog.
   */
  onCancel?: () => void;
}

/** Returns a function that asks for confirmation before something is deleted permanently. */
export function useConfirmDeleteDialog(): (options: ConfirmDeleteOptions) => void {
  // Fetched while rendering, as hooks require, so that the returned function can be called later
  // from an event handler.
  const overlays = useService($OverlayService);
  return options => void overlays.showOverlay({ view: <ConfirmDeleteDialog {...options} /> });
}

function ConfirmDeleteDialog({ headline, text, onConfirm, onCancel }: ConfirmDeleteOptions) {
  const i18n = useService($I18n);
  const close = useCloseThisOverlay();
  // Builds a handler and runs nothing yet. Without a callback, the handler just closes the dialog.
  const closeAnd = (act?: () => void) => () => {
    act?.();
    close();
  };
  return (
    <LateTextModal
      pictureProps={{ source: deletePicture, sizingMode: 'source' }}
      headline={headline}
      text={text}
      primaryButton={{ text: i18n.format(coreTexts.confirmDeletion), onClick: closeAnd(onConfirm) }}
      secondaryButton={{ text: i18n.format(coreTexts.cancelDeletion), onClick: closeAnd(onCancel) }}
      cancelModal={closeAnd(onCancel)}
    />
  );
}
