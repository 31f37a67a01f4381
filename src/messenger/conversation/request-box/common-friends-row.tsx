import { useEffect } from 'react';
import { useGraphQlQuery } from '#connection/hooks/use-graphql-query.ts';
import { commonFriends } from '#connection/operations/contacts.ts';
import { useService } from '#core/container/container-context.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { $I18n } from '#core/service-ids.ts';
import { UserImage } from '#shell/user-image/user-image.tsx';
import { getPixelDensity, UserImageType } from '#shell/user-image/user-image-type.ts';
import { IconMoreHorizontal } from '#ui/icons/icons.ts';
import { Box, Flex, FlexCol } from '#ui/layout/box.tsx';
import { useLayout } from '#ui/layout/measure.tsx';
import { getPressableProps } from '#ui/layout/press.ts';
import { Text } from '#ui/text/text.tsx';
import type { Partner } from '../../cache/use-partner.ts';
import { useConversationEventLogger } from '../../conversation-events.ts';
import { useOpenProfile } from '../use-open-profile.ts';

const texts = defineTexts({
  title: {
    id: 'conversation.new-contact-box.common-friends',
    de: 'Ihr habt {count} {count, plural, one {gemeinsame Freundschaft} other {gemeinsame Freunde}}:',
    en: 'You have {count} mutual {count, plural, one {friend} other {friends}}:',
  },
  more: { id: 'conversation.new-contact-box.more-friends', de: 'Alle anzeigen', en: 'Show all' },
});

const PICTURE = UserImageType.CHAT;
const GAP = 8;

/** Shows the common friends of both members, as many as fit into one row. */
export function CommonFriendsRow({ conversationUser }: { conversationUser: Partner }) {
  const i18n = useService($I18n);
  const variables = { userId: conversationUser.id, pixelDensity: getPixelDensity() };
  const { data } = useGraphQlQuery(commonFriends, variables, 'cache-first');
  const friends = data?.__typename === 'FriendList' ? data.friends : [];
  const count = friends.length;
  const logEvent = useConversationEventLogger();
  const openProfile = useOpenProfile();
  const row = useLayout({ debounce: 0 });

  // biome-ignore lint/correctness/useExhaustiveDependencies: reported once, when there are any
  useEffect(() => {
    if (count > 0) logEvent('CommunicationRequestBox_CommonFriendsAvailable');
  }, [count > 0]);
  if (count === 0) return null;

  const slots = Math.floor((row.width + GAP) / (PICTURE + GAP));
  const hasMore = count > slots;
  const open: typeof openProfile = (user, options) => {
    logEvent('CommunicationRequestBox_CommonFriendsClicked');
    openProfile(user, options);
  };
  return (
    <FlexCol mt="base" gap="small">
      <Text type="body2" state="tertiary">
        {i18n.format(texts.title, { count })}
      </Text>
      <Flex {...row.bind} gap={GAP} minHeight={PICTURE}>
        {friends.slice(0, Math.max(0, hasMore ? slots - 1 : slots)).map(friend => (
          <Box
            key={friend.id}
            {...getPressableProps({ pointerCallback: () => open(friend) })}
            title={friend.nick}
            ariaLabel={friend.nick}
          >
            <UserImage
              type={PICTURE}
              url={friend.profilePicture.urlCustomSizeSquare}
              overlayUrls={friend.profilePictureOverlays}
            />
          </Box>
        ))}
        {hasMore && slots > 0 && (
          <Flex
            {...getPressableProps({ pointerCallback: () => open(conversationUser, { initialTab: 'friends' }) })}
            ariaLabel={i18n.format(texts.more)}
            size={PICTURE}
            placeItems="center"
            borderRadius="circle"
            borderWidth="base"
            borderStyle="solid"
            borderColor="hairlineAtom"
          >
            <IconMoreHorizontal size="large" />
          </Flex>
        )}
      </Flex>
    </FlexCol>
  );
}
