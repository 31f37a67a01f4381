/*
 * Wraps the menu's content in a modal dialog of limited size that closes its own overlay.
 */
import { useCloseThisOverlay } from '#shell/overlays/use-close-this-overlay.ts';
import { DialogBox } from '#ui/overlays/dialog-box.tsx';
import { ModalWrapper } from '#ui/overlays/modal.tsx';
import { MacroBoxContent } from './macro-box-content.tsx';
import type { MacroBoxMember } from './macro-box-user.ts';

/** The menu as a dialog in the middle of a wide window. */
export function MacroBoxPanel(member: MacroBoxMember) {
  const close = useCloseThisOverlay();
  // Writing is allowed once canReceiveMessages is known to be true; while it is undefined, the
  // input stays away. Options given to close are dropped here.
  return (
    <ModalWrapper cancelModal={close} fillHeight disablePadding maxWidth={376} maxHeight={817}>
      <DialogBox flex="0 1 auto" minHeight={0} borderRadius="large" bg="contentBg">
        <MacroBoxContent {...member} close={() => close()} mayWrite={member.user.canReceiveMessages === true} />
      </DialogBox>
    </ModalWrapper>
  );
}
