import type { ReactNode } from 'react';
import { channelMessageEvent } from '#core/analytics/channel-trackers.ts';
import { IconReply } from '#ui/icons/messenger-icons.tsx';
import { Text } from '#ui/text/text.tsx';
import './answer-button.css';
import { useMessageRenderConfig } from './message-render-config.ts';
import { messageTexts } from './message-texts.ts';

export interface Addressee {
  readonly id: string;
  readonly nick: string;
}

interface ReplyProps {
  /** The receivers of the reply. Without any, there is no button. */
  answerTo: readonly Addressee[];
}

function useReply(answerTo: readonly Addressee[]) {
  const { presses } = useMessageRenderConfig();
  return () => {
    channelMessageEvent.track('Message_AnswerButtonClicked');
    presses.reply(answerTo);
  };
}

/** A message with a reply button on the edge of its bubble. */
export function AnswerButtonFrame({ answerTo, children }: ReplyProps & { children: ReactNode }) {
  const { colors, i18n } = useMessageRenderConfig();
  const reply = useReply(answerTo);
  if (answerTo.length === 0) return children;
  return (
    <div className="AnswerButtonFrame">
      {children}
      <button type="button" aria-label={i18n.format(messageTexts.reply)} onClick={reply}>
        <span style={{ background: colors.highlight }}>
          <IconReply color="white" />
        </span>
      </button>
    </div>
  );
}

/** The reply button of a condensed message, shown as a link below it. */
export function CondensedReplyLink({ answerTo }: ReplyProps) {
  const { colors, i18n } = useMessageRenderConfig();
  const reply = useReply(answerTo);
  if (answerTo.length === 0) return null;
  return (
    <button type="button" className="CondensedReplyLink" onClick={reply}>
      <IconReply size="minor" color={colors.highlight} />
      <Text color={colors.highlight}>{i18n.format(messageTexts.reply)}</Text>
    </button>
  );
}
