import { useEffect } from 'react';
import { useConversationEventLogger } from '../../conversation-events.ts';

/** Counts something when it is first shown. */
export function useLogOnce(label: string): void {
  const logEvent = useConversationEventLogger();
  // biome-ignore lint/correctness/useExhaustiveDependencies: once
  useEffect(() => logEvent(label), []);
}
