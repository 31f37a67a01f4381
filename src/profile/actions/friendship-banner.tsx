/*
 * Draws a banner over the bottom of a picture, either a button that accepts a waiting friend
 * request or a festive note about a new friendship. The friend state and the seen flag in `user`
 * decide which one appears, and in other cases nothing is drawn. Accepting a request doesn't
 * switch the banner by itself: that happens when the caller passes a `user` whose state has become
 * FRIENDS. The note reports itself as seen, while local state keeps it on screen.
 */
import { useState } from 'react';
import { useGraphQlMutation } from '#connection/hooks/use-graphql-mutation.ts';
import { markProfileSeenAfterFriendshipStarted } from '#connection/operations/profile.ts';
import type { FriendState } from '#connection/schema.generated.ts';
import { useService } from '#core/container/container-context.ts';
import { useOnceShown } from '#core/container/use-once-shown.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { $I18n } from '#core/service-ids.ts';
import { IconHeart } from '#ui/icons/icons.ts';
import { Flex } from '#ui/layout/box.tsx';
import { getPressableProps } from '#ui/layout/press.ts';
import { Image } from '#ui/media/image.tsx';
import partyPicture from '#ui/pictures/party.svg';
import { Text } from '#ui/text/text.tsx';
import { memberActionTexts } from './use-member-actions.ts';
import { useProfileAcceptFriendRequest } from './use-profile-accept-friend-request.ts';

type BannerSize = 'large' | 'small';

interface FriendshipBannerProps {
  user: {
    readonly id: string;
    readonly friendState: FriendState;
    readonly hasSeenProfileAfterFriendshipStarted: boolean;
  };
  size: BannerSize;
}

const texts = defineTexts({
  newFriends: { id: 'profile.new-friends-text', de: 'Ihr seid Freunde!', en: 'You are friends!' },
});

/** Offers to accept a friend request, or celebrates a new friendship, over the lower edge of a picture. */
export function FriendshipBanner({ user, size }: FriendshipBannerProps) {
  const { id, friendState, hasSeenProfileAfterFriendshipStarted } = user;
  // The banner stays while the profile is open, although the service counts it as seen once it was shown.
  const [wasNew, setWasNew] = useState(false);
  // Suppose a friend's profile arrives with the seen flag false: this gives true, and `wasNew`
  // stores it. When the flag turns true after the mutation, `wasNew` still keeps the note visible.
  // It falls back to false as soon as the state is no longer FRIENDS.
  const isNewFriend = friendState === 'FRIENDS' && (wasNew || !hasSeenProfileAfterFriendshipStarted);
  // Setting state while rendering makes React repeat this render at once. The comparison ends that
  // after one round, because the second pass computes the value that was just stored. Without it,
  // the component would render endlessly.
  if (isNewFriend !== wasNew) setWasNew(isNewFriend);
  // Stands after the update above, so that `wasNew` is also reset in renders that show nothing.
  if (friendState !== 'REQUEST_RECEIVED' && !isNewFriend) return null;
  // The outer box spans the whole width and would catch presses meant for the picture below, so it
  // ignores them. Only the inner box, which is as wide as the banner, takes them.
  return (
    <Flex position="absolute" insetX={0} bottom={12} justifyContent="center" pointerEvents="none">
      <Flex pointerEvents="auto">
        {isNewFriend ? <FriendshipStartedBanner userId={id} size={size} /> : <AcceptFriendRequestBanner userId={id} />}
      </Flex>
    </Flex>
  );
}

function AcceptFriendRequestBanner({ userId }: { userId: string }) {
  const i18n = useService($I18n);
  // No error callback is passed, so a failed attempt sends no label to analytics from here.
  const accept = useProfileAcceptFriendRequest();
  return (
    <Flex
      {...getPressableProps({ pointerCallback: () => void accept(userId) })}
      className="content-is-light"
      bg="rgb(71, 209, 179)"
      borderRadius="small"
      overflow="hidden"
    >
      <Flex alignItems="center" gap="small" px="minor" py="small" bg="rgba(0, 0, 0, 0.08)">
        <IconHeart active />
        <Text bold>{i18n.format(memberActionTexts.acceptRequest)}</Text>
      </Flex>
    </Flex>
  );
}

const grey = 'rgba(231, 254, 249, 0.6)';
const red = 'rgb(251, 106, 142)';
const orange = 'rgb(251, 176, 106)';

/** Each dot's place from the left and the top, its diameter and its colour. */
const confettiDots: Readonly<Record<BannerSize, readonly (readonly [number, number, number, string])[]>> = {
  large: [
    [8, 26, 6, grey],
    [24, 16, 6, red],
    [22, 32, 9, orange],
    [33, 46, 6, grey],
    [287, 45, 6, red],
    [293, 14, 6, grey],
    [301, 32, 9, orange],
    [318, 14, 6, grey],
    [322, 29, 6, red],
  ],
  small: [
    [8, 36, 6, grey],
    [10, 10, 6, red],
    [2, 16, 6, orange],
    [206, 8, 6, grey],
    [212, 28, 6, orange],
  ],
};

/**
 * The confetti above is placed for exactly these boxes, so a new width or height needs new dots.
 * The rightmost large dot starts at 322 and is 6 wide, ending at 328 of 340; the rightmost small
 * one ends at 218 of 228. A new size needs an entry in both tables.
 */
const measures = {
  large: { box: { width: 340, height: 64 }, picture: { width: 91, height: 38 }, gap: 'small' },
  small: { box: { width: 228, height: 48 }, picture: { width: 80, height: 33 }, gap: 'tiny' },
} as const;

/** Marks the friendship as seen, so that later visits don't show the banner again. */
function FriendshipStartedBanner({ userId, size }: { userId: string; size: BannerSize }) {
  const i18n = useService($I18n);
  const [markAsSeen] = useGraphQlMutation(markProfileSeenAfterFriendshipStarted);
  // The mutation isn't awaited, so the note is visible whether or not the service accepts the
  // change.
  useOnceShown(() => void markAsSeen({ userId }));
  const { box, picture, gap } = measures[size];
  return (
    <Flex
      {...box}
      className="content-is-light"
      position="relative"
      placeItems="center"
      gap={gap}
      bg="rgba(71, 209, 179, 0.88)"
      borderRadius="base"
    >
      {confettiDots[size].map(([left, top, diameter, color]) => (
        <Flex
          key={`${left} ${top}`}
          position="absolute"
          {...{ left, top }}
          size={diameter}
          bg={color}
          borderRadius="circle"
        />
      ))}
      <Image src={partyPicture} {...picture} resizeMode="contain" />
      <Text bold>{i18n.format(texts.newFriends)}</Text>
    </Flex>
  );
}
