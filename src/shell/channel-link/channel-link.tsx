import type { MouseEvent } from 'react';
import { $JoinChannelService } from '#channel/service-ids.ts';
import { useService } from '#core/container/container-context.ts';
import { currentPress } from '#core/environment/press.ts';
import { runOnce } from '#core/environment/run-once.ts';
import { useServiceLoader } from '#core/modules/use-service-loader.ts';
import { $Environment } from '#core/service-ids.ts';
import { Text, type TextProps } from '#ui/text/text.tsx';

interface ChannelLinkProps extends Pick<TextProps, 'type' | 'state' | 'bold' | 'numberOfLines'> {
  name: string;
  /** The text of the link. Defaults to `name`. */
  children?: string;
  onPress?: () => void;
  /** Called when the member has joined the channel. */
  onJoined?: () => void;
}

/** The service sends "?" for a hidden channel and "-" for none. Neither can be joined. */
const unjoinableNames = ['?', '-'];

/**
 * The name of a channel, which joins the channel when it is pressed. In the messenger window of the desktop edition,
 * the channel opens in the main window. The press doesn't reach the row around the name.
 */
export function ChannelLink({ name, children = name, onPress, onJoined, ...style }: ChannelLinkProps) {
  const loadJoinService = useServiceLoader($JoinChannelService);
  const desktopHost = useService($Environment).messengerSystemAppInterface;
  if (unjoinableNames.includes(name)) return <Text {...style}>{children}</Text>;

  const join = async () => {
    const press = currentPress();
    onPress?.();
    if (desktopHost) {
      desktopHost.client.executeSlashCommand(`/go ${name}`);
      return;
    }
    const joinService = await loadJoinService();
    if (await joinService.joinChannelByName(name)) press.answer(() => onJoined?.());
  };
  const press = (event: MouseEvent) => {
    event.stopPropagation();
    runOnce(`join ${name}`, join);
  };
  return (
    <Text {...style} hoverUnderline onPress={press}>
      {children}
    </Text>
  );
}
