/*
 * Shows a confirmation dialog with two ways out and reports the choice through callbacks. It
 * decides nothing about joining itself: the caller passes in what accepting and cancelling do, and
 * the dialog closes its own overlay afterwards. The texts are formatted through the injected i18n
 * service, so they follow its language.
 */
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { $I18n } from '#core/service-ids.ts';
import { useCloseThisOverlay } from '#shell/overlays/use-close-this-overlay.ts';
import { Button } from '#ui/controls/buttons/button.tsx';
import { Dialog } from '#ui/overlays/dialog.tsx';
import { LightboxBackdropBlur } from '#ui/overlays/lightbox-backdrop-blur.tsx';
import pillowFight from '#ui/pictures/pillow-fight.svg';

const texts = defineTexts({
  title: { id: 'adultChannel.title', de: 'Dies ist ein Erotik-Channel', en: 'This is a erotic channel' },
  text: {
    id: 'adultChannel.text',
    de: 'In diesem Channel könntest du Anfragen erhalten, die als unangebracht empfunden werden.',
    en: 'You may receive requests that appear as inappropriate in this channel.',
  },
  cancel: { id: 'adultChannel.cancel', de: 'Abbrechen', en: 'Cancel' },
  join: { id: 'adultChannel.join', de: 'Betreten', en: 'Join' },
});

/**
 * Exactly one of the callbacks belongs to each button, and dismissing the dialog counts as
 * cancelling.
 */
interface AdultChannelDialogProps {
  readonly onAccept: () => void;
  readonly onCancel: () => void;
  /** Hides the channel behind the dialog. */
  readonly blurBackdrop?: boolean;
}

/** Asks for confirmation before the member enters a channel for adults. */
export const AdultChannelDialog = createInjectedComponent(
  { name: 'AdultChannelDialog', inject: { i18n: $I18n }, props: declareProps<AdultChannelDialogProps>() },
  function AdultChannelDialog({ i18n, onAccept, onCancel, blurBackdrop = false }) {
    const close = useCloseThisOverlay();
    // Builds a handler that runs the callback first and closes the overlay second. If the callback
    // throws, the overlay stays open.
    const closeAnd = (act: () => void) => () => {
      act();
      close();
    };
    // Shared by the Cancel button and the dialog's `onClose`, so that a caller waiting for a
    // decision also hears of a dismissal.
    const cancel = closeAnd(onCancel);
    return (
      <LightboxBackdropBlur enabled={blurBackdrop}>
        <Dialog open onClose={cancel}>
          <Dialog.Content>
            <Dialog.Icon src={pillowFight} resizeMode="contain" />
            <Dialog.Title>{i18n.format(texts.title)}</Dialog.Title>
            <Dialog.Body>{i18n.format(texts.text)}</Dialog.Body>
          </Dialog.Content>
          <Dialog.Footer>
            <Button type="secondary" onPress={cancel}>
              {i18n.format(texts.cancel)}
            </Button>
            <Button onPress={closeAnd(onAccept)}>{i18n.format(texts.join)}</Button>
          </Dialog.Footer>
        </Dialog>
      </LightboxBackdropBlur>
    );
  },
);
