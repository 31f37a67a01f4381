/*
 * Decides what to show for a profile without data: a failure with a retry, or the message that
 * there is no such member. It has to be rendered inside `ProfileScreenContext`, as
 * `useProfileScreen` throws without it.
 */
import { useService } from '#core/container/container-context.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { $I18n } from '#core/service-ids.ts';
import { EmptyState } from '#ui/feedback/empty-state.tsx';
import { FailureNotice } from '#ui/feedback/failure-notice.tsx';
import noFriendsPicture from '#ui/pictures/profile/no-friends.svg';
import { useProfileScreen } from './profile-screen.ts';

const texts = defineTexts({
  notFound: {
    id: 'profile.not-found',
    de: 'Dieses Mitglied ist nicht zu finden',
    en: "This member can't be found",
  },
});

/** Shown instead of a profile that couldn't be loaded or no longer exists. */
export function ProfileMissing({ hasFailed }: { hasFailed: boolean }) {
  const i18n = useService($I18n);
  const { refetch } = useProfileScreen();
  // Checked first, since a failed request doesn't tell whether the member exists.
  if (hasFailed) return <FailureNotice onRetry={refetch} />;
  return <EmptyState title={i18n.format(texts.notFound)} image={noFriendsPicture} imageWidth={60} imageHeight={34} />;
}
