import type { ReactNode } from 'react';
import { useService } from '#core/container/container-context.ts';
import { FormattedMessage } from '#core/i18n/formatted-message.tsx';
import { $I18n } from '#core/service-ids.ts';
import { Button } from '#ui/controls/buttons/button.tsx';
import { Dialog } from '#ui/overlays/dialog.tsx';
import errorPicture from '#ui/pictures/error.svg';
import { searchTexts } from './search-texts.ts';

const values = { b: (words: ReactNode[]) => <b key="bold">{words}</b> };

/** Tells newcomers what they need to make a channel of their own. */
export function CannotCreateChannelModal({ onClose }: { onClose: () => void }) {
  const i18n = useService($I18n);
  return (
    <Dialog open onClose={onClose}>
      <Dialog.Content>
        <Dialog.Icon src={errorPicture} resizeMode="contain" />
        <Dialog.Title>{i18n.format(searchTexts.cannotCreate)}</Dialog.Title>
        <Dialog.Body>
          <FormattedMessage id={searchTexts.cannotCreateText} values={values} />
        </Dialog.Body>
      </Dialog.Content>
      <Dialog.Footer>
        <Button onPress={onClose}>{i18n.format(searchTexts.understood)}</Button>
      </Dialog.Footer>
    </Dialog>
  );
}
