/*
 * Logs the menu's events under one category, with a function that stays the same while logEvent
 * does.
 */
import { useCallback } from 'react';
import { useLogEvent } from '#core/analytics/use-log-event.ts';

export const macroBoxAnalyticsCategory = 'Chat_MacroQuickAccess';

export function useMacroBoxTracking(): (action: string) => void {
  const logEvent = useLogEvent();
  return useCallback(action => logEvent(macroBoxAnalyticsCategory, action), [logEvent]);
}
