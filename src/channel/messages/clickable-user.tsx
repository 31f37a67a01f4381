import type { MouseEvent, ReactNode } from 'react';
import { channelMessageEvent } from '#core/analytics/channel-trackers.ts';
import { Text, type TextProps } from '#ui/text/text.tsx';
import { useMessageRenderConfig } from './message-render-config.ts';
import './messages.css';

interface ClickableUserProps extends Pick<TextProps, 'state'> {
  userId: string;
  /** Overrides the colour of `state`. */
  color?: string;
  children: ReactNode;
}

/** A nick in a message. A press opens the menu with actions for the member. */
export function ClickableUser({ userId, state = 'secondary', color, children }: ClickableUserProps) {
  const { presses } = useMessageRenderConfig();
  const press = (event: MouseEvent) => {
    event.stopPropagation();
    channelMessageEvent.track('Message_NicknameClicked');
    presses.pressUser(userId, 'Channel');
  };
  return (
    <Text bold state={color ? 'primary' : state} color={color} className="ClickableUser" onPress={press}>
      {children}
    </Text>
  );
}
