/*
 * Fetches the forward dialog's code on demand, with a cancellable waiting dialog in the meantime.
 */
import { createLateComponent } from '#core/modules/late-component.tsx';
import { useCloseThisOverlay } from '#shell/overlays/use-close-this-overlay.ts';
import { ActivityIndicator } from '#ui/feedback/activity-indicator.tsx';
import { FlexCol } from '#ui/layout/box.tsx';
import { ModalBody, ModalWrapper } from '#ui/overlays/modal.tsx';

/** Shown while the dialog's code is loading. The member can cancel it. */
function LoadingModal() {
  const close = useCloseThisOverlay();
  return (
    <ModalWrapper cancelModal={close}>
      <ModalBody>
        <FlexCol p="xxlarge" placeItems="center">
          <ActivityIndicator color="accent" />
        </FlexCol>
      </ModalBody>
    </ModalWrapper>
  );
}

/**
 * The import has to stay dynamic. A static one would load the dialog's code together with this
 * module, and `LoadingModal` would have nothing to wait for.
 */
export const ChooseContactModal = createLateComponent(
  async () => (await import('./choose-contact-modal.tsx')).ChooseContactModal,
  LoadingModal,
);
