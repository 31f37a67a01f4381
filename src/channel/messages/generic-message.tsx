import type { ReactNode } from 'react';
import type { FormattedText } from '#core/formatted-text/formatted-text.ts';
import { FormattedTextDisplayWithCommandHandling } from '#shell/commands/formatted-text-display-with-command-handling.tsx';
import { Text, type TextProps } from '#ui/text/text.tsx';
import { useMessageRenderConfig } from './message-render-config.ts';
import './messages.css';

/** Returns a function for links in messages that highlights mentions of the member's own nick. */
function useMentionColor() {
  const { currentUser, colors } = useMessageRenderConfig();
  return (_text: string, href: string) => (href === `/w ${currentUser?.nick}` ? colors.mention : undefined);
}

/** The usual grey would be illegible on a bubble in a strong colour. */
const TITLE_ON_COLOR = 'rgba(255, 255, 255, 0.77)';

interface GenericMessageProps {
  title?: ReactNode;
  /** True if the bubble has a strong colour. Ignored in layouts without bubbles. */
  isOnColor?: boolean;
  children: ReactNode;
}

/** The title of a message with its content below. */
export function GenericMessage({ title, isOnColor, children }: GenericMessageProps) {
  const { renderMode } = useMessageRenderConfig();
  const titleColor = isOnColor && renderMode !== 'modernWithoutBubbles' ? TITLE_ON_COLOR : undefined;
  return (
    <>
      {title && (
        <Text bold state={titleColor ? 'primary' : 'secondary'} color={titleColor} className="MessageTitle">
          {title}
        </Text>
      )}
      {children}
    </>
  );
}

interface MessageTextProps {
  text: FormattedText;
  textProps?: TextProps;
}

/** The text of a message. Commands in its links know that they were pressed in a channel. */
export function MessageText({ text, textProps }: MessageTextProps) {
  return (
    <FormattedTextDisplayWithCommandHandling
      text={text}
      textProps={{ selectable: true, ...textProps }}
      forceBoldLinks
      getHighlightedLinkColor={useMentionColor()}
      commandContext="channel_message"
    />
  );
}
