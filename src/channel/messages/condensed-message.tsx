/*
 * Supplies the parts of the condensed layout, in which a message is one run of text with the nick
 * as its prefix. `CondensedMessage` combines the nick and text components for public and system
 * messages, while other messages can use the two directly with a prefix of their own.
 */
import type { ReactNode } from 'react';
import { FormattedTextDisplayWithCommandHandling } from '#shell/commands/formatted-text-display-with-command-handling.tsx';
import { Text } from '#ui/text/text.tsx';
import { useMessageRenderConfig } from './message-render-config.ts';
import type { MessageRow, MessageRowOf } from './message-row.ts';

interface CondensedTextProps extends Pick<MessageRow, 'text'> {
  prefix: ReactNode;
  suffix?: ReactNode;
}

/** A message as a single line that begins with the sender's nick. */
export function CondensedText({ text, prefix, suffix }: CondensedTextProps) {
  // The callback ignores the link it is asked about, so all links get the highlight colour, not
  // just mentions of the reader.
  const { colors } = useMessageRenderConfig();
  return (
    <FormattedTextDisplayWithCommandHandling
      text={text}
      textProps={{ selectable: true }}
      renderIndent
      getHighlightedLinkColor={() => colors.highlight}
      prefix={prefix}
      suffix={suffix}
    />
  );
}

interface CondensedNickProps {
  color?: string;
  /**
   * Left out if the children handle presses themselves, as the nicks in the title of a whisper do.
   */
  onPress?: () => void;
  children: ReactNode;
}

export function CondensedNick({ color, onPress, children }: CondensedNickProps) {
  return (
    <Text bold hoverUnderline color={color} onPress={onPress}>
      {children}
    </Text>
  );
}

interface CondensedMessageProps {
  row: MessageRowOf<'ChannelMsgPublic' | 'ChannelMsgSystem'>;
  color?: string;
}

export function CondensedMessage({ row, color }: CondensedMessageProps) {
  const { presses } = useMessageRenderConfig();
  const { id, nick } = row.message.sender;
  const prefix = (
    <CondensedNick color={color} onPress={() => presses.pressUser(id)}>
      {`${nick}: `}
    </CondensedNick>
  );
  // The colon and the space belong to the nick's text, so they share its colour and its press
  // area.
  return <CondensedText text={row.text} prefix={prefix} />;
}
