/*
 * Stands in for albums that aren't there, choosing between a loading placeholder and an error by
 * the haveAlbumsFailed flag of the profile screen. The error's button calls the refetch of that
 * same screen.
 */
import { useService } from '#core/container/container-context.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { $I18n } from '#core/service-ids.ts';
import { EmptyState } from '#ui/feedback/empty-state.tsx';
import { ScreenPlaceholder } from '#ui/feedback/screen-placeholder.tsx';
import errorPicture from '#ui/pictures/error.svg';
import { useProfileScreen } from '../view/profile-screen.ts';

const texts = defineTexts({
  title: {
    id: 'profile.albums.not-available.title',
    de: 'Ups - da ist etwas schiefgelaufen',
    en: 'Oops - there was an error',
  },
  text: { id: 'profile.albums.not-available.text', de: 'Versuche es später noch einmal!', en: 'Try again later!' },
  retry: { id: 'profile.albums.not-available.retry', de: 'Erneut versuchen', en: 'Try again' },
});

/** Shown instead of missing albums: a loading sign while they are being loaded, and an error if that has failed. */
export function AlbumsErrorState() {
  const i18n = useService($I18n);
  const { refetch, haveAlbumsFailed } = useProfileScreen();
  // Everything but a failure counts as loading. Whether albums are already there isn't checked, so
  // a caller must render this only while they are missing, or the placeholder would show beside
  // them.
  if (!haveAlbumsFailed) return <ScreenPlaceholder />;
  return (
    <EmptyState
      image={errorPicture}
      imageWidth={35}
      imageHeight={27}
      title={i18n.format(texts.title)}
      description={i18n.format(texts.text)}
      button={{ text: i18n.format(texts.retry), onClick: refetch }}
    />
  );
}
