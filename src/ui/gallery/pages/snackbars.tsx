/*
 * Offers one button per kind of message, to try out how snackbars appear, follow each other and
 * close. The messages take two routes: the first two buttons call the service from the container,
 * the others use the hooks of the provider that surrounds them. One message stays linked to its
 * button through a stored handle, which a further button uses to close it.
 */
import { useRef } from 'react';
import { useService } from '#core/container/container-context.ts';
import { TextButton } from '#ui/controls/buttons/text-button.tsx';
import { Mv3SnackbarProvider, useShowCustomSnackbar, useShowSnackbar } from '#ui/feedback/snackbars.tsx';
import { IconClose, IconHeart } from '#ui/icons/icons.ts';
import { Box, Flex } from '#ui/layout/box.tsx';
import { useMediaQuery } from '#ui/layout/use-media-query.ts';
import successPicture from '#ui/pictures/success.svg';
import { $SnackbarService } from '#ui/service-ids.ts';
import { Specimen } from '../specimen.tsx';

export default function SnackbarsPage() {
  // True up to a width of 639 px, false from 640 px on.
  const isStackedLayout = useMediaQuery('(max-width: 639px)');
  return (
    <Box position="relative" height={600}>
      <Mv3SnackbarProvider isStackedLayout={isStackedLayout} bottomSpacing={32}>
        <Requests />
      </Mv3SnackbarProvider>
    </Box>
  );
}

/**
 * This is a component of its own so that its hooks run below Mv3SnackbarProvider. Called in
 * SnackbarsPage, they would run above it.
 */
function Requests() {
  const service = useService($SnackbarService);
  const show = useShowSnackbar();
  const showCustom = useShowCustomSnackbar();
  // The empty function lets 'Close it' be pressed before anything was shown. A ref is enough, as
  // nothing rendered depends on the handle.
  const waiting = useRef({ close: () => {} });

  // The keys serve as button labels and as React keys, and the buttons appear in the order written
  // here.
  const requests = {
    'Something failed': () => service.showGenericError(),
    'Saving failed': () => service.showErrorSnackbarWithDefaults({ text: 'Das hat nicht geklappt.' }),
    'It worked': () => show({ type: 'done', text: 'Nachricht weitergeleitet', adornment: successPicture }),
    'With a button': () =>
      show({
        type: 'undo',
        text: 'Unterhaltung archiviert',
        adornment: (
          <Flex mr="minor">
            <IconHeart size="large" type="danger" />
          </Flex>
        ),
        button: { text: 'Rückgängig', onPress: () => show({ type: 'undone', text: 'Wieder da' }) },
      }),
    'Until it is closed': () => {
      // Keeps the latest handle only. After two presses, 'Close it' reaches the second message and
      // no longer the first.
      waiting.current = showCustom({
        type: 'upload',
        text: 'Dein Foto wird hochgeladen und gleich allen gezeigt, die dein Profil besuchen',
        subtext: 'Das dauert einen Moment.',
        button: { text: <IconClose ariaLabel="Schließen" /> },
      });
    },
    'Close it': () => waiting.current.close(),
  };
  return (
    <Specimen title="Messages, one at a time">
      <Flex gap="small" flexWrap="wrap">
        {Object.entries(requests).map(([name, request]) => (
          <TextButton key={name} kind="outline" text={name} onClick={request} />
        ))}
      </Flex>
    </Specimen>
  );
}
