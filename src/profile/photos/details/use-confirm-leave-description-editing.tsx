/*
 * Guards the way out of editing a description. Unchanged text ends the editing at once, while
 * changed text opens a modal in which only "Discard" stops the editor. Going back or cancelling
 * just closes the modal and leaves the text in the field.
 */
import { useService } from '#core/container/container-context.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { $I18n } from '#core/service-ids.ts';
import { useCloseThisOverlay } from '#shell/overlays/use-close-this-overlay.ts';
import { $OverlayService } from '#shell/service-ids.ts';
import { TextModal } from '#ui/overlays/text-modal.tsx';
import unsavedPicture from '#ui/pictures/profile/unsaved.svg';
import type { DescriptionEditor } from './description-editor.ts';

const texts = defineTexts({
  headline: {
    id: 'album.details.leave-edit-description.confirm.headline',
    de: 'Achtung! Deine Änderungen gehen verloren.',
    en: 'Watch out! Your changes will be lost.',
  },
  text: {
    id: 'album.details.leave-edit-description.confirm.text',
    de: 'Geh zurück und klicke auf "Speichern", um deine Änderungen zu übernehmen.',
    en: 'Go back and click "Save" to apply your changes.',
  },
  back: { id: 'album.details.leave-edit-description.confirm.back', de: 'Zurück', en: 'Back' },
  discard: { id: 'album.details.leave-edit-description.confirm.discard', de: 'Verwerfen', en: 'Discard' },
});

/** Returns a function that stops editing a description. If there are changes, it asks first. */
export function useConfirmLeaveDescriptionEditing(editor: DescriptionEditor): () => void {
  const overlays = useService($OverlayService);
  return () => {
    // Checked at the time of the call, so the latest text counts. The editor compares exactly:
    // "Sea" changed to "Sea " already brings up the question.
    if (editor.hasUnsavedChanges)
      overlays.showOverlay({ view: <ConfirmLeaving onDiscard={() => editor.stopEditing()} /> });
    else editor.stopEditing();
  };
}

function ConfirmLeaving({ onDiscard }: { onDiscard: () => void }) {
  const i18n = useService($I18n);
  const close = useCloseThisOverlay();
  // Stopping the editor clears its photo, so it no longer has unsaved changes and doesn't save the
  // discarded text when it is disposed.
  const discard = () => {
    onDiscard();
    close();
  };
  return (
    <TextModal
      pictureProps={{ source: unsavedPicture, sizingMode: 'source' }}
      headline={i18n.format(texts.headline)}
      text={i18n.format(texts.text)}
      primaryButton={{ text: i18n.format(texts.back), onClick: close }}
      secondaryButton={{ text: i18n.format(texts.discard), onClick: discard }}
      cancelModal={close}
    />
  );
}
