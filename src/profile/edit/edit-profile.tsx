import { useEffect } from 'react';
import { useGraphQlQuery } from '#connection/hooks/use-graphql-query.ts';
import { editProfileEntries } from '#connection/operations/profile.ts';
import { useService } from '#core/container/container-context.ts';
import { namedObserver } from '#core/container/named-observer.ts';
import { onlyRecords } from '#core/foundation/lists.ts';
import { useIsStackedLayout } from '#core/screen/use-screen.ts';
import { $ViewService } from '#shell/service-ids.ts';
import { FailureNotice } from '#ui/feedback/failure-notice.tsx';
import { ScreenPlaceholder } from '#ui/feedback/screen-placeholder.tsx';
import { FlexCol } from '#ui/layout/box.tsx';
import { profileEditEvent } from '../entries/profile-edit-event.ts';
import { $UnsavedProfileService, profileViewId } from '../service-ids.ts';
import { CircularCloseButton } from '../view/circular-icon-button.tsx';
import type { ProfileAlbumInfo } from '../view/profile-data.ts';
import { EditProfileLogic } from './edit-profile-logic.tsx';
import { NickSwitchCostContext, usualNickSwitchCost } from './nick-switch-cost-context.ts';
import type { ProfileEditorProps } from './profile-editor.ts';

interface EditProfileProps extends Pick<ProfileEditorProps, 'onSaved'> {
  userId: string;
  albumInfo: ProfileAlbumInfo | undefined;
}

/** The form for the member's own profile. Its values are fetched each time it is opened. */
export const EditProfile = namedObserver<EditProfileProps>('EditProfile', props => {
  const { isSaving } = useService($UnsavedProfileService);
  const { data, error, refetch } = useGraphQlQuery(editProfileEntries, {}, 'network-only', { skip: isSaving });
  useEffect(() => profileEditEvent.track('Opened'), []);
  if (!data) return <EditProfileWaiting onRetry={error && refetch} />;
  return (
    <NickSwitchCostContext value={data.payment?.nickSwitchMurvelCost ?? usualNickSwitchCost}>
      <EditProfileLogic {...props} entries={onlyRecords(data.user.profileEditEntries)} />
    </NickSwitchCostContext>
  );
});

/** Shown with a close button until the fields are loaded. */
function EditProfileWaiting({ onRetry }: { onRetry: (() => void) | undefined }) {
  const views = useService($ViewService);
  const isStackedLayout = useIsStackedLayout();
  return (
    <>
      {!isStackedLayout && <div className="window" />}
      <FlexCol position="relative" flex={1} minWidth={0} minHeight={0}>
        {onRetry ? <FailureNotice onRetry={onRetry} /> : <ScreenPlaceholder />}
      </FlexCol>
      <CircularCloseButton onPress={() => views.closeView(profileViewId)} />
    </>
  );
}
