/*
 * Draws the end of a message bubble: the time, and a star for marked messages. Timestamps arrive
 * as strings, and `MessageFooter` turns them into numbers before `MessageTime` formats them with
 * the i18n service.
 */
import { useService } from '#core/container/container-context.ts';
import { $I18n } from '#core/service-ids.ts';
import { notMessageText } from '#ui/chat/chat-text-copy-handler.tsx';
import { IconStar } from '#ui/icons/messenger-icons.tsx';
import { Flex } from '#ui/layout/box.tsx';
import { Text } from '#ui/text/text.tsx';

const hourAndMinute: Intl.DateTimeFormatOptions = { hour: 'numeric', minute: 'numeric' };

export function MessageTime({ timestamp }: { timestamp: number }) {
  const i18n = useService($I18n);
  return (
    <Text type="tiny" state="tertiary">
      {i18n.formatDateTime(timestamp, hourAndMinute)}
    </Text>
  );
}

interface MessageFooterProps {
  message: { readonly timestamp: string; readonly content: object };
  renderTime?: boolean;
}

/** Shows the time of a message, and a star if the member has marked it. */
export function MessageFooter({ message: { timestamp, content }, renderTime = true }: MessageFooterProps) {
  // `content` is typed as a plain object, so the `in` check is needed before `starred` can be
  // read. Content without the field counts as not marked.
  const isStarred = 'starred' in content && content.starred === true;
  return (
    <Flex
      className={notMessageText}
      flexShrink={0}
      alignItems="center"
      alignSelf="flex-end"
      ml="auto"
      pl="minor"
      gap="tiny"
    >
      {renderTime && <MessageTime timestamp={Number(timestamp)} />}
      {isStarred && <IconStar size="minor" color="orange-400" />}
    </Flex>
  );
}
