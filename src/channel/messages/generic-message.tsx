import type { ReactNode } from 'react';
import type { FormattedText } from '#core/formatted-text/formatted-text.ts';
import { FormattedTextDisplayWithCommandHandling } from '#shell/commands/formatted-text-display-with-command-handling.tsx';
import { Text, type TextProps } from '#ui/text/text.tsx';
import { useMessageRenderConfig } from './message-render-config.ts';
import './messages.css';

/** The member's own nick stands out in what others say. */
export function useMentionColor() {
  const { currentUser, colors } = useMessageRenderConfig();
  return (_text: string, href: string) => (href === `/w ${currentUser?.nick}` ? colors.mention : undefined);
}

/** Bubbles in strong colours would swallow the usual grey. */
const TITLE_ON_COLOR = 'rgba(255, 255, 255, 0.77)';

interface GenericMessageProps {
  title?: ReactNode;
  /** Where there are bubbles, this one has a strong colour. */
  isOnColor?: boolean;
  children: ReactNode;
}

/** Who speaks, and below it what is said. */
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

/** What is said. Its links may be commands, which know that they were pressed in a channel. */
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
