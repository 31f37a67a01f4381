/*
 * Renders a whisper with its title and a way to answer it. The list of people to answer is worked
 * out first and handed to the reply link in condensed mode, or to the button frame around the
 * bubble otherwise. Both show no button for an empty list, so every condition for replying is
 * expressed by passing one. Both forms share the same title component, which words the whisper
 * from the reader's point of view.
 */
import { Fragment } from 'react';
import { uniqueBy } from '#core/foundation/lists.ts';
import { FormattedMessage } from '#core/i18n/formatted-message.tsx';
import type { TextState } from '#ui/theme/purpose-colors.ts';
import { type Addressee, AnswerButtonFrame, CondensedReplyLink } from './answer-button.tsx';
import { ChannelMessageRow } from './channel-message-row.tsx';
import { ClickableUser } from './clickable-user.tsx';
import { CondensedNick, CondensedText } from './condensed-message.tsx';
import { GenericMessage, MessageText } from './generic-message.tsx';
import { useMessageRenderConfig } from './message-render-config.ts';
import type { MessageRowOf } from './message-row.ts';
import { messageTexts } from './message-texts.ts';

type PrivateGroupRow = MessageRowOf<'ChannelMsgPrivateGroup'>;

/** A whisper, which only some of the members in the channel receive. */
export function PrivateGroupMessage({ row }: { row: PrivateGroupRow }) {
  const { renderMode, colors, currentUser, canReply } = useMessageRenderConfig();
  const { message, text, isFirstOfSet, isLastOfSet } = row;
  // Title and reply list both depend on who is reading, so nothing is shown without a current
  // user.
  if (!currentUser) return null;

  // Leaves out the reader and counts everyone once. If Basti whispers to me and Clara, the list is
  // Basti and Clara. For a whisper to myself alone it is empty, and there is no button.
  const answerTo = canReply ? addresseesOf(message, currentUser.id) : [];
  if (renderMode === 'condensed') {
    const prefix = (
      <CondensedNick color={colors.condensedPrivate}>
        <PrivateGroupTitle message={message} state="primary" />
        {': '}
      </CondensedNick>
    );
    // Unlike the bubble below, a condensed line offers the reply link on every whisper, including
    // the reader's own and those in the middle of a set.
    return (
      <>
        <CondensedText text={text} prefix={prefix} />
        <CondensedReplyLink answerTo={answerTo} />
      </>
    );
  }

  // In bubbles, only the last whisper of a set has the button, and the reader's own have none. The
  // extra margin depends on the position alone, so it also applies to own whispers.
  const isOwn = message.sender.id === currentUser.id;
  return (
    <ChannelMessageRow
      row={row}
      senderId={message.sender.id}
      bubbleColor={colors.privateBubble}
      hasLightText
      additionalMargin={isLastOfSet ? 16 : undefined}
    >
      <AnswerButtonFrame answerTo={isLastOfSet && !isOwn ? answerTo : []}>
        <GenericMessage title={isFirstOfSet && <PrivateGroupTitle message={message} state="secondary" />}>
          <MessageText text={text} />
        </GenericMessage>
      </AnswerButtonFrame>
    </ChannelMessageRow>
  );
}

interface PrivateGroupTitleProps {
  message: PrivateGroupRow['message'];
  state: TextState;
}

/** The title of a whisper, for example "Basti an dich, Clara (privat)". */
function PrivateGroupTitle({ message: { sender, receiver }, state }: PrivateGroupTitleProps) {
  const { currentUser, i18n } = useMessageRenderConfig();
  const isOwn = sender.id === currentUser?.id;
  // Sender and reader are removed because the title already mentions them: the sender at its
  // start, the reader as "you".
  const others = receiver.filter(({ id }) => id !== sender.id && id !== currentUser?.id);
  const clickable = ({ id, nick }: Addressee) => (
    <ClickableUser userId={id} state={state}>
      {nick}
    </ClickableUser>
  );
  // The reader comes first, without being looked up among the receivers. Basti's whisper to me and
  // Clara gives "dich, Clara", my own to Basti and Clara gives "Basti, Clara". The id "self" only
  // serves as a React key.
  const names = [
    ...(isOwn ? [] : [{ id: 'self', node: i18n.format(messageTexts.youPronoun) }]),
    ...others.map(user => ({ id: user.id, node: clickable(user) })),
  ];
  const name = names.map(({ id, node }, index) => (
    <Fragment key={id}>
      {index > 0 && ', '}
      {node}
    </Fragment>
  ));
  // The translated text receives the list as nodes, not as a string, so the nicks in it stay
  // clickable.
  return (
    <>
      {isOwn ? i18n.format(messageTexts.you) : clickable(sender)}
      {` ${i18n.format(messageTexts.to)} `}
      <FormattedMessage id={messageTexts.privateTitle} values={{ name }} />
    </>
  );
}

interface Whisper {
  readonly sender: Addressee;
  readonly receiver: readonly Addressee[];
}

/** Returns the members who receive a reply to a whisper: its sender and all other receivers. */
const addresseesOf = ({ sender, receiver }: Whisper, ownId: string | undefined): readonly Addressee[] =>
  uniqueBy([sender, ...receiver], ({ id }) => id).filter(({ id }) => id !== ownId);
