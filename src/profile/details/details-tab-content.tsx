/*
 * Shows the details of a member: a bar with photos, the readme, and then the detail rows by
 * category. The rows come from the `profileDetails` table. Each detail either returns words, which
 * DetailWords draws, or brings its own component. Error boundaries around the photo bar and each
 * category keep a failure in one of them from taking down the rest of the tab.
 */
import { memo, type ReactNode } from 'react';
import { useService } from '#core/container/container-context.ts';
import { useReactiveValue } from '#core/container/use-reactive-value.ts';
import { ErrorBoundary } from '#core/failures/error-boundary.tsx';
import { startOfToday } from '#core/i18n/clock.ts';
import { useIsStackedLayout } from '#core/screen/use-screen.ts';
import { $I18n } from '#core/service-ids.ts';
import { FlexCol } from '#ui/layout/box.tsx';
import { ScrollView } from '#ui/layout/scroll-view.tsx';
import { TitledAdornmentRow } from '#ui/router/titled-adornment-row.tsx';
import { AlbumPhotoBar } from '../photos/tiles/album-photo-bar.tsx';
import type { ProfileAlbumInfo } from '../view/profile-data.ts';
import { useProfileScreen } from '../view/profile-screen.ts';
import { DetailWords } from './detail-words.tsx';
import type { DetailValueProps } from './profile-detail.ts';
import { ProfileDetailRow } from './profile-detail-row.tsx';
import { type DetailsCategory, profileDetails } from './profile-details.ts';
import { ReadMe } from './read-me.tsx';

interface DetailsTabContentProps extends DetailValueProps {
  /**
   * While this is undefined, the photo bar can still be shown, but without photos.
   */
  albumInfo: ProfileAlbumInfo | undefined;
}

export function DetailsTabContent({ user, isCurrentUser, albumInfo }: DetailsTabContentProps) {
  // A photo URL on the user announces photos before `albumInfo` is there, so the bar can already
  // take its place. Once the albums have failed, nothing is expected any more, and without
  // `albumInfo` the bar disappears.
  const expectsPhotos = !useProfileScreen().haveAlbumsFailed && Boolean(user.albumPhotosUrl);
  return (
    <ProfileTabScroller>
      {(albumInfo || expectsPhotos) && (
        <ErrorBoundary name="Newest photos">
          <AlbumPhotoBar userId={user.id} photos={albumInfo?.albumPhotos} />
        </ErrorBoundary>
      )}
      <ProfileDetails user={user} isCurrentUser={isCurrentUser} />
    </ProfileTabScroller>
  );
}

/** Leaves out rows without content, and headings without rows. */
const ProfileDetails = memo(function ProfileDetails(props: DetailValueProps) {
  // The result isn't used. The call is there to render again, since memo skips renders while the
  // props stay the same.
  useReactiveValue(startOfToday, []); // at midnight, "today" becomes "yesterday"
  return (
    <FlexCol pt="base" pb="xxlarge">
      <ReadMe text={props.user.readMe} />
      {profileDetails.map(category => (
        <ErrorBoundary key={category.heading.id} name={`Details ${category.heading.id}`}>
          <DetailsCategoryRows {...props} category={category} />
        </ErrorBoundary>
      ))}
    </FlexCol>
  );
});

function DetailsCategoryRows({ category, ...props }: DetailValueProps & { category: DetailsCategory }) {
  const { user } = props;
  const i18n = useService($I18n);
  const rows = category.details.flatMap(detail => {
    // Undefined means that the detail draws its own value, while an empty list means that it has
    // no content. Only the empty list drops the row, because `undefined?.length === 0` is false.
    const words = 'words' in detail ? detail.words(user, i18n) : undefined;
    if (words?.length === 0) return [];
    const picture = typeof detail.picture === 'string' ? detail.picture : detail.picture(user);
    return (
      <ProfileDetailRow key={detail.title.id} title={i18n.format(detail.title)} picture={picture}>
        {'Value' in detail ? <detail.Value {...props} /> : <DetailWords words={words ?? []} />}
      </ProfileDetailRow>
    );
  });
  // Known only after all details were read. A category that contains a detail with its own `Value`
  // doesn't end here, since that row is kept in any case.
  if (rows.length === 0) return null;
  return (
    <FlexCol pb="tiny">
      <TitledAdornmentRow title={i18n.format(category.heading)} />
      {rows}
    </FlexCol>
  );
}

/** Wraps tab content that isn't a list. On a phone the page scrolls it, on wide windows it scrolls by itself. */
function ProfileTabScroller({ children }: { children: ReactNode }) {
  if (useIsStackedLayout()) return <FlexCol width="full">{children}</FlexCol>;
  return (
    <ScrollView className="scroller" flex={1} minHeight={0}>
      {children}
    </ScrollView>
  );
}
