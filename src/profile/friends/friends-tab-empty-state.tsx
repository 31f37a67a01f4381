/*
 * Explains why the friends tab has no list: the member either hides the friends or has none. The
 * nick is the title and the text below completes the sentence, as in "Ben has no friends yet".
 */
import { useService } from '#core/container/container-context.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { useIsStackedLayout } from '#core/screen/use-screen.ts';
import { $I18n } from '#core/service-ids.ts';
import { EmptyState } from '#ui/feedback/empty-state.tsx';
import errorPicture from '#ui/pictures/error.svg';
import noFriendsPicture from '#ui/pictures/profile/no-friends.svg';

/** Each text continues a sentence that begins with the nick. */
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
  /**
   * Selects the text, the picture and its size together, since the two pictures have different
   * proportions: 94 by 56 and 60 by 34.
   */
  hiddenByPrivacy: boolean;
}

export function FriendsTabEmptyState({ nick, hiddenByPrivacy }: FriendsTabEmptyStateProps) {
  const i18n = useService($I18n);
  // The state fills the height only if the layout isn't stacked.
  const isStackedLayout = useIsStackedLayout();
  return (
    <EmptyState
      title={nick}
      description={i18n.format(hiddenByPrivacy ? texts.hidden : texts.none)}
      image={hiddenByPrivacy ? errorPicture : noFriendsPicture}
      imageWidth={hiddenByPrivacy ? 94 : 60}
      imageHeight={hiddenByPrivacy ? 56 : 34}
      fullHeight={!isStackedLayout}
      py="large"
    />
  );
}
