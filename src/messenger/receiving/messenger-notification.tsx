/*
 * Draws the inside of a notification card: the sender's picture and nick, the latest message and
 * the number of earlier ones. It observes the map of notifications, so a message added there
 * updates the card without opening it again.
 */
import { useRef } from 'react';
import { namedObserver } from '#core/container/named-observer.ts';
import { UserImage } from '#shell/user-image/user-image.tsx';
import { UserImageType } from '#shell/user-image/user-image-type.ts';
import { FormattedTextPreview } from '#ui/formatted-text/formatted-text-preview.tsx';
import { Flex, FlexCol } from '#ui/layout/box.tsx';
import { getPressableProps } from '#ui/layout/press.ts';
import { Text } from '#ui/text/text.tsx';
import type { ConversationNotification } from './message-notifications.ts';

interface MessengerNotificationProps {
  userId: string;
  username: string;
  conversationId: string;
  /**
   * The whole map instead of a single entry, because entries are replaced with each new message
   * and one passed in here would go stale.
   */
  activeNotifications: ReadonlyMap<string, ConversationNotification>;
  onClick: () => void;
}

/** The content of a notification card, with the latest message of a conversation. */
export const MessengerNotification = namedObserver<MessengerNotificationProps>('MessengerNotification', props => {
  const { userId, username, conversationId, activeNotifications, onClick } = props;
  // Keeps the text while the card disappears.
  const lastMessages = useRef<ConversationNotification['messages']>([]);
  // Once the entry has been removed, the lookup gives undefined and the messages of the previous
  // render are used.
  const messages = activeNotifications.get(conversationId)?.messages ?? lastMessages.current;
  lastMessages.current = messages;
  // The array is sorted oldest first, so the last one is the latest. With three messages, the
  // third is shown above "2 weitere"; with an empty array, there is neither a preview nor a count.
  const text = messages.at(-1);
  return (
    <Flex flex={1} minWidth={0} alignItems="center" gap="small" {...getPressableProps({ pointerCallback: onClick })}>
      <UserImage userId={userId} type={UserImageType.MESSENGER_NOTIFICATION} />
      <FlexCol flex={1} minWidth={0}>
        <Text bold>{username}</Text>
        {text && <FormattedTextPreview text={text} textProps={{ state: 'secondary', numberOfLines: 3 }} />}
        {messages.length > 1 && (
          <Text type="tiny" state="tertiary">
            {messages.length - 1} weitere
          </Text>
        )}
      </FlexCol>
    </Flex>
  );
});
