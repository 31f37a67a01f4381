/*
 * Renders public and system messages, each as a single line in condensed mode and otherwise as a
 * row with picture, bubble, title and text. The title is passed only for the first message of a
 * set, so the following ones consist of their text alone. System messages sent from another
 * channel also name that channel in the title, which needs a query of its own.
 */
import { useGraphQlQuery } from '#connection/hooks/use-graphql-query.ts';
import { getChannelName } from '#connection/operations/channel.ts';
import { ChannelLink } from '#shell/channel-link/channel-link.tsx';
import { MenteeIcon } from '#shell/user-nick/mentee-icon.tsx';
import { ChannelMessageRow } from './channel-message-row.tsx';
import { ClickableUser } from './clickable-user.tsx';
import { CondensedMessage } from './condensed-message.tsx';
import { GenericMessage, MessageText } from './generic-message.tsx';
import { useMessageRenderConfig } from './message-render-config.ts';
import type { MessageRowOf } from './message-row.ts';
import { messageTexts } from './message-texts.ts';

/** A message to everyone in the channel. */
export function PublicMessage({ row }: { row: MessageRowOf<'ChannelMsgPublic'> }) {
  // `row.sender` is undefined for a sender who wasn't in the channel, so the mentee icon is left
  // out then, while id and nick still come from the message itself.
  const { renderMode, colors } = useMessageRenderConfig();
  const { sender } = row.message;
  if (renderMode === 'condensed') return <CondensedMessage row={row} />;
  return (
    <ChannelMessageRow
      row={row}
      senderId={sender.id}
      bubbleColor={colors.isOnDark ? 'black-transparent-440' : 'white-transparent-440'}
    >
      <GenericMessage
        title={
          row.isFirstOfSet && (
            <>
              <ClickableUser userId={sender.id}>{sender.nick}</ClickableUser>
              {row.sender?.menteeStatus === 'Mentee' && <MenteeIcon />}
            </>
          )
        }
      >
        <MessageText text={row.text} />
      </GenericMessage>
    </ChannelMessageRow>
  );
}

/** A message from the service, or from a member through a command. */
export function SystemMessage({ row }: { row: MessageRowOf<'ChannelMsgSystem'> }) {
  const { renderMode, colors, activeChannel } = useMessageRenderConfig();
  const { sender, sentFromChannel } = row.message;
  if (renderMode === 'condensed') return <CondensedMessage row={row} color={colors.condensedPrivate} />;
  // Without bubbles the accent background becomes transparent, so the nick's colour has to mark
  // the message instead. Undefined leaves the colour to `ClickableUser`.
  const nickColor = renderMode === 'modernWithoutBubbles' ? colors.condensedPrivate : undefined;
  // Needs both channels: if either is unknown, no origin is shown. A message sent from channel 7
  // and read in channel 9 gets the link, one read in channel 7 doesn't.
  const isFromElsewhere = sentFromChannel && activeChannel && sentFromChannel.id !== activeChannel.id;
  return (
    <ChannelMessageRow row={row} senderId={sender.id} bubbleColor="accent">
      <GenericMessage
        isOnColor
        title={
          row.isFirstOfSet && (
            <>
              <ClickableUser userId={sender.id} color={nickColor}>
                {sender.nick}
              </ClickableUser>
              {isFromElsewhere && <SentFromChannelLink channelId={sentFromChannel.id} />}
            </>
          )
        }
      >
        <MessageText text={row.text} />
      </GenericMessage>
    </ChannelMessageRow>
  );
}

/**
 * A separate component, so that the query runs only for messages that really come from another
 * channel.
 */
function SentFromChannelLink({ channelId }: { channelId: string }) {
  const { i18n } = useMessageRenderConfig();
  const { data: channel } = useGraphQlQuery(getChannelName, { channelId }, 'cache-first');
  // Holds back the word "from" as well until the name is there, so that the title never ends in
  // the middle of a phrase.
  if (!channel) return null;
  return (
    <>
      {i18n.format(messageTexts.from)}
      <ChannelLink name={channel.name} state="secondary" bold />
    </>
  );
}
