/*
 * Offers one button per sample dialog and shows the chosen one over the page. The samples live in
 * a table of render functions keyed by their button label, and the page stores just the label of
 * the open one. Each function receives a close callback from the page and wires it to its dialog's
 * buttons and cancel handlers, so closing a dialog means clearing that label.
 */
import { type ReactNode, useState } from 'react';
import { FormattedTextSpan } from '#core/formatted-text/nodes.ts';
import { PlainTextInput } from '#ui/classic/plain-text-input.tsx';
import { Button } from '#ui/controls/buttons/button.tsx';
import { TextButton } from '#ui/controls/buttons/text-button.tsx';
import { Select } from '#ui/controls/select/select.tsx';
import { SelectDivider, SelectOption } from '#ui/controls/select/select-option.tsx';
import { Flex } from '#ui/layout/box.tsx';
import { Spacer } from '#ui/layout/spacer.tsx';
import { Dialog } from '#ui/overlays/dialog.tsx';
import { DimmedOverlayFrame } from '#ui/overlays/dimmed-overlay-frame.tsx';
import { ModalDialog } from '#ui/overlays/modal.tsx';
import { ModalCard } from '#ui/overlays/modal-card.tsx';
import { TextModal } from '#ui/overlays/text-modal.tsx';
import errorPicture from '#ui/pictures/error.svg';
import happyHourPicture from '#ui/pictures/happy-hour.svg';
import { Text } from '#ui/text/text.tsx';
import { Specimen } from '../specimen.tsx';

/**
 * The trailing space keeps repeated copies apart. The long sample repeats these 82 characters 40
 * times, which makes 3280 characters, to give the dialog far more text than a usual one.
 */
const sentence = 'Bilder, die du löschst, sind für alle weg und lassen sich nicht wiederherstellen. ';

/**
 * The key is both the button label and the lookup name, and the buttons appear in the order of the
 * entries, so a new sample needs nothing but a new entry. The values are functions so that a
 * dialog's elements are created only while it is open. Confirming and cancelling call the same
 * callback, so no answer is recorded. The select gets a constant value and ignores changes, so the
 * page keeps passing "de".
 */
const dialogs: Record<string, (close: () => void) => ReactNode> = {
  'One button': close => (
    <ModalDialog
      headline="Server wählen"
      primaryButton={{ text: 'Okay', width: 195, onClick: close }}
      cancelModal={close}
    >
      <Text>{sentence}</Text>
      <Spacer size="base" />
      <PlainTextInput placeholder="Enter URL" />
      <Spacer size="base" />
      <Select value="de" onChange={() => undefined} label="Server">
        <SelectOption value="de">Deutschland</SelectOption>
        <SelectDivider />
        <SelectOption value="test">Test</SelectOption>
      </Select>
      <Spacer size="large" />
    </ModalDialog>
  ),
  'Two buttons': close => (
    <ModalDialog
      headline="Foto löschen?"
      alignCenter
      primaryButton={{ text: 'Ja, löschen', onClick: close }}
      secondaryButton={{ text: 'Abbrechen', onClick: close }}
      cancelModal={close}
      closeModal={close}
    >
      <Text textAlign="center">{sentence}</Text>
      <Spacer size="xlarge" />
    </ModalDialog>
  ),
  'Long text': close => (
    <ModalDialog
      headline="Regeln"
      primaryButton={{ text: 'Gelesen', onClick: close }}
      cancelModal={close}
      closeModal={close}
    >
      <Text>{sentence.repeat(40)}</Text>
      <Spacer size="large" />
    </ModalDialog>
  ),
  'Text with a picture': close => (
    <TextModal
      headline="Foto löschen?"
      text={new FormattedTextSpan(sentence)}
      pictureProps={{ source: errorPicture, sizingMode: 'source' }}
      alignCenter
      primaryButton={{ text: 'Ja, löschen', onClick: close }}
      secondaryButton={{ text: 'Abbrechen', onClick: close }}
      cancelModal={close}
    />
  ),
  'Small box': close => (
    <Dialog open onClose={close}>
      <Dialog.Content>
        <Dialog.Icon src={happyHourPicture} resizeMode="contain" />
        <Dialog.Title>Channels mit erotischem Kontext anzeigen?</Dialog.Title>
        <Dialog.Body>In diesen Channeln könntest du Anfragen bekommen, die dir unangenehm sind.</Dialog.Body>
      </Dialog.Content>
      <Dialog.Footer>
        <Button type="secondary" onPress={close}>
          Abbrechen
        </Button>
        <Button onPress={close}>Anzeigen</Button>
      </Dialog.Footer>
    </Dialog>
  ),
  // Unlike the other samples, this one is given no cancel or close handler. The close callback
  // reaches it through the primary button alone.
  Card: close => (
    <DimmedOverlayFrame>
      <ModalCard primaryButton={{ text: 'Abmelden', width: 200, onClick: close }}>
        <Spacer size="large" />
        <Text type="title">Verbindung fehlgeschlagen</Text>
        <Spacer size="large" />
        <Text>{sentence}</Text>
        <Spacer size="xlarge" />
      </ModalCard>
    </DimmedOverlayFrame>
  ),
};

export default function DialogsPage() {
  // Undefined means that no dialog is open. A single name, not a flag per dialog, ensures that at
  // most one sample is rendered at a time.
  const [openName, setOpenName] = useState<string>();
  const close = () => setOpenName(undefined);
  // The chosen dialog sits in a fixed box that covers the viewport. Its z-index makes it a
  // stacking context of its own, so layers inside it are ordered among themselves and lie together
  // above page content with a lower index. The optional call is there because a lookup by string
  // may find no entry as far as the types can tell.
  return (
    <Specimen title="Dialogs">
      <Flex gap="small" flexWrap="wrap">
        {Object.keys(dialogs).map(name => (
          <TextButton key={name} kind="outline" text={name} onClick={() => setOpenName(name)} />
        ))}
      </Flex>
      {openName && <div style={{ position: 'fixed', inset: 0, zIndex: 2 }}>{dialogs[openName]?.(close)}</div>}
    </Specimen>
  );
}
