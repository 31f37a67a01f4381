import { ChannelLink } from '#shell/channel-link/channel-link.tsx';
import { MenteeIcon } from '#shell/user-nick/mentee-icon.tsx';
import type { MirroredMessage } from '../session/channel-message.ts';
import type { Addressee } from './answer-button.tsx';
import { ClickableUser } from './clickable-user.tsx';
import { CondensedNick } from './condensed-message.tsx';
import { useMessageRenderConfig } from './message-render-config.ts';
import { messageTexts } from './message-texts.ts';
import type { MessengerRoles } from './messenger-message.tsx';

interface MessengerTitleProps {
  message: MirroredMessage;
  roles: MessengerRoles;
}

/** The title of a private message, for example "Basti (privat) aus Flirt" or "Du an Basti (privat)". */
export function MessengerTitle({ message: { message, conversation }, roles }: MessengerTitleProps) {
  const { renderMode, colors, activeChannel, i18n } = useMessageRenderConfig();
  const { isOwn, isToOneself, named } = roles;
  const { sender } = message;
  const name = isOwn ? conversation.otherParticipants.map(({ nick }) => nick).join(', ') : sender.nick;
  const channelName = sender.id === named.id ? sender.currentOnlineChannelName : null;
  return (
    <>
      {isOwn && i18n.format(messageTexts.you)}
      {isOwn && !isToOneself && ` ${i18n.format(messageTexts.to)} `}
      <ClickableUser
        userId={named.id}
        color={renderMode === 'modernWithoutBubbles' ? colors.condensedPrivate : undefined}
      >
        {i18n.format(isToOneself ? messageTexts.privateTitleToOneself : messageTexts.privateTitle, { name })}
      </ClickableUser>
      {sender.menteeStatus === 'Mentee' && <MenteeIcon />}
      {channelName && channelName !== activeChannel?.name && (
        <>
          {i18n.format(messageTexts.from)}
          <ChannelLink name={channelName} state="secondary" bold />
        </>
      )}
    </>
  );
}

/** The title in a condensed message. Its nicks open the profiles. */
export function CondensedMessengerTitle({ roles }: { roles: MessengerRoles }) {
  const { colors, i18n, presses } = useMessageRenderConfig();
  const { isOwn, isToOneself, sender, receiver } = roles;
  const nick = (user: Addressee, text: string) => (
    <CondensedNick color={colors.condensedPrivate} onPress={() => presses.openProfile(user.id)}>
      {text}
    </CondensedNick>
  );
  if (!isOwn || isToOneself) return nick(sender, `${i18n.format(messageTexts.privateTitle, { name: sender.nick })}: `);
  return (
    <>
      {nick(sender, `${sender.nick} `)}
      {nick(receiver, `${i18n.format(messageTexts.privateTitleCondensed, { receiver: receiver.nick })}: `)}
    </>
  );
}
