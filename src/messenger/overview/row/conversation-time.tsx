import { useTimeText } from '#core/i18n/clock.ts';
import { formatMessageTimestamp } from '#core/i18n/message-time.ts';
import { Text } from '#ui/text/text.tsx';
import type { TextState } from '#ui/theme/purpose-colors.ts';

/** The time of the latest message. */
export function ConversationTime({ time, state }: { time: number; state: TextState }) {
  const text = useTimeText(i18n => formatMessageTimestamp(time, i18n, { showTodayMoreSpecific: true }));
  return (
    <Text type="body2" state={state}>
      {text}
    </Text>
  );
}
