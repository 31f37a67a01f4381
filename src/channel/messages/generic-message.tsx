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

/** Titles of bubbles in strong colours, which would swallow the usual grey. */
export const titleOnColor = 'rgba(255, 255, 255, 0.77)';

interface GenericMessageProps {
  title?: ReactNode;
  titleColor?: string;
  children: ReactNode;
}

/** Who speaks, and below it what is said. */
export function GenericMessage({ title, titleColor, children }: GenericMessageProps) {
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
