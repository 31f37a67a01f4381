/*
 * Shows a modal dialog that tells the member that no channel can be created yet and which status
 * it takes. The exported factory is the way in: ChannelSearchModel hands a created overlay to the
 * overlay service when no channel has the typed name and the member's status is NORMAL. The button
 * and cancelling both run the same close function.
 */
import type { ReactNode } from 'react';
import { useService } from '#core/container/container-context.ts';
import { FormattedMessage } from '#core/i18n/formatted-message.tsx';
import { $I18n } from '#core/service-ids.ts';
import { OverlayFactory } from '#shell/overlays/overlay-factory.ts';
import { useCloseThisOverlay } from '#shell/overlays/use-close-this-overlay.ts';
import { Spacer } from '#ui/layout/spacer.tsx';
import { ModalDialog } from '#ui/overlays/modal.tsx';
import errorPicture from '#ui/pictures/error.svg';
import { Text } from '#ui/text/text.tsx';
import { searchTexts } from './search-texts.ts';

const MAX_WIDTH = 425;
const picture = { source: errorPicture, sizingMode: 'source' } as const;
/**
 * The name b has to match the tag in cannotCreateText, whose enclosed words arrive here as an
 * array.
 */
const values = { b: (words: ReactNode[]) => <b key="bold">{words}</b> };

function CannotCreateChannelModal() {
  const i18n = useService($I18n);
  const close = useCloseThisOverlay();
  return (
    <ModalDialog
      headline={i18n.format(searchTexts.cannotCreate)}
      pictureProps={picture}
      alignCenter
      maxWidth={MAX_WIDTH}
      primaryButton={{ text: i18n.format(searchTexts.understood), onClick: close, width: MAX_WIDTH }}
      cancelModal={close}
    >
      <Text state="secondary" textAlign="center">
        <FormattedMessage id={searchTexts.cannotCreateText} values={values} />
      </Text>
      <Spacer size="large" />
    </ModalDialog>
  );
}

/** Explains to new members when they can create a channel. */
export const cannotCreateChannelModal = new OverlayFactory(CannotCreateChannelModal);
