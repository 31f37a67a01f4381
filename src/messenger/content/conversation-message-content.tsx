import { FormattedText } from '#core/formatted-text/formatted-text.ts';
import { FormattedTextDisplayWithCommandHandling } from '#shell/commands/formatted-text-display-with-command-handling.tsx';
import type { Message } from '../cache/records.ts';

/** The words of a message. */
export function ConversationMessageContent({ message: { content } }: { message: Pick<Message, 'content'> }) {
  const text = FormattedText.read('formattedText' in content ? content.formattedText : undefined);
  return <FormattedTextDisplayWithCommandHandling text={text} textProps={{ selectable: true }} />;
}
