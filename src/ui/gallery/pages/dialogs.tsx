import { type ReactNode, useState } from 'react';
import { PlainTextInput } from '#ui/classic/plain-text-input.tsx';
import { TextButton } from '#ui/controls/buttons/text-button.tsx';
import { Flex, FlexCol } from '#ui/layout/box.tsx';
import { FullscreenLayer } from '#ui/layout/layers.tsx';
import { Spacer } from '#ui/layout/spacer.tsx';
import { DimmedOverlayFrame } from '#ui/overlays/dimmed-overlay-frame.tsx';
import { ModalDialog } from '#ui/overlays/modal.tsx';
import { ModalCard } from '#ui/overlays/modal-card.tsx';
import { Text } from '#ui/text/text.tsx';
import { Specimen } from '../specimen.tsx';

const sentence = 'Bilder, die du löschst, sind für alle weg und lassen sich nicht wiederherstellen. ';

const dialogs: Record<string, (close: () => void) => ReactNode> = {
  'One button': close => (
    <ModalDialog
      headline="Server wählen"
      primaryButton={{ text: 'Okay', width: 195, onClick: close }}
      cancelModal={close}
    >
      <Text>{sentence}</Text>
      <Spacer size="base" />
      <PlainTextInput placeholder="Enter URL" onChange={() => undefined} />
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
  const [openName, setOpenName] = useState<string>();
  const close = () => setOpenName(undefined);
  return (
    <Specimen title="Dialogs">
      <Flex gap="small" flexWrap="wrap">
        {Object.keys(dialogs).map(name => (
          <TextButton key={name} kind="outline" text={name} onClick={() => setOpenName(name)} />
        ))}
      </Flex>
      <FlexCol>{openName && <FullscreenLayer>{dialogs[openName]?.(close)}</FullscreenLayer>}</FlexCol>
    </Specimen>
  );
}
