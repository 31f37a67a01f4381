/*
 * Picks the component for a message by its `__typename` and wraps it in an element whose class
 * marks the first message of a set.
 */
import type { ReactNode } from 'react';
import type { ChannelMessage } from '../session/channel-message.ts';
import { ActionMessage } from './channel-action-message.tsx';
import { PublicMessage, SystemMessage } from './channel-message-item.tsx';
import { PrivateGroupMessage } from './channel-private-group-message.tsx';
import type { MessageRow, MessageRowOf } from './message-row.ts';
import './messages.css';
import { MessengerMessage } from './messenger-message.tsx';

/**
 * Requires an entry for every known type, so adding one to `ChannelMessage` fails to compile until
 * it has a renderer here.
 */
type Renderers = {
  readonly [TName in ChannelMessage['__typename']]: (props: { row: MessageRowOf<TName> }) => ReactNode;
};

const renderers: Renderers = {
  ChannelMsgPublic: PublicMessage,
  ChannelMsgSystem: SystemMessage,
  ChannelMsgAction: ActionMessage,
  ChannelMsgPrivateGroup: PrivateGroupMessage,
  CLIENT_MESSENGER_MESSAGE: MessengerMessage,
};

/** Renders a message of any type. Renders nothing for types that only newer clients know. */
export function MessageView({ row }: { row: MessageRow }) {
  // The cast adds undefined, which the table's type rules out but which an unknown type name
  // yields at runtime.
  const Renderer = renderers[row.message.__typename] as ((props: { row: MessageRow }) => ReactNode) | undefined;
  if (!Renderer) return null;
  return (
    <div className={row.isFirstOfSet ? 'ChannelMessage first' : 'ChannelMessage'}>
      <Renderer row={row} />
    </div>
  );
}
