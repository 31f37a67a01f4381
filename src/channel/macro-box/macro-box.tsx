/*
 * Loads the member's data, tracks the opening and closing, and picks the form of the menu that
 * suits the layout. Data and tracking live above both forms, so a change of the layout neither
 * loads the member anew nor logs another opening.
 */
import { useEffect } from 'react';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { $ScreenService } from '#core/service-ids.ts';
import { useCloseThisOverlay } from '#shell/overlays/use-close-this-overlay.ts';
import { DialogBox } from '#ui/overlays/dialog-box.tsx';
import { ModalWrapper } from '#ui/overlays/modal.tsx';
import { MacroBoxBottomSheet } from './macro-box-bottom-sheet.tsx';
import { MacroBoxContent } from './macro-box-content.tsx';
import { type MacroBoxMember, useMacroBoxUser } from './macro-box-user.ts';
import { useMacroBoxTracking } from './use-macro-box-tracking.ts';
import './macro-box.css';

export interface MacroBoxProps {
  /**
   * The id is enough, as useMacroBoxUser adds the rest.
   */
  readonly user: { readonly id: string };
}

/** A menu with actions for another member, which can be used without leaving the channel. */
export const MacroBox = createInjectedComponent(
  { name: 'MacroBox', inject: { screen: $ScreenService }, props: declareProps<MacroBoxProps>() },
  function MacroBox({ screen, user: { id } }) {
    const member = useMacroBoxUser(id);
    const track = useMacroBoxTracking();
    // The cleanup logs the closing however the menu was closed. It relies on a stable track
    // function: a new one on each render would log "Closed" and "Opened" again and again.
    useEffect(() => {
      track('Opened');
      return () => track('Closed');
    }, [track]);
    return screen.isStackedLayout ? <MacroBoxBottomSheet {...member} /> : <MacroBoxPanel {...member} />;
  },
);

/** The menu as a dialog in the middle of a wide window. */
function MacroBoxPanel(member: MacroBoxMember) {
  // Passed to the modal as it is, but wrapped for the content, whose options it doesn't take.
  const close = useCloseThisOverlay();
  return (
    <ModalWrapper cancelModal={close} fillHeight disablePadding maxWidth={376} maxHeight={817}>
      <DialogBox flex="0 1 auto" minHeight={0} borderRadius="large" bg="contentBg">
        <MacroBoxContent {...member} close={() => close()} mayWrite={member.user.canReceiveMessages === true} />
      </DialogBox>
    </ModalWrapper>
  );
}
