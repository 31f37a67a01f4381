import type { MouseEvent } from 'react';
import { $JoinChannelService } from '#channel/service-ids.ts';
import { useService } from '#core/container/container-context.ts';
import { currentPress } from '#core/environment/press.ts';
import { useServiceLoader } from '#core/modules/use-service-loader.ts';
import { $Environment } from '#core/service-ids.ts';
import { Text, type TextProps } from '#ui/text/text.tsx';

interface ChannelLinkProps extends Pick<TextProps, 'type' | 'state' | 'bold' | 'numberOfLines'> {
  name: string;
  /** Shown in place of the name. */
  children?: string;
  onPress?: () => void;
  /** The member is in the channel now. */
  onJoined?: () => void;
}

/** The name of a hidden channel, and that of none. */
const namesWithoutDoor = ['?', '-'];

/** A channel's name. A press joins the channel, in the desktop edition beside the messenger's window. It doesn't reach the row around the name. */
export function ChannelLink({ name, children = name, onPress, onJoined, ...style }: ChannelLinkProps) {
  const loadJoinService = useServiceLoader($JoinChannelService);
  const desktopHost = useService($Environment).messengerSystemAppInterface;
  if (namesWithoutDoor.includes(name)) return <Text {...style}>{children}</Text>;

  const join = async (event: MouseEvent) => {
    event.stopPropagation();
    const press = currentPress();
    onPress?.();
    if (desktopHost) {
      desktopHost.client.executeSlashCommand(`/go ${name}`);
      return;
    }
    const joinService = await loadJoinService();
    if (await joinService.joinChannelByName(name)) press.answer(() => onJoined?.());
  };
  return (
    <Text {...style} hoverUnderline onPress={join}>
      {children}
    </Text>
  );
}
