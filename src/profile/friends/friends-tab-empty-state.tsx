import { use } from 'react';
import { useService } from '#core/container/container-context.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { useIsStackedLayout } from '#core/screen/use-screen.ts';
import { $I18n } from '#core/service-ids.ts';
import { EmptyState } from '#ui/feedback/empty-state.tsx';
import { FailureNotice } from '#ui/feedback/failure-notice.tsx';
import errorPicture from '#ui/pictures/error.svg';
import noFriendsPicture from '#ui/pictures/profile/no-friends.svg';
import { RefetchProfileContext } from '../view/profile-contexts.ts';
import type { ProfileFriends } from '../view/profile-data.ts';

/** Follow the nick, and are read with it as one sentence. */
const texts = defineTexts({
  hidden: {
    id: 'profile.friends.hidden',
    de: 'versteckt die eigenen Freunde in den Privatsphäre-Einstellungen',
    en: 'has hidden their friends through the privacy settings',
  },
  none: { id: 'profile.friends.empty', de: 'hat noch keine Freunde', en: 'has no friends yet' },
});

interface FriendsTabEmptyStateProps {
  nick: string;
  answer: ProfileFriends['__typename'] | undefined;
}

export function FriendsTabEmptyState({ nick, answer }: FriendsTabEmptyStateProps) {
  const i18n = useService($I18n);
  const refetch = use(RefetchProfileContext);
  const isStackedLayout = useIsStackedLayout();
  if (answer === 'InternalError') return <FailureNotice onRetry={refetch} />;
  const isHidden = answer === 'FriendsHiddenByPrivacy';
  return (
    <EmptyState
      title={nick}
      description={i18n.format(isHidden ? texts.hidden : texts.none)}
      image={isHidden ? errorPicture : noFriendsPicture}
      imageWidth={isHidden ? 94 : 60}
      imageHeight={isHidden ? 56 : 34}
      fullHeight={!isStackedLayout}
      py="large"
    />
  );
}
