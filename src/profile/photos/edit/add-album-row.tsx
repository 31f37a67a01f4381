/*
 * Draws a dashed line with a text in its middle, and creates an album when it is pressed. The row
 * doesn't add the album to a list itself: it sends the position and a default title, then has the
 * profile screen load its data again. What goes wrong is reported in a snackbar.
 */
import { useGraphQlMutation } from '#connection/hooks/use-graphql-mutation.ts';
import { createNewAlbum } from '#connection/operations/albums.ts';
import { AnalyticsCategory } from '#core/analytics/analytics-category.ts';
import { useLogEvent } from '#core/analytics/use-log-event.ts';
import { useService } from '#core/container/container-context.ts';
import { runOnce } from '#core/environment/run-once.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import type { MessageDescriptor } from '#core/i18n/message-descriptor.ts';
import { $I18n } from '#core/service-ids.ts';
import { Flex } from '#ui/layout/box.tsx';
import { getPressableProps } from '#ui/layout/press.ts';
import { $SnackbarService } from '#ui/service-ids.ts';
import { Text } from '#ui/text/text.tsx';
import { useProfileScreen } from '../../view/profile-screen.ts';

const texts = defineTexts({
  add: { id: 'profile.edit.add-new-album', de: '+ Album hinzufügen', en: '+ Add album' },
  newTitle: { id: 'profile.edit.new-album-title', de: 'Neues Album', en: 'New album' },
  limitReached: {
    id: 'profile.edit.new-album.error.limit-reached',
    de: 'Du hast bereits die maximale Anzahl an Alben erstellt.',
    en: 'You have already created the maximum number of albums.',
  },
  fakeSuspect: {
    id: 'profile.edit.new-album.error.fake-suspect',
    de: 'Du musst erst dein Profilbild verifizieren, bevor du ein neues Album erstellen kannst.',
    en: 'You must first verify your profile photo before you can create a new album.',
  },
});

/** The texts for refusals that the member can do something about. All others show the generic error. */
const refusals: Readonly<Record<string, MessageDescriptor>> = {
  AlbumLimitReachedError: texts.limitReached,
  FakeSuspectError: texts.fakeSuspect,
};

interface AddAlbumRowProps {
  /** The place of the new album among the others. */
  position: number;
  height: number;
}

/** A button that adds an album at this place in the list. */
export function AddAlbumRow({ position, height }: AddAlbumRowProps) {
  const i18n = useService($I18n);
  const snackbars = useService($SnackbarService);
  const logEvent = useLogEvent();
  const { refetch } = useProfileScreen();
  const [createAlbum] = useGraphQlMutation(createNewAlbum);
  // The title is translated before it is sent, so the album gets a name in the language the member
  // uses at this moment. A refusal skips the reload, since its answer already says that no album
  // was created.
  const create = async () => {
    logEvent(AnalyticsCategory.ProfileOwnProfileview, 'AlbumEdit_AddAlbum');
    const { data, error } = await createAlbum({ position, title: i18n.format(texts.newTitle) });
    // After a lost answer, the member has to see whether there is a new album.
    if (data?.__typename === 'Album' || error) await refetch();
    if (data?.__typename === 'Album') return;
    // Three cases are left. "AlbumLimitReachedError" finds its own text in the table. A failed
    // request brings no type, finds nothing there and is reported with its error. A type that
    // isn't in the table, without an error, ends in the generic message.
    const refusal = refusals[data?.__typename ?? ''];
    if (refusal) snackbars.showErrorSnackbarWithDefaults({ text: i18n.format(refusal), subtext: undefined });
    else if (error) snackbars.showChangeError(error);
    else snackbars.showGenericError();
  };
  // One element used on both sides of the text. Both copies grow equally, which keeps the text
  // centered at any width.
  const line = <Flex flex={1} style={{ borderTop: '1px dashed var(--colors-accent)' }} />;
  return (
    <Flex
      {...getPressableProps({ pointerCallback: () => runOnce(`add album ${position}`, create) })}
      height={height}
      px="base"
      gap="small"
      alignItems="center"
    >
      {line}
      <Text type="tiny" state="highlighted">
        {i18n.format(texts.add)}
      </Text>
      {line}
    </Flex>
  );
}
