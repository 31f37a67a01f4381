/*
 * Puts a question between a press on the adult category's switch and the change itself.
 * ChannelListSettings shows it as an overlay and passes the change as onAccept; the dialog neither
 * knows nor saves the setting. Cancelling or closing leaves the setting as it was.
 */
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { $I18n } from '#core/service-ids.ts';
import { useCloseThisOverlay } from '#shell/overlays/use-close-this-overlay.ts';
import { Button } from '#ui/controls/buttons/button.tsx';
import { Dialog } from '#ui/overlays/dialog.tsx';
import pillowFight from '#ui/pictures/pillow-fight.svg';
import { channelListTexts } from './channel-list-texts.ts';

/** Asks the member to confirm that adult channels may be listed. */
export const AdultChannelConfirmDialog = createInjectedComponent(
  { name: 'AdultChannelConfirmDialog', inject: { i18n: $I18n }, props: declareProps<{ onAccept: () => void }>() },
  function AdultChannelConfirmDialog({ i18n, onAccept }) {
    // Used for the cancel button and for the dialog's own onClose, so both end without calling
    // onAccept.
    const close = useCloseThisOverlay();
    const accept = () => {
      // Doesn't wait for the save: the dialog closes right away, and ChannelListSettings reports a
      // failure in a snackbar.
      onAccept();
      close();
    };
    return (
      <Dialog open onClose={close}>
        <Dialog.Content>
          <Dialog.Icon src={pillowFight} resizeMode="contain" />
          <Dialog.Title>{i18n.format(channelListTexts.adultTitle)}</Dialog.Title>
          <Dialog.Body>{i18n.format(channelListTexts.adultText)}</Dialog.Body>
        </Dialog.Content>
        <Dialog.Footer>
          <Button type="secondary" onPress={close}>
            {i18n.format(channelListTexts.adultDecline)}
          </Button>
          <Button onPress={accept}>{i18n.format(channelListTexts.adultConfirm)}</Button>
        </Dialog.Footer>
      </Dialog>
    );
  },
);
