import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { declareMessage } from '#core/i18n/message-descriptor.ts';
import { $I18n } from '#core/service-ids.ts';
import { EmptyState } from '#ui/feedback/empty-state.tsx';
import paparazziPicture from '#ui/pictures/picora/paparazzi.svg';
import { ProfileOverlay } from '../profile-overlay.tsx';
import { albumDetailsViewId } from '../service-ids.ts';

const photo = declareMessage({ id: 'album-details.opens-soon.titlebar' });
const title = declareMessage({ id: 'album-details.opens-soon.title' });
const description = declareMessage({ id: 'album-details.opens-soon.description' });

interface AlbumDetailsProps {
  userId: string | undefined;
  photoId: string | undefined;
}

export const AlbumDetails = createInjectedComponent(
  { name: 'AlbumDetails', inject: { i18n: $I18n }, props: declareProps<AlbumDetailsProps>() },
  function AlbumDetails({ i18n }) {
    return (
      <ProfileOverlay viewId={albumDetailsViewId} title={i18n.format(photo)}>
        <EmptyState
          title={i18n.format(title)}
          description={i18n.format(description)}
          image={paparazziPicture}
          imageWidth={160}
          imageHeight={80}
        />
      </ProfileOverlay>
    );
  },
);
