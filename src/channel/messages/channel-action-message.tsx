/*
 * Renders an action message in one of two forms. In condensed mode it is one line of icon and text
 * in the highlight colour. Otherwise the text sits in a padded box beside the message's own icon,
 * or beside the sender's picture if it has none.
 */
import { FormattedText } from '#core/formatted-text/formatted-text.ts';
import { FormattedTextDisplayWithCommandHandling } from '#shell/commands/formatted-text-display-with-command-handling.tsx';
import { createMessageRow } from '#ui/chat/message-row.tsx';
import { FormattedTextView } from '#ui/formatted-text/formatted-text-view.tsx';
import { Box, Flex } from '#ui/layout/box.tsx';
import { ChannelMessageRow } from './channel-message-row.tsx';
import { MessageText } from './generic-message.tsx';
import { useMessageRenderConfig } from './message-render-config.ts';
import type { MessageRowOf } from './message-row.ts';

/**
 * Puts the icon where other messages have the sender's picture, centred in a column 40 wide.
 */
const IconRow = createMessageRow<{ icon: FormattedText }>(({ icon }) => (
  <Flex width={40} justifyContent="center">
    <FormattedTextView text={icon} />
  </Flex>
));

/** An action, such as "Basti winkt". It is shown without a bubble. */
export function ActionMessage({ row }: { row: MessageRowOf<'ChannelMsgAction'> }) {
  const { renderMode, colors, isStackedLayout } = useMessageRenderConfig();
  const { sender, iconFormattedText } = row.message;
  // The icon is optional, and both forms below have to cope with its absence.
  const icon = iconFormattedText ? FormattedText.read(iconFormattedText) : undefined;

  if (renderMode === 'condensed') {
    return (
      <Flex alignItems="center">
        {icon && (
          <Box mr="small" flexShrink={0}>
            <FormattedTextView text={icon} />
          </Box>
        )}
        <FormattedTextDisplayWithCommandHandling
          text={row.text}
          textProps={{ selectable: true, italic: true, color: colors.highlight }}
        />
      </Flex>
    );
  }

  const body = (
    <Box p="small">
      <MessageText text={row.text} textProps={{ italic: true, state: 'secondary' }} />
    </Box>
  );
  // Without an icon, the sender's picture takes its place. `showImage` is set because the row
  // would otherwise show it only for the first message of a set.
  if (!icon) {
    return (
      <ChannelMessageRow row={row} senderId={sender.id} showImage>
        {body}
      </ChannelMessageRow>
    );
  }
  return (
    <IconRow align="left" isStackedLayout={isStackedLayout} icon={icon} showImage>
      {body}
    </IconRow>
  );
}
