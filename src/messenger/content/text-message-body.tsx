/*
 * Shows a text message with its footer, and gives the copy handler a prefix with the author and
 * the time. The footer wraps onto a line of its own if it doesn't fit beside the text.
 */
import { FormattedText } from '#core/formatted-text/formatted-text.ts';
import { ChatTextCopyHandler } from '#ui/chat/chat-text-copy-handler.tsx';
import { Flex } from '#ui/layout/box.tsx';
import { MessageFooter } from './message-footer.tsx';
import { type LinkLooks, OriginalMessage } from './original-message.tsx';
import { useMessageCopyPrefix } from './use-message-copy-prefix.ts';

interface TextMessageBodyProps extends LinkLooks {
  message: { readonly timestamp: string; readonly content: { readonly formattedText: string } };
  sender: { readonly nick: string } | undefined;
  /**
   * If undefined, it's passed on as such, and the default in `MessageFooter` shows the time.
   */
  renderTime?: boolean;
  addPadding?: boolean;
}

export function TextMessageBody(props: TextMessageBodyProps) {
  const { message, sender, renderTime, addPadding = true, ...looks } = props;
  const text = FormattedText.read(message.content.formattedText);
  // An empty text renders no `OriginalMessage`, which leaves the footer alone in the bubble.
  return (
    <ChatTextCopyHandler prefix={useMessageCopyPrefix(sender?.nick ?? '', message.timestamp)}>
      <Flex flexWrap="wrap" px={addPadding ? 'tiny' : undefined}>
        {!FormattedText.isEmpty(text) && <OriginalMessage text={text} {...looks} />}
        <MessageFooter message={message} renderTime={renderTime} />
      </Flex>
    </ChatTextCopyHandler>
  );
}
