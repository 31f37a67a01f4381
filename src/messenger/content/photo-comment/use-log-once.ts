import { useOnceShown } from '#core/container/use-once-shown.ts';
import { useConversationEventLogger } from '../../conversation-events.ts';

/** Counts something when it is first shown. */
export function useLogOnce(label: string): void {
  const logEvent = useConversationEventLogger();
  useOnceShown(() => logEvent(label));
}
