import { useEffect, useState } from 'react';
import { useService } from '#core/container/container-context.ts';
import { $Environment } from '#core/service-ids.ts';
import { useCloseThisOverlay } from '#shell/overlays/use-close-this-overlay.ts';
import { TextButton } from '#ui/controls/buttons/text-button.tsx';
import { FlexCol } from '#ui/layout/box.tsx';
import { Spacer } from '#ui/layout/spacer.tsx';
import { Image } from '#ui/media/image.tsx';
import { ModalWrapper } from '#ui/overlays/modal.tsx';
import loadingPicture from '#ui/pictures/loading.svg';
import { Text } from '#ui/text/text.tsx';

/** Delay before the member can try again, in ms. */
const RECONNECT_TIMEOUT_MS = 5000;

/** Shown while this window of the desktop edition is disconnected. Only in German, like the desktop edition itself. */
export function OspraDisconnectedModal() {
  const client = useService($Environment).messengerSystemAppInterface?.client;
  const close = useCloseThisOverlay();
  const [isReconnecting, setReconnecting] = useState(false);
  useEffect(() => {
    client?.addEventListener('connected', close);
    return () => client?.removeEventListener('connected', close);
  }, [client, close]);
  useEffect(() => {
    if (!isReconnecting) return;
    const timer = setTimeout(() => setReconnecting(false), RECONNECT_TIMEOUT_MS);
    return () => clearTimeout(timer);
  }, [isReconnecting]);

  const reconnect = () => {
    client?.executeSlashCommand('/reconnect');
    setReconnecting(true);
  };
  return (
    <ModalWrapper>
      <FlexCol className="content-is-dark" width={260} maxWidth="full" alignSelf="center" alignItems="center">
        <Text bold textAlign="center">
          Die Verbindung zum Messenger wurde unterbrochen.
        </Text>
        <Spacer size="large" />
        {isReconnecting ? (
          <Image src={loadingPicture} alt="Loading Spinner" size={32} resizeMode="contain" />
        ) : (
          <TextButton text="Neu verbinden" onClick={reconnect} />
        )}
      </FlexCol>
    </ModalWrapper>
  );
}
