/*
 * Renders the profile overlay of the album details view under the localized title for a photo,
 * with the translations injected by the container, not passed by the caller.
 */
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { $I18n } from '#core/service-ids.ts';
import { ProfileOverlay } from '../profile-overlay.tsx';
import { profileTexts } from '../profile-texts.ts';
import { albumDetailsViewId } from '../service-ids.ts';

/**
 * Undefined when the persisted view state held no ids.
 */
interface AlbumDetailsProps {
  userId: string | undefined;
  photoId: string | undefined;
}

export const AlbumDetails = createInjectedComponent(
  { name: 'AlbumDetails', inject: { i18n: $I18n }, props: declareProps<AlbumDetailsProps>() },
  function AlbumDetails({ i18n }) {
    return (
      <ProfileOverlay viewId={albumDetailsViewId} title={i18n.format(profileTexts.photo)}>
        {null}
      </ProfileOverlay>
    );
  },
);
