import { useEffect, useReducer } from 'react';
import { useService } from '#core/container/container-context.ts';
import { disposableTimeout } from '#core/foundation/timers.ts';
import { formatMessageTimestamp } from '#core/i18n/message-time.ts';
import { $I18n } from '#core/service-ids.ts';
import { Text } from '#ui/text/text.tsx';
import type { TextState } from '#ui/theme/purpose-colors.ts';

const MINUTE = 60_000;

/** Returns the time until the text changes, in ms: every minute at first, then at midnight. */
function untilNextChange(time: number): number {
  const age = Date.now() - time;
  return age < 6 * MINUTE ? MINUTE - (Math.max(0, age) % MINUTE) : new Date().setHours(24, 0, 0, 0) - Date.now();
}

/** The time of the latest message. */
export function ConversationTime({ time, state }: { time: number; state: TextState }) {
  const i18n = useService($I18n);
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  useEffect(() => disposableTimeout(untilNextChange(time), redraw).dispose);
  return (
    <Text type="body2" state={state}>
      {formatMessageTimestamp(time, i18n, { showTodayMoreSpecific: true })}
    </Text>
  );
}
