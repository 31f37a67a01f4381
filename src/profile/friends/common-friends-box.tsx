/*
 * Shows a box with the number of common friends and a tile for each of them. The box reports once
 * it is mounted that common friends are available; a press on a tile reports the click and then
 * opens that friend's profile. The box doesn't handle an empty list specially, so the caller
 * renders it only if there are friends.
 */
import { useEffect } from 'react';
import { AnalyticsCategory } from '#core/analytics/analytics-category.ts';
import { useLogEvent } from '#core/analytics/use-log-event.ts';
import { useService } from '#core/container/container-context.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { $I18n } from '#core/service-ids.ts';
import { UserImage } from '#shell/user-image/user-image.tsx';
import { FlexCol } from '#ui/layout/box.tsx';
import { getPressableProps } from '#ui/layout/press.ts';
import { Image } from '#ui/media/image.tsx';
import friendshipPicture from '#ui/pictures/friendship.svg';
import { Text } from '#ui/text/text.tsx';
import { $ProfileNavigationService } from '../service-ids.ts';
import type { ProfileCommonFriends } from '../view/profile-data.ts';
import './common-friends-box.css';

/**
 * Derived from the variant that carries a list, so the type follows the query and excludes the
 * other results.
 */
type CommonFriend = Extract<ProfileCommonFriends, { __typename: 'FriendList' }>['friends'][number];

/**
 * Uses the ICU plural syntax: a count of 1 gives "1 common friend" in English, and 3 gives "3
 * common friends".
 */
const texts = defineTexts({
  title: {
    id: 'profile.friends.commonFriends.title',
    de: 'Du hast {count} {count, plural, one {gemeinsame Freundschaft} other {gemeinsame Freunde}} mit {nick}!',
    en: 'You have {count} common {count, plural, one {friend} other {friends}} with {nick}!',
  },
});

interface CommonFriendsBoxProps {
  /**
   * The nick of the visited member, not of the one who is looking.
   */
  nick: string;
  friends: readonly CommonFriend[];
}

/** Lists the friends that both members have in common. */
export function CommonFriendsBox({ nick, friends }: CommonFriendsBoxProps) {
  const i18n = useService($I18n);
  const logEvent = useLogEvent();
  // Runs after the first render and again only if logEvent changes, so a changed list of friends
  // isn't reported anew.
  useEffect(() => logEvent(AnalyticsCategory.ProfileProfileview, 'Friendstab_CommonFriendsAvailable'), [logEvent]);
  return (
    <FlexCol
      mx="base"
      my="small"
      py="large"
      px="xlarge"
      alignItems="center"
      bg="contentLightBg"
      borderRadius="small"
      shadow="Shadow1"
    >
      <Image src={friendshipPicture} width={57} height={26} resizeMode="contain" />
      <Text type="body2" bold textAlign="center" mt="tiny">
        {i18n.format(texts.title, { count: friends.length, nick })}
      </Text>
      <div className="CommonFriends">
        {friends.map(friend => (
          <CommonFriendTile key={friend.id} user={friend} />
        ))}
      </div>
    </FlexCol>
  );
}

/**
 * A component of its own, so that each tile binds its press handler to its own user.
 */
function CommonFriendTile({ user }: { user: CommonFriend }) {
  const navigation = useService($ProfileNavigationService);
  const logEvent = useLogEvent();
  // Logs before it navigates, since showing another profile may replace this view.
  const open = () => {
    logEvent(AnalyticsCategory.ProfileProfileview, 'Friendstab_CommonFriendClicked');
    navigation.showProfile(user.id);
  };
  // The column is as wide as the picture, 56. The nick gets one line and may break at any letter,
  // so a long one without spaces can't widen the tile.
  return (
    <FlexCol {...getPressableProps({ pointerCallback: open })} width={56} gap="tiny" alignItems="center">
      <UserImage type={56} url={user.profilePicture.urlCustomSizeSquare} overlayUrls={user.profilePictureOverlays} />
      <Text type="tiny" state="secondary" numberOfLines={1} textAlign="center" style={{ wordBreak: 'break-all' }}>
        {user.nick}
      </Text>
    </FlexCol>
  );
}
